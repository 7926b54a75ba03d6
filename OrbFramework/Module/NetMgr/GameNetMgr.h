#pragma once

#include "Engine/Device/Device.h"
#include "Engine/Run/Fiber.h"
#include "OrbFramework/Module/NetMgr/NetworkTransproter_Game.h"

namespace OrbFramework {

// The game's way to its server: sends requests, and decides what a lost connection leads to. The game is played without
// a connection, too: requests are numbered then, and nobody may wait for an answer.
//     GameNetMgr::Send(cmd::GetTimeRequest, nullptr, [](InteractiveData& data) {...});
class GameNetMgr {
public:
    using ExchangeRef = NetworkTransproter_Game::ExchangeRef;

    // Before the first request.
    static void Initialize();
    // Each frame.
    static void Update();
    static void OnApplicationPause(bool pause);
    // Without a connection no request is answered.
    static bool IsConnected() { return GameNetwork->client->State() == SocketState::Connected; }

    // The request's number, from 1 in steps of 2; 0 when it may not be repeated and the same command waits for its
    // reply.
    static int Send(int32_t cmd, const Protocol::Record* message = nullptr, ServerCallback callback = {},
                    std::any paraml = {}, std::string_view tag = {}, bool canRepeated = true);
    // The same with a reply that is parsed before the callback.
    template <class Reply>
    static int Send(int32_t cmd, const Protocol::Record* message, TypedServerCallback<Reply> callback,
                    std::any paraml = {}, std::string_view tag = {}, bool canRepeated = true) {
        auto data = GameNetwork->Send(cmd, message, std::move(callback), std::move(paraml), tag, canRepeated);
        return data ? data->flow : 0;
    }

    // For fibers: `auto data = co_await GameNetMgr::SendAsync(...)`. A repeated request comes back unsuccessful at
    // once.
    template <class Exchange>
    struct Answer : Engine::Wait {
        explicit Answer(std::shared_ptr<Exchange> sent) : data(std::move(sent)) {
            isOver = [waiting = data] { return waiting->isAnswered; };
        }
        std::shared_ptr<Exchange> data;
        bool await_ready() const { return !data || data->isAnswered; }
        std::shared_ptr<Exchange> await_resume() const { return data; }
    };
    static Answer<InteractiveData> SendAsync(int32_t cmd, const Protocol::Record* message = nullptr,
                                             std::any paraml = {}, std::string_view tag = {}, bool canRepeated = true);
    // The same with a reply that is parsed; a repeated request gives none.
    template <class Reply>
    static Answer<TypedInteractiveData<Reply>> SendAsync(int32_t cmd, const Protocol::Record* message = nullptr,
                                                         std::any paraml = {}, std::string_view tag = {},
                                                         bool canRepeated = true) {
        return Answer(
            GameNetwork->Send(cmd, message, TypedServerCallback<Reply>(), std::move(paraml), tag, canRepeated));
    }

    // Requests with numbers of their own, which outlive a connection: from 0 in steps of 2, in two rows. Where Send
    // gives 0, this gives -1.
    static int CacheSend(int32_t cmd, const Protocol::Record* message = nullptr, ServerCallback callback = {},
                         std::any paraml = {}, std::string_view tag = {}, bool canRepeated = true);
    static bool IsDefensiveCmd(int32_t cmd) { return cmd >= 0x9000 && cmd <= 0x9fff; }
    static int GetSceneFlow(int32_t cmd) { return IsDefensiveCmd(cmd) ? defensiveSceneFlow : mergeSceneFlow; }
    static void SetSceneFlow(int32_t cmd);
    // After the last numbers that the server knows.
    static void UpdateCacheFlow(int defensiveFlow, int mergeFlow);
    static bool CheckLocallyInteractiveData(const InteractiveData& data) {
        return data.flow == GetSceneFlow(data.sendCMD);
    }
    // Nothing is kept from one start of the game to the next yet.
    static void SendAllCachedMessage() {}
    static void ClearLocallyMessage() {}
    static inline Engine::Event<> Event_AllLocallyMessagesReceivedReply;

    static void Clear(bool clearLocal);
    static void AutoReconnect();
    static void OnGameClientAutoReconnect();

    static inline std::unique_ptr<NetworkTransproter_Game> GameNetwork;
    // As it was when the connection was opened.
    static inline Engine::Reachability previousNetworkReachability = Engine::Reachability::None;

private:
    static constexpr int AutoReconnectMaxCount_GameServer = 3;

    static void CheckReachability();
    static void GameClientDisconnectedHandler(DisconnectionType type, int32_t code);
    static void ManualDisconnect(DisconnectionType type, int32_t code, bool rollback);
    static void ScheduleReconnect();
    static int64_t CacheKey(int32_t cmd, int32_t flow) { return (int64_t{IsDefensiveCmd(cmd)} << 32) | flow; }
    static ExchangeRef UnknowPackageReceivedHandler(const PackageBody& package);
    static void UnknowInteractiveDataTriggerHandler(const ExchangeRef& data);

    static inline int defensiveSceneFlow = 0, mergeSceneFlow = 0;
    static inline ExchangeTable cacheSendDataDic;
    static inline bool sendingLocallyMessage = false;
    static inline int64_t beforeBackgroundTime = 0;
    static inline int autoReconnectCount_GameServer = 0;
    // In milliseconds: when the next attempt begins (below 0: never), when the last one began, and the next pause.
    static constexpr int64_t shortestPause = 1000;
    static inline int64_t reconnectTime = -1, lastReconnect = 0, reconnectPause = shortestPause;
};

}
