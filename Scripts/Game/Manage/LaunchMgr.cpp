/*
 * Takes the player from the version check through the login to the records on the disk, and starts
 * the play with them. Initialize connects the handlers once; VerifyLocalResources then begins a
 * launch, or replaces one that is under way, and sets launchUI, which the later steps use. From
 * there the path runs through RequestVersionControl, LoginPreparation, Login, FillLoadingBar and
 * EnterGame to TakeSavedData. Most of these steps end by handing over a callback, and OnlyAnswer
 * sees to it that callbacks of a launch that was given up do nothing. StartPlaying is shared with
 * the launch from the game server.
 */
#include "Scripts/Game/Manage/LaunchMgr.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Clock.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/AntiAddiction/OrbAntiAddictionMgr.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/NetMgr/HTTPSystem.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ResMgr/ResUpdateMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/EnumNames.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/GameMgr/SaveFile.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/ThirdParty/ThirdPartyMgr.h"
#include "Scripts/Game/UI/LaunchUI/LaunchUICtrl.h"
#include "Scripts/Game/UI/LaunchUI/MapLoadingUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetwork.pb.h>
#include <system_error>

using namespace OrbFramework;

namespace Game {

// For minors, who may play from Friday to Sunday: today, if it is one of these days.
static std::vector<std::string> Holidays() {
    DateTime today = TimerMgr::GetBeiJingDateTime();
    // The day is counted in Beijing, whatever the zone of the device. 1 to 4 are Monday to
    // Thursday and give an empty list; the other days give today.
    if (today.dayOfWeek >= 1 && today.dayOfWeek <= 4) return {};
    // Month and day are padded to two digits: month 3 and day 8 become "03" and "08".
    return {Format("{0}-{1:D2}-{2:D2}", today.year, today.month, today.day)};
}

void LaunchMgr::Initialize() {
    LaunchUICtrl::Event_OnForceUpdateButtonClick.Add(&LaunchMgr::UpdateVersionHandler);
    LaunchUICtrl::Event_OnNotUpdateButtonClick.Add(&LaunchMgr::NotUpdateVersionHandler);
    LaunchUICtrl::Event_OnAssetUpdateButtonClick.Add(&LaunchMgr::StartDownloadAssetBundleHandler);
    LaunchUICtrl::Event_OnLoginButtonClick.Add(&LaunchMgr::LoginButtonClickHandler);
    ResUpdateMgr::Event_CompareVersionFinished.Add(&LaunchMgr::CompareAssetBundleFinishedHandle);
    ResUpdateMgr::Event_UpdateAssetBundleFinished.Add(&LaunchMgr::UpdateAssetBundleFinishHandle);
    ResUpdateMgr::Event_DownloadVersionError.Add(&LaunchMgr::DownloadVersionErrorHandler);
    ResUpdateMgr::Event_DownloadAssetBundleError.Add(&LaunchMgr::DownloadAssetBundleErrorHandler);
    GameNetMgr::Event_AllLocallyMessagesReceivedReply.Add(&LaunchMgr::SendCacheMessageCompleted);
    // The steps change static state and the screen without a lock, so the connection's report is
    // passed to the main thread instead of being handled where it arrives.
    GameNetMgr::GameNetwork->client->Connected.Add(
        [](const std::string&) { ThreadUtil::QueueActionToMainThread(&LaunchMgr::ConnectGameServerSuccessful); });
    OrbAntiAddictionMgr::HolidayProvider = &Holidays;
    OrbAntiAddictionMgr::Event_GameDisableTime.Add(&LaunchMgr::GameDisableTimeHandler);
    ResMgr::Initialize();
    L10Mgr::Initialize();

    launchLog.I("1.启动游戏流程第一步：加载main场景");
    // Set without SetProgress, so no listener is told yet; VerifyLocalResources raises the event
    // for this step.
    currentProgress = LaunchProgress::VerifyLocalResources;
    Engine::Scene::Load("Main");
}

void LaunchMgr::SetProgress(LaunchProgress progress) {
    // Stored before the event, so that a listener that asks CurrentProgress gets the new step.
    currentProgress = progress;
    Event_OnLaunchProgressChanged.Raise(progress);
}

void LaunchMgr::LogStep(std::string_view text) {
    // SetProgress has to come first, as the number is that of the current step: at RequestTime,
    // ".请求更新时间" is logged as "18.请求更新时间".
    launchLog.I([&] { return std::to_string(static_cast<int>(currentProgress)) + std::string(text); });
}

// Only the newest question counts, and its answer only once: an answer that comes late, from a launch that was given up
// or from a button pressed twice, must not start a second chain of steps.
std::function<void(bool)> LaunchMgr::OnlyAnswer(std::function<void(bool)> onAnswer) {
    // Each question takes the next number and thereby makes the earlier ones void: once question 6
    // is asked, an answer to 5 is dropped.
    int question = ++lastQuestion;
    return [question, onAnswer](bool answer) {
        if (question != lastQuestion) return;
        // Before onAnswer, not after it. Answering question 5 moves the count to 6, and a question
        // asked within onAnswer becomes 7 and stays open. Counted afterwards, that inner question
        // would be made void at once.
        lastQuestion++;
        onAnswer(answer);
    };
}

// What the disk doesn't give or take back is no reason to go on without it.
static void AskForDisk(const std::system_error& problem, void (*retry)()) {
    Debug::LogE(std::string("the disk refuses: ") + problem.what(), "LaunchMgr");
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::saveUnreadableTitle), L10Mgr::GetText(Texts::saveUnreadable),
                                  L10Mgr::GetText(Texts::retry), retry);
}

