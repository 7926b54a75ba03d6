/*
 * Runs the whole game from its launch through the login into the home scene, and from there into
 * battles, other accounts and back. A test prepares files, accounts or the clock first, because
 * the launch reads them, then calls Start, with a user id for a player who is already known, and
 * lets time pass with Run. Results are read from the topmost view, the game state and the launch
 * progress. Network answers, build type and event handlers are shared by the whole program, so
 * handlers that refer to a test's own objects are removed before those objects go.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Assets/Archive.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Input/Input.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/AntiAddiction/OrbAntiAddictionMgr.h"
#include "OrbFramework/Module/NetMgr/DisconnectionType.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/HashUtil.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Protocol/Encoding.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Debug/DebugUI.h"
#include "Scripts/Game/Debug/DebugUIGestureMgr.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Game/UI/LaunchUI/LaunchUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Support/StartedGameTest.h"
#include "Support/GameServer.h"

#include <chrono>
#include <cmd.pb.h>
#include <gameNetwork.pb.h>
#include <gameNetworkData.pb.h>

using namespace Game;
using namespace OrbFramework;
using Engine::Files;
using Engine::Scene;

using LaunchTest = StartedGameTest;

TEST_F(LaunchTest, WaitsForANewPlayerAndTakesThemHome) {
    Start();
    // Without a known account the launch stops at the login and goes no further by itself, even
    // after 5 s.
    EXPECT_EQ(steps, (std::vector{LaunchProgress::VerifyLocalResources, LaunchProgress::RequestVersionController,
                                  LaunchProgress::LoginPreparation}));
    Run(5);
    EXPECT_EQ(TopView(), "LaunchUI");
    EXPECT_EQ(GameMgr::CurrentState(), GameState::Login);

    PressStart();
    EXPECT_EQ(TopView(), "MainSceneUI");
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    // A new player does not enter empty-handed or without a name; both are given on the way in.
    EXPECT_GT(PlayerModel::GetPlayerAttribute(gameNetworkData::Box), 0);
    EXPECT_FALSE(PlayerModel::AccountData().nickname().empty());
}

TEST_F(LaunchTest, CloudsUnveilAHomeThatStandsAndLeaveItToTheGuide) {
    const auto runWhile = [this](auto isSo) {
        // Stops after 100 frames at the latest, so a state that does not change fails the next
        // check instead of hanging the test.
        for (int frame = 0; frame < 100 && isSo(); frame++) RunFrame();
    };
    Start(77);
    // Leaves the loop in the frame where the state changes, while the clouds still cover the
    // screen.
    runWhile([] { return GameMgr::CurrentState() == GameState::Login; });
    ASSERT_TRUE(AnimMgr::IsPlayingSceneSwitchAnimation());
    // The heroes must be standing behind the clouds already. Their place is noted to see later
    // that the scene is not arranged anew once it is visible.
    const auto& figure = MainSceneUICtrl::Instance->view->heroStandPanel->GetHeroStandItem(1).heroSkeletonAnimation;
    const auto place = figure->GetTransform().LocalPosition();
    // The guide has to wait for the clouds; begun earlier, it would point at things the player
    // cannot see.
    EXPECT_FALSE(NoviceGuideMgr::ExistUnLockGuide());
    runWhile(&AnimMgr::IsPlayingSceneSwitchAnimation);
    EXPECT_FALSE(AnimMgr::IsPlayingSceneSwitchAnimation());
    EXPECT_TRUE(NoviceGuideMgr::ExistUnLockGuide());
    Run(1);
    // A second after the unveiling the hero has not moved.
    EXPECT_EQ(figure->GetTransform().LocalPosition(), place);
}

TEST_F(LaunchTest, WhoseRecordsComeFromTheServerAlsoEntersBehindClouds) {
    Start();
    // The server's answer is made from the records of user 0, so it has valid contents without
    // writing them out.
    gameNetwork::GetLoginDataResponse records;
    *records.mutable_base() = GameMgr::LoadAccountData(0);
    *records.mutable_game() = GameMgr::LoadGameData(0);
    GameServer server([&](const GameServer::Request& request) {
        // Requests other than the one for the records get an empty reply.
        if (request.cmd != cmd::GetGameInfo) return std::string();
        // A reply carries the number of its command plus one, together with the flow number of the
        // request it answers.
        return GameServer::Packet(request.cmd + 1, request.flow, 0, records.SerializeAsString());
    });
    // Set to the present value before connecting, so that the two agree.
    GameNetMgr::previousNetworkReachability = Engine::Device::NetworkReachability();
    GameNetMgr::GameNetwork->StartConnect("127.0.0.1", server.port);
    ASSERT_TRUE(WaitFor(&GameNetMgr::IsConnected));
    // Asked for only once the connection stands.
    LaunchMgr::RequestGameData();
    ASSERT_TRUE(WaitFor(&AnimMgr::IsPlayingSceneSwitchAnimation));
    // The launch screen stays on top while the clouds close and gives way to the home screen only
    // behind them.
    EXPECT_EQ(TopView(), "LaunchUI");
    ASSERT_TRUE(WaitFor([] { return TopView() == "MainSceneUI"; }, 1 / 60.f));
    // Lets go of the global connection while the local server it talks to still exists.
    GameNetMgr::GameNetwork = nullptr;
}

TEST_F(LaunchTest, OffersTheLoginsOfOthers) {
    Start();
    std::vector<gameNetworkData::PlatformType> chosen;
    LaunchUICtrl::Event_OnLoginButtonClick.Add([&](auto platform) { chosen.push_back(platform); });
    UIMgr::GetUI<LaunchUICtrl>()->ShowRegisterAccount();
    EXPECT_TRUE(Scene::Find("googleButton"));
    EXPECT_FALSE(Scene::Find("appleButton"));
    // The click has to report the platform of the button that was pressed, once and with no other.
    Click("googleButton");
    EXPECT_EQ(chosen, std::vector{gameNetworkData::Google});
}

TEST_F(LaunchTest, TakesAKnownPlayerHomeThroughTheLoadingScreen) {
    Start(77);
    // A known player skips the start button and sees the loading screen instead; 1.5 s are enough
    // to get home.
    EXPECT_EQ(TopView(), "MapLoadingUI");
    Run(1.5);
    EXPECT_EQ(TopView(), "MainSceneUI");
    EXPECT_EQ(PlayerModel::AccountData().userid(), 77);
    GameMgr::SaveData();
    // The file name carries the user id, which keeps the saves of several players on one device
    // apart.
    EXPECT_GT(Files::Size(SaveOf("GameData_77")), 0);
}

TEST_F(LaunchTest, KnowsFromTheStartWhatTheAccountHasReported) {
    constexpr int onlyOnce = 3201;
    // The id has to be known before the list is saved, as nobody has logged in yet at this point.
    GameLink::GetUserId = [] { return 77; };  // in an earlier run
    PlayerProfile::SaveFirstGameAnlysis({onlyOnce});
    Start(77);
    int reports = 0;
    GameAnalysisMgr::Event_Counted.Add([&](const auto&) { reports++; });
    // Already in the list that was saved, so the launch must have loaded it before the first event
    // is counted.
    GameAnalysisMgr::GameAnalysisMethod(onlyOnce);
    EXPECT_EQ(reports, 0);
}

TEST_F(LaunchTest, RepairsOnlyAfterAMomentOfThought) {
    Start();
    Click("repairButton");
    Click("itemBlueprint_0");
    Files::EnsureFolder(folder / "AssetBundle");
    // An old package that the repair would remove; it serves as the sign of whether the repair has
    // run.
    Files::Replace(folder / "AssetBundle/old.zip", "packages");
    Run(4);
    // 4 s after the choice the button does not act yet, while at 5.5 s it does. The waiting time
    // lies in between.
    Click("confimButton");
    EXPECT_TRUE(Files::Read(folder / "AssetBundle/old.zip"));
    Run(1.5);
    Click("confimButton");
    EXPECT_FALSE(Files::Read(folder / "AssetBundle/old.zip"));
}

// Saves user 77 as a child, as if from an earlier login. It has to run before Start, which reads
// the stored account.
static void RememberChild() {
    PlayerAccountData account;
    account.userId = 77;
    account.birthday = "20160101";
    PlayerProfile::SaveAccountData(account);
}

TEST_F(LaunchTest, AChildComesBackInItsHour) {
    RememberChild();
    Start();
    // The test clock starts on a Thursday at noon, outside the hours for minors, so a notice comes
    // up and the state stays at the login.
    Run(2);
    EXPECT_EQ(TopView(), "PopupWindowsUI_Small");
    EXPECT_EQ(GameMgr::CurrentState(), GameState::Login);
}

TEST_F(LaunchTest, AChildThatHasLoggedOutIsNotSentAway) {
    constexpr int minute = 60;
    // 32 h 50 min after Thursday 12:00 is Friday 20:50, ten minutes before the permitted hour
    // ends.
    clock->Step((32 * 60 + 50) * minute);  // to Friday, 20:50
    RememberChild();
    Start();
    Run(4);
    ASSERT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    GameMgr::LogoutAccount();
    // Now it is 21:05. The hour is over, but nobody is logged in, so no notice may cover the
    // launch screen.
    clock->Step(15 * minute);
    Run(1);
    EXPECT_EQ(TopView(), "LaunchUI");
}

TEST_F(LaunchTest, DevelopersGrantWhatTheyNeed) {
    Start();
    PressStart();
    // Raises the gesture's event directly instead of drawing the gesture.
    DebugUIGestureMgr::Instance->Event_OpenDebugUI.Raise(true);
    Run(.1);
    // The second entry of the list, which stands for Copper here.
    Scene::Find("modelSelectDropDown")->Get<Engine::Dropdown>()->SetValue(1);
    int64_t before = PlayerModel::GetPlayerAttribute(gameNetworkData::Copper);
    // What is no number changes nothing, so the two attempts add 500 in total.
    for (const char* amount : {"many", "500"}) {
        Scene::Find("changePlayerDataInputField")->Get<Engine::InputField>()->SetText(amount);
        Click("changePlayerDataButton");
    }
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::Copper), before + 500);
    DebugUIGestureMgr::Instance->Event_OpenDebugUI.Raise(false);
    EXPECT_FALSE(Scene::Find("modelSelectDropDown"));
}

TEST_F(LaunchTest, DevelopersPlayAsWhomTheyLike) {
    Start();
    PressStart();
    // Marks the records of the first player, who has the id 0, so they can be told from those of
    // others.
    SetWood(5);
    DebugUIGestureMgr::Instance->Event_OpenDebugUI.Raise(true);
    Run(.1);
    auto logInAs = [this](const char* number) {
        Scene::Find("inputUserId")->Get<Engine::InputField>()->SetText(number);
        Click("btnEnterGame");
        Run(1.5);
        return PlayerModel::AccountData().userid();
    };
    // An empty text, a word and zero are no valid ids; the player stays who they were.
    for (const char* nobody : {"", "me", "0"}) EXPECT_EQ(logInAs(nobody), 0);
    EXPECT_EQ(logInAs("81"), 81);
    // User 81 has records of their own and must not inherit the wood.
    EXPECT_NE(Wood(), 5);
    EXPECT_EQ(PlayerModel::PlayerAccountData.userId, 81);
    // Logging out leads back to the player from before the debug login, with the wood still there.
    GameMgr::LogoutAccount();  // as who was here first
    PressStart();
    EXPECT_EQ(Wood(), 5);
    GameMgr::LogoutAccount();
    // The menu has to work without a running game too, where there is no scene to leave first.
    EXPECT_EQ(logInAs("81"), 81) << "from the launch screen, too";
}

// Some hide a part of what stands above the form.
TEST_F(LaunchTest, DevelopersCanLogInWithEachBuild) {
    Start();
    for (auto build : {GamePackageType::Dev, GamePackageType::Material, GamePackageType::External}) {
        // Set before the menu is made, since the menu chooses its parts by the build when it
        // starts.
        GameConfig::Config.buildType = build;
        auto* menu = Engine::Instantiate(*ResMgr::Load<DebugUI>("DebugUI"));
        Run(.1);
        const Engine::Rect sheet = menu->Owner().Find("content")->transform.WorldRect();
        const auto* page = menu->Owner().FindDescendant("accountLoginMenus");
        const auto* form = page->FindDescendant("TmpForLogin");
        const Engine::Rect place = form->transform.WorldRect();
        // Both corners inside the sheet mean that the whole form is on it.
        EXPECT_TRUE(sheet.Contains(place.Min()) && sheet.Contains(place.Max())) << static_cast<int>(build);
        for (int i = 0; i < page->ChildCount(); i++) {
            const auto* other = page->Child(i);
            // Hidden siblings take no room, and the form may of course overlap itself.
            if (other == form || !other->IsActive()) continue;
            EXPECT_FALSE(other->transform.WorldRect().Overlaps(place)) << other->Name();
        }
        // Removed at once, so that the next build's menu is the only one in the scene.
        Scene::DestroyNow(&menu->Owner());
    }
}

TEST_F(LaunchTest, NobodyFindsHomeWhatIsAnothers) {
    auto logInAs = [this](int userId) {
        PlayerAccountData account;
        account.userId = userId;
        PlayerProfile::SaveAccountData(account);
        // Goes through the whole way out and in again, during which the records of the previous
        // player have to be put away before the next ones are read.
        GameMgr::OnGameClientManualReconnect();
        Run(1.5);
        return EquipChestModel::Chests();
    };
    Start(77);
    Run(1.5);
    EquipChestModel::SetChests(3);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 5);
    // Looks the label up on each call, because the home screen may have been made anew since the
    // last one.
    auto shownCoins = [] { return Scene::FindPath("currency101/txtCurrencyCount")->Get<Engine::Label>()->Text(); };
    EXPECT_EQ(logInAs(81), 0);
    // The label must show the new player's coins, not a text left over from the last one.
    EXPECT_NE(shownCoins(), "5");
    // The test itself does not save, so the game must have kept the 3 chests and the 5 coins on
    // its own.
    EXPECT_EQ(logInAs(77), 3);
    EXPECT_EQ(shownCoins(), "5");
}

TEST_F(LaunchTest, OnlyTheFirstFingerPressesButtons) {
    Start();
    auto tap = [this](int finger, Engine::TouchPhase phase) {
        const auto& button = *Scene::Find("repairButton");
        const auto place = Engine::CameraOf(button)->WorldToScreen(button.transform.WorldRect().Center());
        // Finger 0 rests on a free spot while finger 1 goes to the button.
        Engine::Input::Touch(finger, phase, finger == 0 ? Engine::Vector2{375, 1000} : place);
        Run(.05);
    };
    // The order is: 0 down, 1 down, 0 up, 1 up. The second finger therefore begins while the first
    // is held, and must not take its role when the first is lifted.
    for (auto phase : {Engine::TouchPhase::Began, Engine::TouchPhase::Ended})
        for (int finger : {0, 1}) tap(finger, phase);
    EXPECT_EQ(TopView(), "LaunchUI");
}

TEST_F(LaunchTest, GoesOnWhenAllMessagesAreAnswered) {
    // A folder in the place of the save file makes reading it fail, on whatever disk the test
    // runs.
    Files::EnsureFolder(SaveOf("GameData_77") / "the disk fails");
    Start(77);
    Run(1.5);
    // Comes while the first message is still open, so there are now two to answer.
    Engine::Preferences::Event_WriteFailed.Raise();
    Run(.5);
    // Clears the path before the answer, so the game can go on with the save from there.
    Files::Delete(SaveOf("GameData_77"));
    AnswerMessage(Texts::saveUnreadable);
    Run(.3);
    // The first answer is enough to enter; the second message does not hold the game back and is
    // still there afterwards.
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    AnswerMessage(Texts::saveRefused);
    EXPECT_EQ(TopView(), "MainSceneUI");
}

TEST_F(LaunchTest, AMessageStaysUntilItIsAnswered) {
    Start(77);
    // Raised during the loading. The message has to outlive the change from the launch to the home
    // scene.
    Engine::Preferences::Event_WriteFailed.Raise();
    Run(1.5);
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    OrbAntiAddictionMgr::Event_GameDisableTime.Raise();
    LaunchMgr::ConnectGameServerFailed();
    AnswerMessage(Texts::saveRefused);
    // The lost connection comes up next, although the notice for minors was raised before it.
    ExpectMessage(Texts::connectionFailed);
    GameMgr::OnGameClientManualReconnect();
    Run(1.5);
    EXPECT_EQ(TopView(), "MainSceneUI") << "a logout answers all";

    OrbAntiAddictionMgr::Event_GameDisableTime.Raise();
    Engine::Preferences::Event_WriteFailed.Raise();
    // Two messages are open while the scene changes, there and back again. The notice for minors
    // must stay in front both times.
    SceneMgr::SwitchScene(GameState::MergeScene, GameState::ChallengeMap);
    Run(.5);
    ExpectMessage(Texts::minorsHours);
    SceneMgr::SwitchScene(GameState::ChallengeMap, GameState::MergeScene);
    Run(.5);
    ExpectMessage(Texts::minorsHours);
}

TEST_F(LaunchTest, TheBackButtonClosesWhatIsOpenAndOtherwiseAsksWhetherToQuit) {
    Start();
    auto expectAfterPress = [this](const char* view) {
        // Down and up make one full press; the 0.3 s let the view open or close.
        Engine::Input::KeyDown(Engine::Key::Escape);
        Engine::Input::KeyUp(Engine::Key::Escape);
        Run(.3);
        EXPECT_EQ(TopView(), view);
    };
    // With nothing open the press asks whether to quit, and a second press takes the question
    // back.
    expectAfterPress("CommonHintUI");
    expectAfterPress("LaunchUI");
    PressStart();
    for (const char* view :
         {"FairShopUI", "HeroChooseUI", "TowerUI", "SettingNewUI", "SevenDaySignInUI", "PayMallUI"}) {
        UIMgr::ShowUI(view);
        Run(1);
        expectAfterPress("MainSceneUI");
    }
    Click("levelSelectButton");
    expectAfterPress("MainSceneUI");
    // The level list is a layer of the home screen and not a view, so the top view alone would not
    // show that it has closed.
    EXPECT_FALSE(Scene::FindPath("levelSelectShade"));
    expectAfterPress("CommonHintUI");
    expectAfterPress("MainSceneUI");

    SceneMgr::SwitchScene(GameState::MergeScene, GameState::ChallengeMap);
    Run(1);
    // In the tower the first press asks before leaving, and the second closes that question and
    // stays.
    expectAfterPress("PopupWindowsUI_Small");
    expectAfterPress("TowerSceneUI");
}

TEST_F(LaunchTest, TheBackButtonClosesOneLayerAtATime) {
    Start();
    PressStart();
    // Per case: the view, what opens a layer in it, and the object that exists while the layer is
    // open.
    const struct {
        const char *view, *opener, *layer;
    } cases[] = {{"MainSceneUI", "rewardPopBtn", "taskRewardPop"},
                 {"TalentUI", "normalItem", "popMaskItem"},
                 {"HeroChooseUI", "heroTagDropdown", "Dropdown List"}};
    for (const auto& [view, opener, layer] : cases) {
        UIMgr::ShowUI(view);
        Run(1);
        Engine::PointerEvent tap;
        // Sent as Submit, which reaches the object directly and needs no place on the screen.
        Engine::Input::Send(Engine::PointerKind::Submit, Scene::Find(opener), tap);
        ASSERT_TRUE(Scene::Find(layer)) << layer;
        GameMgr::GoBack();
        EXPECT_FALSE(Scene::Find(layer)) << layer;
        // Going back closed the layer alone and left the view beneath it open.
        EXPECT_EQ(TopView(), view);
    }
    UIMgr::HideAllUIButMain();
    // Opens two layers, the attributes last and so on top.
    for (const char* button : {"rewardPopBtn", "attributeInfo"}) Click(button);
    GameMgr::GoBack();
    EXPECT_TRUE(Scene::Find("taskRewardPop") && !Scene::Find("hideAttributeInfo")) << "the one above first";

    auto& home = MainSceneUICtrl::Instance->Owner();
    // Swaps the home objects for those of the battle by hand, without starting a battle.
    home.FindDescendant("homeSceneObjects")->SetActive(false);
    home.FindDescendant("battleSceneObjectsCtrl")->SetActive(true);
    // In a battle the slip appears once its task is done, so this comes before the click on its
    // button.
    TaskModel::Complete(TaskModel::ActiveTask);
    Click("rewardPopBtn");
    GameMgr::GoBack();
    EXPECT_FALSE(Scene::Find("taskRewardPop"));
    EXPECT_EQ(TopView(), "MainSceneUI") << "the battle goes on";
}

TEST_F(LaunchTest, EntersOnceWhenALaunchReplacesAnother) {
    int switches = 0;
    // Counts the state changes from before the launch, so that an early second entry is noticed as
    // well.
    GameMgr::OnGameStateEnter.Add([&](GameState, GameState) { switches++; });
    Start(77);
    for (float seconds : {.5f, 1.15f}) {  // the loading bar fills; clouds close
        Run(seconds);
        // Begins the launch again in the middle of the one that is running. The older one must
        // give up: if all three went on, the state would be entered up to three times.
        LaunchMgr::VerifyLocalResources();
    }
    Run(3);
    EXPECT_EQ(TopView(), "MainSceneUI");
    EXPECT_EQ(switches, 1);
}

TEST_F(LaunchTest, EndsABattleBeforeTheLogin) {
    Start();
    PressStart();
    Scene::Find("adventureButton")->Get<Engine::Button>()->Click();
    Run(3);
    EXPECT_EQ(GameModelMgr::CurModel(), GameModel::Chapter);
    // A lost server ends the battle at once and not when the next scene begins.
    GameMgr::OnGameClientManualDisconnent(DisconnectionType::GameServerDisconnected, 0, false);
    EXPECT_FALSE(GameModelMgr::CurModel());
    PressStart();
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    Run(4);
    // Monsters on the home screen show that its own fight has started again after the login.
    EXPECT_FALSE(PoolMgr_MonsterInMain::Out().empty()) << "the home screen still waits for the end of the battle";
}

TEST_F(LaunchTest, RefusesASwitchFromAStateThatIsNotTheCurrentOneAndBackToTheLogin) {
    Start();
    PressStart();
    // The current state is MergeScene, so a switch that claims to come from Login is out of order.
    EXPECT_THROW(SceneMgr::SwitchScene(GameState::Login, GameState::MergeScene), std::logic_error);
    // The login is reached by logging out, not by a plain switch. Both refusals come before
    // anything has changed, as the states below show.
    EXPECT_THROW(SceneMgr::SwitchScene(GameState::MergeScene, GameState::Login), std::logic_error);
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    EXPECT_EQ(GameMgr::LastState(), GameState::Login);
}

TEST_F(LaunchTest, TakesInWhatAnUpdateBrings) {
    Start();
    const std::string map = "Novelty|Novelty.txt|texts\n";
    const std::map<std::string, std::string> server = {
        {"assetBundleIni.txt", map},
        {"versionInfo.txt",
         Format("1\nassetBundleIni.txt|{0}|{1}\n", HashUtil::ComputeMD5WithString(map), map.size())}};
    Engine::Http::standIn = [&](const Engine::HttpRequest& request) {
        // Serves a file by the last part of the address. Any other name makes at() throw, so an
        // unexpected download does not pass unnoticed.
        const std::string& body = server.at(request.url.substr(request.url.rfind('/') + 1));
        return Engine::HttpResponse{Engine::HttpResult::Success, 200, "OK", "", request.url, {}, body};
    };
    LaunchMgr::VersionData = std::make_shared<gameNetworkData::GetVersionControlResponse>();
    LaunchMgr::VersionData->mutable_version()->set_resourceaddr("http://host");
    LaunchMgr::ShowEmergencyAnnouncement();
    Run(.3);
    // The launch waits for the player's consent, and until then the new name is unknown.
    EXPECT_EQ(LaunchMgr::CurrentProgress(), LaunchProgress::CheckResourceForUpdates);
    EXPECT_FALSE(ResMgr::Have("Novelty"));
    Click("updateAssetButton");
    Run(.3);
    EXPECT_TRUE(ResMgr::Have("Novelty"));
    EXPECT_EQ(LaunchMgr::CurrentProgress(), LaunchProgress::CheckDataVersion);
    // The handler refers to the local map of files, so it is removed before that map is gone.
    Engine::Http::standIn = nullptr;
}

TEST_F(LaunchTest, ANewVersionKeepsNothingOfTheOldPackages) {
    // Texts and sounds that would win over the built-in ones if the old package were still read.
    Files::Replace(folder / "texts", R"([{"id": 0, "dataDic": {"Chinese": "old", "English": "old"}}])");
    Files::Replace(folder / "sounds", R"([{"id": 99, "soundName": "old", "maxCount": 1}])");
    Files::EnsureFolder(folder / "AssetBundle");
    // Packs both tables into one archive and lists them in the index below, so the old package is
    // complete and could be loaded.
    Engine::Archive::Pack(folder / "AssetBundle/tables",
                          {{folder / "texts", "TextTableData.json"}, {folder / "sounds", "SoundTableData.json"}});
    Files::Replace(folder / "AssetBundle/assetBundleIni.txt",
                   "TextTableData|TextTableData.json|tables\nSoundTableData|SoundTableData.json|tables\n");
    // The stored version is older than the running one, which makes the launch throw the packages
    // away.
    PlayerProfile::SaveVersion("0.0.1");
    Start();
    EXPECT_FALSE(std::filesystem::exists(folder / "AssetBundle"));
    // Neither the old text nor the old sound is known any more, while the built-in sound still
    // plays; the tables must be read after the folder is gone.
    EXPECT_EQ(L10Mgr::GetText(0), "—");
    EXPECT_FALSE(SoundMgr::Instance().Play(99));
    EXPECT_TRUE(SoundMgr::Instance().Play(SDEnum::sfx_ui_button));
}

// What only release builds do: they ask the web service.
class OnlineLaunchTest : public LaunchTest {
public:
    OnlineLaunchTest() {
        // Reads isOnline and versionReply at the time of the request, so a test can change the
        // answers while the game runs.
        Engine::Http::standIn = [this](const Engine::HttpRequest& request) {
            if (!isOnline) return Engine::HttpResponse{Engine::HttpResult::ConnectionError, 0, "", "", "", {}, ""};
            // The login gets user 77 and everything else the code in versionReply, which the
            // version check looks at.
            bool isLogin = request.url.ends_with("RoleUserLogin");
            return Engine::HttpResponse{Engine::HttpResult::Success,
                                        200,
                                        "OK",
                                        "",
                                        request.url,
                                        {},
                                        isLogin ? R"({"Code": 200, "Data": {"UserId": 77}})"
                                                : "{\"Code\": " + std::to_string(versionReply) + "}"};
        };
    }
    // The handler keeps a pointer to this fixture and must not outlive it.
    ~OnlineLaunchTest() override { Engine::Http::standIn = nullptr; }

    void StartAgainOnline() {
        // Set after Start, so the first launch runs without the web service and this second one
        // asks it.
        GameConfig::Config.buildType = GamePackageType::Release;
        LaunchMgr::VerifyLocalResources();
        Run(.2);
    }
    bool isOnline = true;
    int versionReply = 200;
};

TEST_F(OnlineLaunchTest, AsksForTheNetworkUntilSomebodyAnswers) {
    Start();
    isOnline = false;
    StartAgainOnline();
    EXPECT_EQ(TopView(), "PopupWindowsUI_Small");
    isOnline = true;
    // Confirming tries again. With the network back, the launch goes on from there to the login.
    Scene::Find("confirmButton")->Get<Engine::Button>()->Click();
    Run(.2);
    EXPECT_EQ(TopView(), "LaunchUI");
    EXPECT_EQ(LaunchMgr::CurrentProgress(), LaunchProgress::LoginPreparation);
}

TEST_F(OnlineLaunchTest, StopsAVersionThatIsNoLongerServed) {
    Start();
    // Any launch after this gets a refusal from the version check: the player is offered the
    // update, and the progress must not move past that step.
    versionReply = 500;
    StartAgainOnline();
    EXPECT_TRUE(Scene::Find("forceUpdateButton"));
    EXPECT_EQ(LaunchMgr::CurrentProgress(), LaunchProgress::RequestVersionController);
}

TEST_F(OnlineLaunchTest, EntersOnceHoweverManyLaunchesOverlap) {
    Start(77);
    Run(1.5);
    GameConfig::Config.buildType = GamePackageType::Release;
    GameMgr::OnGameClientManualReconnect();
    // The second reconnect comes before the first has had a frame, so two launches wait for web
    // answers at the same time.
    GameMgr::OnGameClientManualReconnect();
    int switches = 0;
    // Added after the first entry at home, so that just the one brought about by the reconnects is
    // counted.
    GameMgr::OnGameStateEnter.Add([&](GameState, GameState) { switches++; });
    Run(3);
    EXPECT_EQ(TopView(), "MainSceneUI");
    EXPECT_EQ(switches, 1);
}

TEST_F(LaunchTest, FindsTheServerInAnAddress) {
    EXPECT_EQ(LaunchMgr::ParseURL("host:8080"), std::pair(std::string("host"), 8080));
    // The last colon separates the port, so earlier ones stay part of the host.
    EXPECT_EQ(LaunchMgr::ParseURL("a:b:99"), std::pair(std::string("a:b"), 99));
    // No port, an empty port, no host, letters and a number too large for an int all give the same
    // empty result, not a half-filled one.
    for (const char* wrong : {"host", "host:", ":80", "host:x", "host:99999999999"})
        EXPECT_EQ(LaunchMgr::ParseURL(wrong), std::pair(std::string(), 0)) << wrong;
}
