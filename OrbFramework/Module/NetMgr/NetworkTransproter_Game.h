#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/NetMgr/DisconnectionType.h"
#include "OrbFramework/Module/NetMgr/ExchangeTable.h"
#include "OrbFramework/Module/NetMgr/InteractiveData.h"
#include "OrbFramework/Module/NetMgr/NetworkTransproter.h"

#include <mutex>
#include <vector>

namespace OrbFramework {

// The connection to the game server: numbers requests, finds each reply's request, and keeps itself alive. Callbacks
// run on the main thread. Without a connection requests are numbered and wait all the same, and their callbacks never
// run.
class NetworkTransproter_Game : public NetworkTransproter {
public:
    using ExchangeRef = std::shared_ptr<InteractiveData>;

    NetworkTransproter_Game(std::string name, int32_t heart)
        : NetworkTransproter(std::move(name)), heartbeatCmd(heart) {
        client->CanReceive = [this] { return CanReceive(); };
    }
    ~NetworkTransproter_Game() override { client = nullptr; }

    using NetworkTransproter::Send;
    // The exchange; none when it may not be repeated and the same command is waiting for its reply.
    ExchangeRef Send(int32_t cmd, const Protocol::Record* message, ServerCallback callback = {}, std::any paraml = {},
                     std::string_view tag = {}, bool canRepeated = true);
    // The same with a reply that is parsed before the callback.
    template <class Reply>
    std::shared_ptr<TypedInteractiveData<Reply>> Send(int32_t cmd, const Protocol::Record* message,
                                                      TypedServerCallback<Reply> callback, std::any paraml = {},
                                                      std::string_view tag = {}, bool canRepeated = true) {
        auto data = std::make_shared<TypedInteractiveData<Reply>>(std::move(callback));
        data->sendCMD = cmd;
        data->SetMessage(message);
        data->paraml = std::move(paraml);
        data->tag = tag;
        return Send(data, canRepeated) ? data : nullptr;
    }
    // Only encodes, writes and logs it.
    void Transmit(const InteractiveData& data);
    bool TheCmdIsInteracting(int32_t cmd) const { return clientSendDataDic.ContainsCommand(cmd); }

    // For messages that the server sends by itself. The first callback of a command stays.
    void RegisterServerPushMessage(int32_t receiveCmd, ServerCallback callback, std::any paraml = {},
                                   std::string_view tag = {});

    // Each frame: what has come until it begins, as far as its share of the frame goes. Gives whether that is anything.
    bool ProcessRepliedMessage();
    void ProcessHeartbeat();

    void CloseConnect(DisconnectionType type);
    void ResetHeartbeat();
    // Forgets all that is under way; registered pushes stay, and numbers go on.
    void Clear();

    // On the socket's thread: whose reply is a packet that belongs to no request of this connection?
    Engine::BasicEvent<std::mutex, ExchangeRef, const PackageBody&> Event_OnUnknowPackageReceived;
    // After the callback of such an exchange.
    Engine::LockedEvent<const ExchangeRef&> Event_OnUnknowInteractiveDataTrigger;
    // The kind and, after a failure that the server has answered, its status; else the kind's number.
    Engine::LockedEvent<DisconnectionType, int32_t> Event_OnClientDisconnected;

private:
    static constexpr float HeartbeatTimeInterval = 30;  // seconds
    static constexpr int HeartbeatTimeoutCount = 2;
    // Bytes that may wait for the main thread: a server that sends more is read no faster than the game can follow.
    static constexpr size_t largestBacklog = 1 << 20;

    // An exchange and what has come for it. Put together on the main thread, which may be reading the exchange.
    struct Received {
        ExchangeRef data;
        PackageBody package;
    };

    bool Send(const ExchangeRef& data, bool canRepeated);
    void ClientDisconnectedHandler(const std::string& reason) override;
    void ClientDataArrivedHandler(std::string_view bytes) override;
    ExchangeRef FindExchange(const PackageBody& package) const;
    bool CanReceive();
    void TakeReceived();
    void DropReceived();
    bool Process(Received& received);
    static bool Parse(InteractiveData& data);
    void LogReply(const InteractiveData& data) const;

    ExchangeTable clientSendDataDic;  // requests without a reply, by flow
    ExchangeTable serverPushDataDic;  // what is registered, by the command that comes
    std::mutex receivedLock;
    std::vector<Received> receivedDatas;
    size_t receivedSize = 0;           // of them, in bytes
    std::vector<Received> processing;  // the main thread's share of them
    size_t processed = 0;

    int32_t flow = 1;
    const int32_t heartbeatCmd;
    float sendHeartbeatTimer = 0;
    float heartbeatTimeoutTimer = 0;
    int heartbeatTimeoutCount = 0;
};

}
