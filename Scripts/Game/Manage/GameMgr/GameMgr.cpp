/*
 * Brings the game's services up, steps them and answers requests that concern the whole
 * application. StartLoading connects the table readers, the framework's links and the services;
 * StartTheMainScene begins a launch, and LaunchCompleted ends it by opening the home scene. OnStep
 * then drives network, battle and messages in each frame, while a timer asks the server for its
 * time. LaunchType tells whether a launch is running, and LaunchMgr::LoginData whether there is a
 * player whose records can be saved.
 */
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Input/Input.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/AntiAddiction/OrbAntiAddictionMgr.h"
#include "OrbFramework/Module/KvStore/BlackPlayerData.h"
#include "OrbFramework/Module/KvStore/KvStoreMgr.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/NetMgr/NetMgrExpand.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ResMgr/ResUpdateMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/ExceptionDialogUICtrl.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"
#include "OrbFramework/Module/UIComponent/TextFilter.h"
#include "OrbFramework/Module/UIComponent/WayOut.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "OrbFramework/Util/ScreenAdaptationUtil.h"
#include "OrbFramework/Util/Text.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/Debug/DebugUI.h"
#include "Scripts/Game/Manage/GameMgr/ModelOrder.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/ThirdParty/ThirdPartyAvatarMgr.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;
using namespace Engine;

