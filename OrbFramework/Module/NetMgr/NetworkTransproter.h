#pragma once

#include "OrbFramework/Module/NetMgr/Decoder.h"
#include "OrbFramework/Module/NetMgr/Encoder.h"
#include "OrbFramework/Module/NetMgr/Socket/SocketClient.h"

#include <memory>
#include <string>

namespace OrbFramework {

// A connection that carries packets.
class NetworkTransproter {
public:
    explicit NetworkTransproter(std::string name);
    virtual ~NetworkTransproter() = default;

    // By name or address. What is sent meanwhile waits for the connection.
    virtual void StartConnect(const std::string& host, int port);
    virtual void CloseContent(const std::string& reason);
    // A packet as the encoder made it.
    virtual void Send(std::string_view bytes) { client->Send(bytes); }

    const std::string name;  // in the log
    // Its thread calls the handlers below: who overrides them lets go of it before their object ends.
    std::unique_ptr<SocketClient> client = std::make_unique<SocketClient>();

protected:
    virtual void ClientErrorReceivedHandler(const std::string& /*operation*/, const std::string& /*message*/) {}
    virtual void ClientDisconnectedHandler(const std::string& /*reason*/) {}
    virtual void ClientConnectedHandler() {}
    virtual void ClientDataArrivedHandler(std::string_view /*bytes*/) {}

    Encoder encoder;
    Decoder decoder;
};

}
