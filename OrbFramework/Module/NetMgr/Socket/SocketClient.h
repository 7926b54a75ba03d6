#pragma once

#include "OrbFramework/Module/NetMgr/Socket/SocketBase.h"

// A connection that this side opens.
class SocketClient : public SocketBase {
public:
    // Milliseconds.
    explicit SocketClient(int connectTimeout = 30'000) : connectTimeout(connectTimeout) {}
    ~SocketClient() override { End(); }

    // To a host by name or address. Its events tell how it ends, on the socket's own thread. Without effect on a
    // connection that stands; one that is still being opened is given up, and so is this one.
    void Connect(const std::string& host, uint16_t port);

private:
    void Open(const ConnectionRef& opening, const std::string& host, uint16_t port, Worker& io);
    void Fail(const ConnectionRef& opening, const std::string& failure, const std::string& reason);
    void Finish(const ConnectionRef& opening, std::string failure);

    const int connectTimeout;
};
