#pragma once

#include "OrbFramework/Module/NetMgr/Socket/SocketBase.h"

// A connection that this side opens.
class SocketClient : public SocketBase {
public:
    // Milliseconds.
    explicit SocketClient(int connectTimeout = 30'000) : connectTimeout(connectTimeout) {}

    // Blocks until the connection stands or has failed. Without effect on one that stands.
    void Connect(const std::string& address, uint16_t port);

private:
    void Establish(const std::string& address, uint16_t port);
    int connectTimeout;
};