namespace Game {

REGISTER_COMPONENT(GameMgr)

// ---- start ----

static void InitializeUIMgr() {
    // Looked up afresh on each call, as StartLoading and StartTheMainScene both come here. A scene
    // without this object gives UIMgr a null camera.
    SceneObject* camera = Scene::Find("UICamera");
    UIMgr::Initialize(camera ? camera->Get<Camera>() : nullptr, SortingLayerName::UI);
}

// What the framework asks of the game.
static void SetLinks() {
    GameLink::GetDeviceLanguage = &MWKestrelCallNative::GetDeviceLanguage;
    GameLink::GetLanguageId = &SettingNewModel::CurrentLanguageId;
    GameLink::GetDeviceTag = &MWKestrelCallNative::GetEquipmentTag;
    GameLink::SetUserId = [](int userId) { PlayerModel::UpdateAccountData(userId); };
    GameLink::ShowToast = [](const std::string& text) { AnimMgr::ShowThirdLevelTip(text); };
    GameLink::ShowPowerChange = &AnimMgr::ShowThirdLevelTip_Power;
    GameLink::ShowWaiting = [] { ComUtil::ShowLinkServerUI(LinkServerType::Interacting); };
    GameLink::HideWaiting = &ComUtil::HideLinkServerUI;
    // True from StartTheMainScene, or from a teardown that sets a type, until LaunchCompleted puts
    // None back.
    GameLink::IsLaunching = [] { return GameMgr::LaunchType != LaunchTypeEnum::None; };
    GameLink::VerifyLocalResources = &LaunchMgr::VerifyLocalResources;
    GameLink::LogoutAccount = &GameMgr::LogoutAccount;
    GameLink::OnGameClientManualDisconnent = &GameMgr::OnGameClientManualDisconnent;
    GameLink::OnGameClientManualReconnect = &GameMgr::OnGameClientManualReconnect;
    GameLink::RestartTheGame = &GameMgr::RestartTheGame;
    GameLink::ReconnectGameServer = &LaunchMgr::ReconnectGameServer;
    GameLink::FlyReward = &Celebrations::Fly;
}

void GameMgr::KeepPurchases() {
    // Asked anew each time, so the answer turns false as soon as a teardown drops LoginData. The
    // result of SaveData tells PurchaseMgr whether the records have reached the disk.
    PurchaseMgr::HasRecords = [] { return LaunchMgr::LoginData != nullptr; };
    PurchaseMgr::SaveRecords = &GameMgr::SaveData;
}

void GameMgr::StartLoading() {
    // Both table managers get their text from this handler, so it has to be connected before
    // InitializeSound below reads its table.
    TableDataMgr::Event_OnLoadOneTableData.Add(&GetTableDataHandle);
    TextTableMgr::Event_OnLoadOneTableData.Add(&GetTableDataHandle);
    SetLinks();
    KeepPurchases();
    OrbFramework::Debug::Init(GameConfig::LogOutputEnable, GameConfig::LogOutputEnable ? 1000 : 50);
    InitializeUIMgr();
    UIMgr::PredefindeSortingLayer("ManualDisconnectUICtrl", SortingLayerName::UITip);
    UIMgr::PredefindeSortingLayer("AutoDisconnectUICtrl", SortingLayerName::UITip);
    currentVersion = PlayerProfile::LoadVersion();
    GameNetMgr::Initialize();
    LaunchMgr::Initialize();
    NetMgrExpand::Initialize();
    InitializeSound();
    ModelMgr::Initialize(modelOrder);
}

void GameMgr::StartTheMainScene() {
    // Connected ahead of the launch, so that exceptions and refused writes during it are noticed,
    // too.
    Log::Event_Received.Add(&GameMgr::LogCallback);
    Preferences::Event_WriteFailed.Add(&GameMgr::AskToSaveAgain);
    // Set before VerifyLocalResources, so that IsLaunching already answers true while the
    // resources are checked.
    LaunchType = LaunchTypeEnum::NormalLogin;
    InitializeUIMgr();
    DebugUI::ListenToGesture();
    VFXMgr::Initialize(PoolMgr::PoolRoot());
    LaunchMgr::VerifyLocalResources();
}

// The server can have single tables replaced for a test.
std::string GameMgr::GetTableDataHandle(const std::string& name) {
    const auto& version = LaunchMgr::VersionData;
    std::string test = name + "_Test";
    // All three must hold: the version data have arrived, their switch is on, and the resource
    // exists. A table named "Abc" is then read from "Abc_Test". In any other case the plain table
    // is used, and one that can't be loaded gives an empty text.
    bool isTested = version && version->configversion().testswitch() && ResMgr::Have(test);
    const auto* text = ResMgr::Load<TextAsset>(isTested ? test : name);
    return text ? text->Text() : "";
}

void GameMgr::InitializeSound() {
    std::vector<SoundGameData> sounds;
    for (const auto* row : TableDataMgr::GetAll<SoundTableData>())
        sounds.push_back({.id = row->id,
                          .name = row->soundName,
                          .note = row->soundComment,
                          .loop = row->loop,
                          .bgm = row->bgm,
                          .maxPlayCount = row->maxCount});
    SoundMgr::Instance().Initialize(sounds);
}

void GameMgr::ResetVersion(const std::string& version) {
    // Memory and profile change together: CurrentVersion answers from the first, and the next
    // StartLoading reads the second.
    currentVersion = version;
    PlayerProfile::SaveVersion(version);
}

void GameMgr::LaunchCompleted() {
    // From here on ReLoading may take the game down; before, it returns without doing anything.
    AutoReconnect = true;
    LaunchType = LaunchTypeEnum::None;
    UIMgr::HideAllUI();
    EnterGame();
    SceneMgr::SwitchScene(GameState::Login, GameState::MergeScene);
}

void GameMgr::EnterGame() {
    // The exchange sets the flag and returns its old value. Launches after a logout or a
    // reconnection come through here as well, but the purchases and the word filter are set up
    // only by the first.
    if (std::exchange(enterGameCalled, true)) return;
    OrbFramework::Debug::LogI("全局只调用一次EnterGame", "：GameMgr");
    PurchaseMgr::InitPurchaseModel();
    // Without the file the filter starts from an empty text, and the launch goes on.
    TextFilter::Init(SplitLines(Assets::ReadFile("BlockedWords.txt").value_or("")));
}

// ---- frames ----

void GameMgr::OnCreated() {
    ScreenAdaptationUtil::AndroidScreenSafeAreaProvider = &MWKestrelCallNative::GetAndroidScreenSafeArea;
}

void GameMgr::OnStart() { App::SetRunInBackground(true); }

void GameMgr::OnStep() {
    if (Input::WentDown(Key::Escape)) GoBack();
    GameNetMgr::Update();
    OrbFramework::Debug::Update();
    if (LaunchMgr::LoginData) OrbAntiAddictionMgr::Update();  // else nobody plays
    GameModelMgr::Update();
    MessageQueue::Update();
}

void GameMgr::OnFixedStep() { GameModelMgr::FixedTick(); }

void GameMgr::OnPaused(bool isPaused) {
    GameNetMgr::OnApplicationPause(isPaused);
    // Runs on the way into the background and on the way back, since isPaused isn't tested. The
    // first matters most, because a phone may kill a paused app without a further call. Records
    // that haven't changed aren't written again.
    SaveData();
}

// ---- the server's time ----

void GameMgr::ResetTime(int64_t timestamp, int offset) {
    OrbFramework::Debug::LogI([&] {
        return Format("更新时间,客户端当前时间戳：{0},服务端当前时间戳：{1};时区偏移：{2}",
                      TimerMgr::TimestampMillisecond(), timestamp, offset);
    });
    TimerMgr::ResetSeverTimestamp(timestamp, offset);
    // TakeServerTime comes back here with each valid answer. Stopping the old timer first keeps
    // one request cycle running instead of adding another each time.
    TimerMgr::Stop(updateTimeTimer);
    updateTimeTimer = TimerMgr::StartTimerWithTimeInterval(
        300, [](const std::any&) { GameNetMgr::Send(cmd::GetTimeRequest, nullptr, &GameMgr::TakeServerTime); });
}

void GameMgr::TakeServerTime(InteractiveData& reply) {
    // A refused request leaves the clock as it was.
    if (!HasAgreed(reply)) return;
    constexpr int64_t year10000 = 253'402'300'800'000;
    const auto& time = ReadReply<gameNetwork::ServerTimeResponse>(reply);
    // The bounds are in milliseconds, and year 10000 itself is already out. A reply without the
    // field reads as 0 and is passed over, so it can't throw the clock back to 1970.
    const bool tellsTime = time.timestamp() > 0 && time.timestamp() < year10000;
    if (tellsTime) ResetTime(time.timestamp(), time.offset());
}

// ---- the application ----

gameNetworkData::EquipmentType GameMgr::GetEquipmentType() {
    constexpr float padInches = 7;
    // The length of the size is the diagonal in pixels, and the density turns it into inches. 1080
    // by 2400 at 400 dpi is about 6.6 inches, a phone; 1600 by 2560 at 300 dpi is about 10.1, a
    // pad. Exactly 7 counts as a pad.
    return Screen::Size().Length() / Screen::Dpi() < padInches ? gameNetworkData::AndroidPhone
                                                               : gameNetworkData::AndroidPad;
}

// Not by a timer of the game: its clock stands still until the first login.
void GameMgr::RestartTheGame() { Delay(1).SetUnscaled().OnComplete(&MWKestrelCallNative::RestartApplication); }

// Nothing goes on behind the view: no battle, nor the start of one.
static void HoldTimeBehind(const UIBase& view) {
    // Kept for the return: a battle that ran at double speed goes on at double speed, not at 1.
    const float scale = Time::Scale();
    Time::SetScale(0);
    UIMgr::Event_UIHide.Add(&view, [&view, scale](const UIBase& hidden) {
        // The event is raised for other views, too. Only the hiding of this one may set time going
        // again.
        if (&hidden != &view) return;
        UIMgr::Event_UIHide.Remove(&view);
        if (Time::Scale() == 0) Time::SetScale(scale);  // else a logout has set it
    });
}

static void ShowQuitQuestion() {
    auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_TwoBtn});
    // If the dialog doesn't come up, time must not be held: no hiding would follow to release it.
    if (!hint) return;
    hint->CommonHint_TwoBtn({}, &App::Quit, Texts::quitTitle, Texts::quitQuestion, Texts::leaveCancel,
                            Texts::leaveConfirm, CommonHintBtn::Green, CommonHintBtn::Red);
    HoldTimeBehind(*hint);
}

