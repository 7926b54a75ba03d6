/*
 * Opens the connection to the game server and turns the server's answers into the records that are
 * played with. ReconnectGameServer starts the connection, and ConnectGameServerSuccessful is
 * reached through the main-thread queue that Initialize sets up. RequestTime takes the time and
 * prepares the store before it asks for the records; SendCacheMessageCompleted joins the same path
 * at RequestGameData. ResponseGameData hands the decoded records to StartPlaying, where the launch
 * from the disk arrives as well.
 */
#include "Scripts/Game/Manage/LaunchMgr.h"

#include "Engine/Device/Device.h"
#include "OrbFramework/Module/KvStore/KvStoreMgr.h"
#include "OrbFramework/Module/ModelMgr/DisconnectMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/LaunchUI/LaunchUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

// The steps that log in at the game server and take the player's records from it.
namespace Game {

// ---- the connection ----

std::pair<std::string, int> LaunchMgr::ParseURL(std::string_view url) {
    // The last colon divides, so colons within the host stay with it: "[::1]:8080" gives "[::1]"
    // and 8080. A colon in the first place is refused, as the host would be empty.
    size_t colon = url.rfind(':');
    if (colon != url.npos && colon > 0) {
        auto port = ParseNumber<int>(url.substr(colon + 1));
        if (port && *port >= 0) return {std::string(url.substr(0, colon)), *port};
    }
    Debug::LogE("从地址中解析出主机与端口失败：" + std::string(url), "ParseURL");
    return {"", 0};
}

void LaunchMgr::ConnectGameServer() {
    SetProgress(LaunchProgress::ConnectingGameServer);
    LogStep(".连接游戏服务器");
    launchUI->ShowBackground();
    ReconnectGameServer();
}

void LaunchMgr::ReconnectGameServer() {
    // Progress and screen stay as they are here; ConnectGameServer adds both for a launch.
    auto [host, port] = ParseURL(ServerSettings::Get().gameServer);
    GameNetMgr::GameNetwork->StartConnect(host, port);
    GameNetMgr::previousNetworkReachability = Engine::Device::NetworkReachability();
}

void LaunchMgr::ConnectGameServerSuccessful() {
    launchLog.I("连接游戏服务器完成");
    const auto& account = PlayerModel::PlayerAccountData;
    // Both are needed: with an id but an empty token, the step still goes to GenerateToken.
    if (account.userId > 0 && !account.token.empty())
        return launchLog.I("老玩家本地缓存了token，跳过请求token直接尝试登录");
    launchLog.I("新玩家本地不存在token请求token");
    GenerateToken();
}

void LaunchMgr::ConnectGameServerFailed() {
    // The retry goes to ConnectGameServer, so progress and background are set again too.
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::connectionFailedTitle),
                                  L10Mgr::GetText(Texts::connectionFailed), L10Mgr::GetText(Texts::connectionRetry),
                                  &LaunchMgr::ConnectGameServer, MessageTurn::Next);
}

void LaunchMgr::GenerateToken() {
    SetProgress(LaunchProgress::GenerateToken);
    LogStep(".生成token");
}

void LaunchMgr::RegenerateToken() {
    SetProgress(LaunchProgress::RegenerateToken);
    LogStep(".重新生成Token");
}

void LaunchMgr::RequestFlow() {
    SetProgress(LaunchProgress::RequestFlow);
    LogStep(".请求Flow值");
}

void LaunchMgr::SendCacheMessage() {
    SetProgress(LaunchProgress::SendLocallyMessage);
    LogStep(".发送本地缓存数据");
    GameNetMgr::SendAllCachedMessage();
}

// What another device has left behind is of no use here.
void LaunchMgr::CompareDevice(bool isSameDevice) {
    SetProgress(LaunchProgress::CheckTheDevice);
    launchLog.I("启动游戏第十八步：检查是否是相同设备");
    if (isSameDevice) return launchLog.I("与上一次登录设备相同,");
    launchLog.I("与上一次登录设备不同,清理本地缓存数据,并更新设备");
    GameNetMgr::ClearLocallyMessage();
    PlayerProfile::DeleteAccountAssociation();
    // The store is named after the id, "1234" for player 1234, so the account data must still be
    // that of this player.
    KvStoreMgr::DeleteDB(std::to_string(PlayerModel::PlayerAccountData.userId));
}

// ---- time and records ----

void LaunchMgr::RequestTime() {
    SetProgress(LaunchProgress::RequestTime);
    LogStep(".请求更新时间");
    GameNetMgr::Send(cmd::GetTimeRequest, nullptr, [](InteractiveData& reply) {
        // After a failed reply this handler does nothing more, and the progress stays at
        // RequestTime.
        if (!reply.successful) return;
        GameMgr::TakeServerTime(reply);
        GameMgr::InitializeKvStore();
        RequestGameData();
    });
}

void LaunchMgr::SendCacheMessageCompleted() {
    launchLog.I("缓存数据发送完成");
    RequestGameData();
}

void LaunchMgr::RequestGameData() {
    SetProgress(LaunchProgress::RequestingGameData);
    LogStep(".请求GameData");
    GameNetMgr::Send(cmd::GetGameInfo, nullptr, &LaunchMgr::ResponseGameData);
}

void LaunchMgr::ResponseGameData(InteractiveData& reply) {
    if (!reply.successful) return;
    SetProgress(LaunchProgress::LaunchCompleted);
    LogStep(".启动完成");
    UIMgr::HideUI("WaitingForUI");
    // Decoded into an object of its own: if Decode throws, LoginData still holds what it had
    // before.
    auto records = std::make_shared<gameNetwork::GetLoginDataResponse>();
    Protocol::Decode(reply.responseBytes, *records);
    StartPlaying(records);
    if (GameMgr::LaunchType == LaunchTypeEnum::ManualReconnection || GameMgr::LaunchType == LaunchTypeEnum::RepairData)
        DisconnectMgr::OnManualReconnection();
    // The launch from the disk is already behind the clouds when it calls LaunchCompleted; this
    // one has to go there first.
    HideBehindClouds(&GameMgr::LaunchCompleted);
}

}