static void TellDamage(const SaveDamaged& damage, void (*goOn)()) {
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::saveDamagedTitle),
                                  L10Mgr::GetText(Texts::saveDamaged, damage.folder.string()),
                                  L10Mgr::GetText(Texts::gotIt), goOn);
}

// ---- the version ----

// Packages that were loaded for another version don't fit, nor do the tables that the start has read from them.
void LaunchMgr::ClearOldPackages() {
    const std::string version = MWKestrelCallNative::GetAppVersion();
    // With the same version the packages stay, and the start goes on without reading the tables
    // again.
    if (version == GameMgr::CurrentVersion()) return;
    ResUpdateMgr::ClearLocalAssetbundle();
    // Only after the packages are cleared: if that throws, the old version still stands, and the
    // retry clears them again instead of finding nothing to do.
    GameMgr::ResetVersion(version);
    ForgetPackages();
    ReloadTables();
}

void LaunchMgr::VerifyLocalResources() {
    SetProgress(LaunchProgress::VerifyLocalResources);
    LogStep(".校验本地资源");
    // What the server said to an earlier launch must not steer this one.
    VersionData = nullptr;
    // Makes void the question that an earlier launch may still have open, so its late answer can't
    // go on beside this launch.
    lastQuestion++;
    loadingBar.Kill();  // of a launch that this one replaces
    PlayerModel::InitializeAccountData();
    try {
        ClearOldPackages();
    } catch (const std::system_error& problem) {
        // The retry runs the whole step again, so what stands above must bear being repeated.
        return AskForDisk(problem, &LaunchMgr::VerifyLocalResources);
    }
    GameAnalysisMgr::Initialize();
    // Before RequestVersionControl, whose answer may need the launch screen.
    launchUI = UIMgr::ShowUI<LaunchUICtrl>();
    launchUI->ShowBackground();
    ResUpdateMgr::Initialize();
    RequestVersionControl();
}

void LaunchMgr::RequestVersionControl() {
    launchLog.I("3.启动游戏第三步：请求版本控制");
    SetProgress(LaunchProgress::RequestVersionController);
    HTTPSystem::RequestVersionVerify(OnlyAnswer([](bool isServed) {
        if (isServed) return LoginPreparation();
        // Three outcomes: served goes on to the login, a failed transfer offers a retry, and an
        // answer that says no demands an update. Without this line, a lost connection would tell
        // the player that the game is too old.
        if (HTTPSystem::TransferFailed()) return AskForNetwork(&LaunchMgr::RequestVersionControl);
        launchUI->ShowForceUpdateView(L10Mgr::GetText(Texts::gameIsTooOld));
    }));
}

void LaunchMgr::AskForNetwork(void (*retry)()) {
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::checkNetworkTitle), L10Mgr::GetText(Texts::checkNetwork),
                                  L10Mgr::GetText(Texts::retry), retry, MessageTurn::Next);
}

void LaunchMgr::UpdateVersionHandler() {
    launchLog.I("玩家选择更新版本");
    Engine::App::OpenUrl(ServerSettings::Get().storePage);
}

void LaunchMgr::NotUpdateVersionHandler() {
    launchLog.I("玩家选择不更新版本");
    // The way into the update steps. The announcement is read from VersionData at once, so it must
    // be there by now.
    ShowEmergencyAnnouncement();
}

// ---- the login ----

// A new player starts with the button of the launch screen. The tables load while the web service is asked.
void LaunchMgr::LoginPreparation() {
    launchLog.I("12.启动游戏第十二步：准备登录");
    SetProgress(LaunchProgress::LoginPreparation);
    // Without an id there is nobody to log in: the launch rests until LoginButtonClickHandler
    // calls this step again.
    if (PlayerModel::PlayerAccountData.userId < 1) {
        launchUI->ShowBackground();
    } else {
        UIMgr::ShowUI<MapLoadingUICtrl>();
        CheckLogin();
    }
    TableDataMgr::LoadAllTableData();
    TableDataMgr::Initialize();
}

void LaunchMgr::CheckLogin() {
    // Names itself as the retry, so each try asks a new question and an answer to the last one no
    // longer counts.
    Login([] { AskForNetwork(&LaunchMgr::CheckLogin); });
}

