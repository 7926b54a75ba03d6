/*
 * Numbers and sends requests, and turns the end of a connection into either a new attempt or a
 * final goodbye. Update drives it each frame: it handles replies and the heartbeat, looks for a
 * changed network, and starts an attempt that has fallen due. A lost connection reaches
 * GameClientDisconnectedHandler, which sets a time through ScheduleReconnect or gives up through
 * ManualDisconnect. Cached requests wait in a table of their own, where the two Unknow handlers
 * find and remove them. A disconnection leaves that table alone; Clear empties it.
 */
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"

#include <cmd.pb.h>
#include <limits>

namespace OrbFramework {

void GameNetMgr::Initialize() {
    GameNetwork = std::make_unique<NetworkTransproter_Game>("游戏服", cmd::HeartRequest);
    GameNetwork->Event_OnUnknowPackageReceived.Add(&UnknowPackageReceivedHandler);
    GameNetwork->Event_OnUnknowInteractiveDataTrigger.Add(&UnknowInteractiveDataTriggerHandler);
    GameNetwork->Event_OnClientDisconnected.Add(&GameClientDisconnectedHandler);
}

void GameNetMgr::Update() {
    if (!GameNetwork) return;
    GameNetwork->ProcessRepliedMessage();
    GameNetwork->ProcessHeartbeat();
    CheckReachability();
    int64_t now = Engine::Clock::MonotonicMilliseconds();
    if (reconnectTime < 0 || now < reconnectTime) return;
    // Cleared first, so one due time starts one attempt; a later disconnection sets the next.
    reconnectTime = -1;
    lastReconnect = now;
    if (GameNetwork->client->State() < SocketState::Connected) AutoReconnect();  // nor is one being opened
}

void GameNetMgr::CheckReachability() {
    if (Engine::Time::FrameCount() % 32 != 0 || !IsConnected()) return;
    Engine::Reachability current = Engine::Device::NetworkReachability();
    // The new state is stored as the old one is compared, so one change closes the connection
    // once.
    if (std::exchange(previousNetworkReachability, current) == current) return;
    GameNetwork->CloseConnect(GameLink::IsLaunching() ? DisconnectionType::NetworkConnectionChanged_Expection
                                                      : DisconnectionType::NetworkConnectionChanged);
}

// ---- requests ----

int GameNetMgr::Send(int32_t cmd, const Protocol::Record* message, ServerCallback callback, std::any paraml,
                     std::string_view tag, bool canRepeated) {
    auto data = GameNetwork->Send(cmd, message, std::move(callback), std::move(paraml), tag, canRepeated);
    return data ? data->flow : 0;
}

GameNetMgr::Answer<InteractiveData> GameNetMgr::SendAsync(int32_t cmd, const Protocol::Record* message, std::any paraml,
                                                          std::string_view tag, bool canRepeated) {
    // The parameter is copied, not moved, since a refused request still needs it below.
    auto data = GameNetwork->Send(cmd, message, {}, paraml, tag, canRepeated);
    if (!data) {
        // Flow 0 and already answered: the fiber goes on at once, with successful still false.
        data = InteractiveData::GetInteractiveData(0, cmd, message, {}, std::move(paraml), tag);
        data->isAnswered = true;
    }
    return Answer(data);
}

// ---- cached requests ----

int GameNetMgr::CacheSend(int32_t cmd, const Protocol::Record* message, ServerCallback callback, std::any paraml,
                          std::string_view tag, bool canRepeated) {
    // Takes the row's current number without using it up: after a refusal below, the next request
    // gets the same one.
    auto data = InteractiveData::GetInteractiveData(GetSceneFlow(cmd), cmd, message, std::move(callback),
                                                    std::move(paraml), tag);
    if (!canRepeated && GameNetwork->TheCmdIsInteracting(cmd)) {
        Debug::Log([&] {
            return Format("游戏服重复发送了消息Tag:<color=green>{0}</color>, CMD：{1}({2:x4}),的消息,已取消",
                          data->Tag(), cmd, cmd);
        });
        return -1;
    }
    // In the table before it is sent, since the reply is looked up on the socket's thread and may
    // come before Transmit returns.
    cacheSendDataDic.Add(CacheKey(cmd, data->flow), data);
    SetSceneFlow(cmd);
    GameNetwork->Transmit(*data);
    return data->flow;
}

// The highest number is followed by the first.
static int NextFlow(int flow) { return flow > std::numeric_limits<int>::max() - 2 ? 0 : flow + 2; }

void GameNetMgr::SetSceneFlow(int32_t cmd) {
    int& flow = IsDefensiveCmd(cmd) ? defensiveSceneFlow : mergeSceneFlow;
    // From 0 the row runs 2, 4 and so on up to 2147483646, then starts again at 0 instead of
    // overflowing.
    flow = NextFlow(flow);
}

void GameNetMgr::UpdateCacheFlow(int defensiveFlow, int mergeFlow) {
    // A last number of 6 makes 8 the next.
    defensiveSceneFlow = NextFlow(defensiveFlow);
    mergeSceneFlow = NextFlow(mergeFlow);
}

// On the socket's thread. A reply's command is its request's and 1: it tells the row of numbers.
GameNetMgr::ExchangeRef GameNetMgr::UnknowPackageReceivedHandler(const PackageBody& package) {
    // A reply 0x9001 with flow 4 belongs to request 0x9000, so the key is 4294967300; in the other
    // row it would be 4. Subtracting first also keeps reply 0xa000 in the row of request 0x9fff.
    return cacheSendDataDic.Find(CacheKey(package.cmd - 1, package.flow));
}

void GameNetMgr::UnknowInteractiveDataTriggerHandler(const ExchangeRef& data) {
    cacheSendDataDic.Remove(CacheKey(data->sendCMD, data->flow));
    if (!sendingLocallyMessage || cacheSendDataDic.Size() > 0) return;
    sendingLocallyMessage = false;
    Event_AllLocallyMessagesReceivedReply.Raise();
}

void GameNetMgr::Clear(bool clearLocal) {
    defensiveSceneFlow = mergeSceneFlow = 0;
    sendingLocallyMessage = false;
    cacheSendDataDic.Clear();
    GameNetwork->Clear();
    if (clearLocal) ClearLocallyMessage();
}

// ---- pause ----

// By universal time: the local one jumps when clocks change or the player travels.
void GameNetMgr::OnApplicationPause(bool pause) {
    if (pause) {
        Debug::Log("游戏暂停,同时暂停所有计时器");
        beforeBackgroundTime = Engine::Clock::UtcMilliseconds();
        return TimerMgr::Pause();
    }
    int64_t passed = Engine::Clock::UtcMilliseconds() - beforeBackgroundTime;
    Debug::Log([&] { return Format("游戏恢复；在后台时长{0}秒", static_cast<double>(passed) / 1000); });
    // The timers stay paused here, since the game starts anew; without a restart hook they go on
    // below.
    if (passed < 0 && GameLink::RestartTheGame) return GameLink::RestartTheGame();  // the clock was set back
    TimerMgr::Continue();
}

// ---- lost connections ----

void GameNetMgr::GameClientDisconnectedHandler(DisconnectionType type, int32_t code) {
    Debug::LogD([&] { return Format("gameNetMgr断线了：原因{0}，errorCode{1}", type, code); });
    // Three outcomes: a quiet new attempt, an end with rollback, and an end without one, which
    // unlisted types get too.
    switch (type) {
    case DisconnectionType::AutoReconnect:
    case DisconnectionType::EmergencyStart:
    case DisconnectionType::NetworkConnectionChanged_Expection:
    case DisconnectionType::NetworkConnectionChanged:
    case DisconnectionType::Test_NextStepAutoDisconnected:
    case DisconnectionType::Test_MaulDisconnectNoRollback:
    case DisconnectionType::HeartbeatStopped:
    case DisconnectionType::CutBackStageTimeout:
    case DisconnectionType::SocketException: GameNetwork->Clear(); return ScheduleReconnect();
    case DisconnectionType::TestSwitch:
    case DisconnectionType::Test_MaulDisconnectRollback:
    case DisconnectionType::ServerReplyError: return ManualDisconnect(type, code, true);
    case DisconnectionType::Logout:
        GameLink::LogoutAccount();
        GameNetwork->Clear();
        return ManualDisconnect(type, code, false);
    default: return ManualDisconnect(type, code, false);
    }
}

void GameNetMgr::ManualDisconnect(DisconnectionType type, int32_t code, bool rollback) {
    // Cancels an attempt already set, or Update would open the connection again.
    reconnectTime = -1;
    Debug::LogD([&] { return Format("断线了：原因{0}，errorCode{1}", type, code); });
    GameNetwork->Clear();
    GameLink::OnGameClientManualDisconnent(type, code, rollback);
}

// With ever longer pauses, until a connection has stood for a while.
void GameNetMgr::ScheduleReconnect() {
    constexpr int64_t longestPause = 30'000, provenAfter = 60'000;
    int64_t now = Engine::Clock::MonotonicMilliseconds();
    // Measured from the start of the last attempt: a loss after 30 seconds keeps the grown pause,
    // one after 61 seconds returns it to 1000.
    if (now - lastReconnect > provenAfter) reconnectPause = shortestPause;
    reconnectTime = now + reconnectPause;
    // Losses in quick succession wait 1000, 2000, 4000, 8000, 16000 and then 30000 milliseconds,
    // since 32000 is cut.
    reconnectPause = std::min(reconnectPause * 2, longestPause);
}

// An open connection is closed first; its end leads back here.
void GameNetMgr::AutoReconnect() {
    if (IsConnected())
        GameNetwork->CloseConnect(DisconnectionType::AutoReconnect);
    else
        GameLink::ReconnectGameServer();
}

void GameNetMgr::OnGameClientAutoReconnect() {
    Debug::Log("客户端开始自动重连");
    // Three calls go through; the fourth only sets the count back to 0, so the fifth goes through
    // again.
    if (autoReconnectCount_GameServer >= AutoReconnectMaxCount_GameServer) {
        autoReconnectCount_GameServer = 0;
        return;
    }
    autoReconnectCount_GameServer++;
    // Scaled time, timers and tweens stop before the window opens; nothing in this method starts
    // them again.
    Engine::Time::SetScale(0);
    TimerMgr::Pause();
    Engine::Tweens::PauseAll(true);
    UIMgr::ShowUI("AutoDisconnectUI");
    GameLink::VerifyLocalResources();
}

}
