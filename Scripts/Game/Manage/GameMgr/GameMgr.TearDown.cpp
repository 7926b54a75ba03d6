/*
 * Stops the running game and hands over to LaunchMgr::VerifyLocalResources for a new launch. The
 * ways down share two halves, in this order: StopPlaying saves and halts what runs on its own,
 * then ReturnToLogin clears the screen and switches the state. They differ in whether the records
 * are dropped before that save, and in the LaunchType they set.
 */
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/ModelMgr/DisconnectMgr.h"
#include "OrbFramework/Module/ModelMgr/LogoutMgr.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/DisconnectionType.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/Manage/SceneMgr.h"

using namespace OrbFramework;

namespace Game {

void GameMgr::StopPlaying() {
    // Saving comes before TimerMgr::Close, because SaveData restarts the save loop's timer while
    // the loop is enabled. The other way round, a timer would be started after the closing.
    SaveForTheLastTime();
    TimerMgr::Close();
    Engine::Tweens::KillAll();
    AnimMgr::Clear();  // what waited for them
}

// A battle ends as if the player had gone home. Another may come, who gets a home screen of his own. The launch runs on
// the game's time.
void GameMgr::ReturnToLogin() {
    MessageQueue::Clear();
    UIMgr::HideAllUI();
    SceneMgr::EndBattle();
    UIMgr::DestoryUI("MainSceneUI");
    Engine::Time::SetScale(1);
    SwitchGameState(GameState::Login);
}

void GameMgr::OnGameClientManualDisconnent(DisconnectionType type, int code, bool rollback) {
    Debug::LogI(
        [&] { return Format("客户端断线--> DisconnectionType:{0}、Code：{1}、Rollback：{2}", type, code, rollback); });
    DisconnectMgr::OnManualDisconnected();
    // SaveData collects records only while LoginData is set, so dropping it before StopPlaying
    // keeps the unsaved changes out of the last save.
    if (rollback) LaunchMgr::LoginData = nullptr;
    FiberUtil::DoStopAllFiber();
    // An automatic reconnection leaves LaunchType as it was.
    if (type != DisconnectionType::AutoReconnect) LaunchType = LaunchTypeEnum::ManualReconnection;
    OnGameClientManualReconnect();
}

void GameMgr::OnGameClientManualReconnect() {
    Debug::LogI("客户端开始手动重连");
    StopPlaying();
    ModelMgr::Clear();
    ReturnToLogin();
    LaunchMgr::VerifyLocalResources();
}

void GameMgr::LogoutAccount() {
    StopPlaying();
    PlayerProfile::DeleteAccountData();
    LaunchType = LaunchTypeEnum::Logout;
    ReturnToLogin();
    LogoutMgr::Logout();
    LaunchMgr::VerifyLocalResources();
}

void GameMgr::RepairData() {
    DisconnectMgr::OnManualDisconnected();
    // Dropped before StopPlaying, as with a rollback: what is in memory must not overwrite the
    // files that the new launch is to read.
    LaunchMgr::LoginData = nullptr;
    StopPlaying();
    ReturnToLogin();
    LaunchType = LaunchTypeEnum::RepairData;
    LaunchMgr::VerifyLocalResources();
}

void GameMgr::ReLoading() {
    // LaunchCompleted sets this flag, and it stays set through later launches.
    if (!AutoReconnect) return;
    DisconnectMgr::OnManualDisconnected();
    FiberUtil::DoStopAllFiber();
    OnGameClientManualReconnect();
}

}
