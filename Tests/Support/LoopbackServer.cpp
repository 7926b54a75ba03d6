/*
 * Answers HTTP requests on a thread of its own, one connection at a time, until the destructor
 * shuts the listener down.
 */
#include "Support/LoopbackServer.h"

#include "Support/Listen.h"

#include <cstdlib>
#include <unistd.h>

// Members are initialised as declared: `port` before the listener that fills it, the thread last,
// as it uses the others.
LoopbackServer::LoopbackServer(std::function<std::string(const std::string&)> answer)
    : answer(std::move(answer)), listener(ListenOnFreePort(port)), thread([this] { Run(); }) {}

LoopbackServer::~LoopbackServer() {
    shutdown(listener, SHUT_RDWR);  // ends the waiting accept
    thread.join();
    // Closed only after the join, when the thread no longer uses it.
    close(listener);
}

std::string LoopbackServer::Url(const std::string& path) const {
    return "http://127.0.0.1:" + std::to_string(port) + path;
}

std::string LoopbackServer::Ok(const std::string& body, const std::string& headers) {
    return "HTTP/1.1 200 OK\r\n" + headers + "Content-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body;
}

void LoopbackServer::Run() const {
    while (true) {
        int connection = accept(listener, nullptr, nullptr);
        if (connection < 0) return;
        Serve(connection);
        close(connection);
    }
}

void LoopbackServer::Serve(int connection) const {
    std::string request;
    size_t wanted = std::string::npos;
    char block[4096];
    while (request.size() < wanted) {
        ssize_t count = recv(connection, block, sizeof block, 0);
        if (count <= 0) return;
        request.append(block, static_cast<size_t>(count));
        size_t end = request.find("\r\n\r\n");
        if (end == std::string::npos) continue;
        size_t length = request.find("Content-Length: ");
        // Headers ending at 100 with a length of 5 make 100 + 4 + 5 = 109 bytes; without a
        // Content-Length, spelled exactly so, the request ends with its headers.
        wanted = end + 4 + (length < end ? static_cast<size_t>(std::atoi(&request[length + 16])) : 0);
    }
    std::string response = answer(request);
    // If the client has gone, MSG_NOSIGNAL turns the fatal SIGPIPE into an error.
    send(connection, response.data(), response.size(), MSG_NOSIGNAL);
}
