/*
 * Opens a listening socket on the loopback address and gives its port through `port`; the caller
 * closes the socket.
 */
#pragma once

#include <arpa/inet.h>
#include <stdexcept>
#include <sys/socket.h>

// A socket that takes connections on a free port of this machine.
inline int ListenOnFreePort(int& port) {
    int listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto* generic = reinterpret_cast<sockaddr*>(&address);
    // Port 0, left by the zeroed address, makes bind choose a free one, which getsockname then
    // writes back.
    if (bind(listener, generic, size) != 0 || listen(listener, 8) != 0 || getsockname(listener, generic, &size) != 0)
        throw std::runtime_error("the test's server can't listen");
    port = ntohs(address.sin_port);
    return listener;
}