void LaunchMgr::Login(std::function<void()> onRefused) {
    // onRefused is captured by value, since the answer may come after Login has returned.
    HTTPSystem::RoleUserLogin(PlayerModel::PlayerAccountData.userId,
                              OnlyAnswer([onRefused](bool isWelcome) { isWelcome ? FillLoadingBar() : onRefused(); }));
}

void LaunchMgr::FillLoadingBar() {
    constexpr float seconds = 1;
    auto* view = UIMgr::ShowUI<MapLoadingUICtrl>();
    // Kept so that VerifyLocalResources can stop it: a bar left running would call EnterGame in
    // the middle of the next launch. It rises evenly, to 0.5 after half a second.
    loadingBar =
        Engine::AnimateValue(&view->Owner(), 0.f, 1.f, seconds, [view](float share) { view->SetMapLoadValue(share); })
            .SetEase(Engine::Ease::Linear)
            .OnComplete(&LaunchMgr::EnterGame);
}

void LaunchMgr::HideBehindClouds(void (*enter)()) {
    // The clouds have no yes or no to give; the true only fits the form of OnlyAnswer and is
    // ignored. Wrapped like this, clouds of a launch that was given up no longer enter anything.
    SceneMgr::ChangeBehindClouds(false, [enter = OnlyAnswer([enter](bool) { enter(); })] { enter(true); });
}

void LaunchMgr::EnterGame() { HideBehindClouds(&LaunchMgr::TakeSavedData); }

// Records that the disk doesn't give are no reason to begin anew: they would be lost with the next save.
void LaunchMgr::TakeSavedData() {
    try {
        CreateLoginData();
    } catch (const std::system_error& problem) {
        // Errors of std::filesystem arrive here too, as they derive from std::system_error. The
        // files are left in place, and the retry reads them again.
        return AskForDisk(problem, &LaunchMgr::EnterGame);
    } catch (const SaveDamaged& damage) {
        // SaveFile::Load puts the damaged file aside before it throws, so the next pass through
        // EnterGame doesn't meet it again.
        return TellDamage(damage, &LaunchMgr::EnterGame);
    }
    // When the player may not play now, the launch stops short of LaunchCompleted, though the
    // records are loaded and the save loop runs.
    if (MayPlayNow()) GameMgr::LaunchCompleted();
}

// ---- minors ----

// Only some logins tell how old the player is.
bool LaunchMgr::MayPlayNow() {
    const std::string& birthday = PlayerModel::PlayerAccountData.birthday;
    // More than a question: it also sets up the module, which needs the account data to be loaded.
    // An empty birthday is passed on as an unknown age.
    return OrbAntiAddictionMgr::Initialize(false, !birthday.empty(), false, birthday);
}

void LaunchMgr::GameDisableTimeHandler() {
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::minorsTitle), L10Mgr::GetText(Texts::minorsHours),
                                  L10Mgr::GetText(Texts::quitTitle), &Engine::App::Quit);
}

void LaunchMgr::LoginButtonClickHandler(gameNetworkData::PlatformType platform) {
    // Before either way of login, so that nothing of the earlier account is carried into the new
    // one.
    PlayerModel::ResetAccountData();
    if (platform == gameNetworkData::PlatformTypeNil) {
        launchLog.I("玩家选择游客登陆");
        return LoginPreparation();
    }
    launchLog.I("玩家选择第三方平台登陆:" + Protocol::CodeName(platform));
    ThirdPartyMgr::LoginIntent(platform, {}, [](auto&) { GameLink::ShowToast(Texts::signInFailed); });
}

// ---- the player's data ----

void LaunchMgr::CreateLoginData() {
    // No server is asked on this path, so the clock of the device gives the time, in UTC;
    // RequestTime takes the server's instead.
    GameMgr::ResetTime(Engine::Clock::UtcMilliseconds(), 0);
    int userId = PlayerModel::PlayerAccountData.userId;
    // Filled apart from LoginData: if the second record can't be loaded after the first, the
    // exception leaves LoginData as it was.
    auto records = std::make_shared<gameNetwork::GetLoginDataResponse>();
    *records->mutable_base() = GameMgr::LoadAccountData(userId);
    *records->mutable_game() = GameMgr::LoadGameData(userId);
    StartPlaying(records);
}

// Only whole records become the game's: a save in between would write what is missing.
void LaunchMgr::StartPlaying(std::shared_ptr<gameNetwork::GetLoginDataResponse> records) {
    // First of all, because the save loop and the models below work with LoginData. The argument
    // is moved from and must not be used after this.
    LoginData = std::move(records);
    GameMgr::StartSaveLoop(SaveTimeInterval);
    PlayerModel::LoadFromLoginData(LoginData);
    ModelMgr::InitializeGameData();
    ModelMgr::InitializeDependentData();
}

}
