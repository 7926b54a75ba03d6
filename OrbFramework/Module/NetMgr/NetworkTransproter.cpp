/*
 * Joins a socket client to an encoder and a decoder built from the server settings, and passes the
 * client's events to virtual handlers that do nothing until a derived class overrides them.
 */
#include "OrbFramework/Module/NetMgr/NetworkTransproter.h"

#include "OrbFramework/Module/NetMgr/ServerSettings.h"

namespace OrbFramework {

NetworkTransproter::NetworkTransproter(std::string name)
    : name(std::move(name)), encoder(ByteMap(ServerSettings::Get().encryptMap)),
      decoder(ByteMap(ServerSettings::Get().decryptMap)) {
    // A new stream starts with a new packet, so nothing held from the former stream may be joined
    // to it.
    client->StreamBegins.Add([this] { decoder.Reset(); });
    client->Connected.Add([this](const std::string&) { ClientConnectedHandler(); });
    client->Disconnected.Add([this](const std::string& reason) { ClientDisconnectedHandler(reason); });
    client->DataArrived.Add([this](std::string_view bytes) { ClientDataArrivedHandler(bytes); });
    client->ErrorReceived.Add([this](const std::string& operation, const std::string& message) {
        ClientErrorReceivedHandler(operation, message);
    });
}

void NetworkTransproter::StartConnect(const std::string& host, int port) {
    // The port must fit 16 bits: the cast would turn 70000 into 4464.
    client->Connect(host, static_cast<uint16_t>(port));
}

void NetworkTransproter::CloseContent(const std::string& reason) {
    SocketState state = client->State();
    if (state == SocketState::Connected || state == SocketState::Connecting) client->Close(reason);
}

}