void GameMgr::AskToQuit() {
    // The game's own question is the fallback for when the native call returns false.
    if (!MWKestrelCallNative::ShowNativeQuitDialog()) ShowQuitQuestion();
}

void GameMgr::GoBack() {
    if (AnimMgr::IsPlayingSceneSwitchAnimation()) return;  // clouds hold touches back, too
    // The order decides who uses up the key. If the native dialog is shown, WayOut isn't asked, so
    // nothing closes underneath it. If WayOut takes the key, no question follows.
    if (MWKestrelCallNative::ShowNativeQuitDialog() || WayOut::Take()) return;
    // In the home scene the question waits until the main view is on top; at the login it needs no
    // such test. In the other states, such as a chapter battle, the key does nothing more here.
    const bool isAtHome = CurrentState() == GameState::MergeScene && UIMgr::IsMainOnTop();
    if (isAtHome || CurrentState() == GameState::Login) ShowQuitQuestion();
}

void GameMgr::ClearAllLocalCache() {
    PlayerProfile::DeleteAccountAssociation();
    ThirdPartyAvatarMgr::ClearCachedAvatar();
    ResUpdateMgr::ClearLocalAssetbundle();
    // This returns at once, and the restart follows a second later. Until then the game keeps
    // stepping with its caches already deleted.
    RestartTheGame();
}

void GameMgr::InitializeKvStore() {
    // The user id names the database, so PlayerAccountData must hold the right account before this
    // is called. The tables are registered before Enable.
    KvStoreMgr::InitializeDB(std::to_string(PlayerModel::PlayerAccountData.userId));
    KvStoreMgr::RegisterTable<InteractiveData>();
    KvStoreMgr::RegisterTable<BlackPlayerData>();
    KvStoreMgr::Enable();
}

// Callable from any thread.
void GameMgr::LogCallback(const std::string& condition, const std::string& stackTrace, LogKind kind) {
    if (kind != LogKind::Exception) return;
    // Views belong to the main thread, so the work is queued. The text is put together here and
    // captured by value, because the two references may no longer be valid when the action runs.
    ThreadUtil::QueueActionToMainThread([text = condition + "\n " + stackTrace] {
        if (GameConfig::IsRelease()) return;
        // A dialog that is already there gets the new text, so a run of exceptions doesn't pile up
        // dialogs. The latest one is what can be read.
        auto* dialog = UIMgr::GetUI<ExceptionDialogUICtrl>();
        if (!dialog) dialog = UIMgr::ShowUI<ExceptionDialogUICtrl>();
        dialog->RefreshUI("数据异常", text, "确定", nullptr);
    });
}

}
