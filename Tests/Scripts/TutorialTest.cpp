// The tutorial that players meet, on the real home screen.
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/Bootstraps.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideBubble.h"
#include "Scripts/Support/NewPlayer.h"

#include <array>
#include <gameNetwork.pb.h>
#include <gameNetworkData.pb.h>
#include <map>

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

// Puts a new player on the home screen, where section 9 of the guide is already speaking. Tests
// that need the screen for themselves finish that section or call Skip first, because the guide's
// words cover the screen and its pointer takes the place of the other hands.
class TutorialTest : public NewPlayer {
protected:
    // The cameras' and guide's objects have to stand before Restart begins the tutorial, and the
    // state is switched before the main screen opens. The last frame lets the screen settle, so
    // tests start with widgets in their places.
    TutorialTest() {
        Scene::Create("UICamera")->Add<Camera>();
        Scene::Create("gestures")->Add<GestureBaseMgr>();
        Scene::Instantiate(ResMgr::Load<Template>("GuideCanvas")->Root(), &UIMgr::UIRoot())->SetName("GuideCanvas");
        Restart();
        GameMgr::SwitchGameState(GameState::MergeScene);
        home = UIMgr::ShowUI<MainSceneUICtrl>();
        RunFrame();
    }

    // Also one that isn't there yet for this player.
    static SceneObject* FindWidget(const std::string& path) {
        // Splits at the first slash: "a/b/c" becomes "a" and "b/c". A path without a slash leaves
        // the rest empty and finds nothing, even if a widget of that name exists.
        const size_t end = path.find('/');
        const std::string first = path.substr(0, end), rest = end == path.npos ? "" : path.substr(end + 1);
        // Below "UIRoot" the rest names a template rather than a widget, so a screen that hasn't
        // been opened yet is found too. Have is asked first, so a wrong name gives null here.
        if (first == "UIRoot") return ResMgr::Have(rest) ? &ResMgr::Load<Template>(rest)->Root() : nullptr;
        const SceneObject* owner = UIMgr::UIRoot().FindDescendant(first);
        return owner && !rest.empty() ? owner->Find(rest) : nullptr;
    }
    static SceneObject* Shown(std::string_view name) { return Scene::Find(name); }
    // Presses the button itself, without a place on the screen, while TapOn is given the object to
    // tap. The path must exist: a missing one is a null pointer, not a failed expectation.
    static void Click(std::string_view button) { Scene::FindPath(button)->Get<Button>()->Click(); }

    // Bound before the constructor's body runs, so Instance must be set by then. Tests go on using
    // this reference after Restart, which therefore has to keep the same manager.
    NoviceGuideMgr& guides = *NoviceGuideMgr::Instance;
    MainSceneUICtrl* home;
};

TEST_F(TutorialTest, FindsAllThatItPointsAt) {
    // Goes through the whole table, so a new row is checked without a change here. A correctId of
    // -1, a nextStepId of zero or less and a nextSectionId of 0 mean that there is none, and the
    // id in the message tells which row is wrong.
    for (const auto* step : TableDataMgr::GetAll<TutorialTableData>()) {
        const auto* resumed = guides.GetGuide(step->correctId);
        // A player who comes back resumes at correctId, which has to lie in the step's own
        // section.
        EXPECT_TRUE(step->correctId == -1 || (resumed && resumed->section == step->section)) << step->id;
        EXPECT_TRUE(step->nextStepId <= 0 || guides.GetGuide(step->nextStepId)) << step->id;
        EXPECT_TRUE(step->nextSectionId == 0 || guides.GetSection(step->nextSectionId).section) << step->id;
        EXPECT_TRUE(step->uiAttachTo.empty() || FindWidget(step->uiAttachTo)) << step->uiAttachTo;
        if (step->nextStepUnlockType != NoviceGuideSystem::CompleteType_3) continue;
        // For this type of step the condition is the path of the button that ends it. A widget
        // without a Button would leave the player stuck, so finding the path isn't enough.
        const SceneObject* button = FindWidget(step->nextStepUnlockCondition);
        EXPECT_TRUE(button && button->Get<Button>()) << step->id << " " << step->nextStepUnlockCondition;
    }
    for (const auto* task : TableDataMgr::GetAll<TaskDefinitionTableData>())
        EXPECT_NO_THROW(Bootstraps::Run(GameState::MergeScene, task->counterType, task->counterParams)) << task->id;
}

TEST_F(TutorialTest, ASourceOfGoodsLeadsToItsPlace) {
    guides.Skip();
    // One chest is in store, so the case of BoxTipButton has something to open.
    EquipChestModel::SetChests(1);
    const struct {
        int item, line;
        const char* place;
    } cases[] = {{gameNetworkData::Copper, 1, "taskPanel"},
                 {gameNetworkData::Copper, 2, "trainButton"},
                 {gameNetworkData::Copper, 3, "BoxTipButton"},
                 {gameNetworkData::Meat, 2, "fairShopButton"}};
    for (const auto& [item, line, place] : cases) {
        UIMgr::ShowUI("ChestLvUpUI");  // stands for any screen where it is missing
        CommonHintUICtrl::ShowSources(item);
        // The line is the number at the end of the widget's name: the second source of copper is
        // sourceItems_2 and leads to trainButton.
        Click(Format("sourceItems_{0}", line));
        EXPECT_EQ(UIMgr::CurrentUI(), home) << "back to the home scene";
        ASSERT_TRUE(home->view->taskHand->IsActive()) << place;
        // The hand may stand anywhere within the widget, so a change of layout doesn't break this
        // as long as the hand follows.
        EXPECT_TRUE(Shown(place)->transform.WorldRect().Contains(home->view->taskHand->transform.Position())) << place;
    }
}

TEST_F(TutorialTest, WordsWaitASecondForATap) {
    Run(.9);
    // Comes .9 seconds after the words appeared and is ignored, so the step stays at 80001. At 1.9
    // seconds the whole text is there and a tap on the reply counts.
    Click("GuideTalk/mask/maskButton");
    EXPECT_EQ(guides.GetSection(9).currentIndex, 80001) << "nobody has read it yet";
    Run(1);
    EXPECT_EQ(Shown("describe_show")->Get<Label>()->Text(),
              L10Mgr::GetText(TableDataMgr::GetSingle<TutorialTableData>(80001)->describe));
    const SceneObject& reply = *Scene::FindPath("forwardButton");
    TapOn(reply);
    // No time passes between the two taps, so the second one meets words that have just appeared.
    // It must not carry the section past 80002.
    TapOn(reply);  // before there is another one
    EXPECT_EQ(guides.GetSection(9).currentIndex, 80002);
    const auto countSpeakers = [] { return UIMgr::UIRoot().GetAllInChildren<NoviceGuideBubble>().size(); };
    EXPECT_EQ(countSpeakers(), 1);
    Run(1.1);
    // Ends the last words of section 9. The bubble is counted at once, while it is still leaving,
    // and a second later the mask has gone and section 2 points at its first button.
    Click("GuideTalk/mask/maskButton");
    EXPECT_EQ(countSpeakers(), 1) << "one figure is seen twice";
    Run(1);
    EXPECT_FALSE(Shown("mask"));
    EXPECT_EQ(guides.GetSection(2).currentIndex, 10001);
    EXPECT_TRUE(Scene::FindPath("taskPopBtn/GuidePointBelow"));

    UIMgr::ShowUI("ChestLvUpUI");
    EXPECT_FALSE(Scene::FindPath("taskPopBtn/GuidePointBelow")) << "it points at something below another screen";
    UIMgr::HideUI("ChestLvUpUI");
    EXPECT_TRUE(Scene::FindPath("taskPopBtn/GuidePointBelow"));
}

TEST_F(TutorialTest, WordsWaitForTheirScreen) {
    guides.UnlockTheSection(22);
    // Without a chest this tap leads to another screen than the one the words belong to, so they
    // hold back.
    Click("boxProgressItem/BoxTipButton");
    EXPECT_TRUE(UIMgr::IsOpen("ChestLvUpUI")) << "there is no chest yet";
    EXPECT_FALSE(Shown("GuideTip"));
    UIMgr::HideUI("ChestLvUpUI");

    Restart();
    UIMgr::ShowUI<MainSceneUICtrl>();
    EXPECT_FALSE(Shown("GuideTip"));
    EquipChestModel::SetChests(1);
    // The first time the screen is closed after 1 second, which is too short to have read the
    // words, so they come again. The second time they stay for 5 seconds and count as read, and
    // the third opening brings none.
    for (double seconds : {1, 5}) {
        EquipChestModel::OpenChest();
        EXPECT_TRUE(Scene::FindPath("GuideTip/bubble"));
        Run(seconds);
        UIMgr::HideUI("EquipUI");
    }
    Run(2);
    EquipChestModel::OpenChest();
    EXPECT_FALSE(Scene::FindPath("GuideTip/bubble"));
}

TEST_F(TutorialTest, ASpeakerComesFromBeyondTheEdgeOfAnyScreen) {
    // A screen wider for its height than the usual one, at 3 to 4. An offset made for a narrow
    // screen could leave the speaker partly in sight before he comes in.
    Screen::Set({1218, 1624});
    RunFrame();
    auto* tip = Scene::Instantiate(ResMgr::Load<Template>("GuideTip")->Root(), &UIMgr::UIRoot());
    const SceneObject& speaker = *tip->Find("bubble/npc");
    // Measured in pixels by the speaker's own camera. Zero or less means that he is wholly beyond
    // the left edge.
    const auto rightEdge = [&] { return Camera::For(speaker)->AreaOf(speaker).Max().x; };
    tip->GetInChildren<NoviceGuideBubble>()->Show(210002);
    EXPECT_LE(rightEdge(), 0);
    Run(1);
    EXPECT_GT(rightEdge(), 300);
}

TEST_F(TutorialTest, ARestartKeepsWhatWaitsForATap) {
    guides.UnlockTheSection(14);
    // The section was opened but its button not yet tapped. After the restart the guide must
    // listen to that button again, or the tap below would leave the step where it was.
    Restart();
    UIMgr::ShowUI<MainSceneUICtrl>();
    Click("homeSceneObjects/heroRecruitmentButton");
    EXPECT_EQ(guides.GetSection(14).currentIndex, 130002);
}

TEST_F(TutorialTest, AnalyticsHearOfStepsOnce) {
    std::vector<std::string> heard;
    // Added after the constructor, so the start of section 9 isn't in the list.
    GameAnalysisMgr::Event_Counted.Add([&](const auto& event) { heard.push_back(event.analysisname()); });
    for (int i = 0; i < 2; i++) {
        // The second round brings no event, so opening a section again isn't told twice.
        // FinishTheSection adds none either; the end of section 3 is told because its button was
        // tapped.
        guides.UnlockTheSection(22);
        guides.FinishTheSection(22);
    }
    guides.UnlockTheSection(3);
    Click("homeSceneObjects/fairShopButton");
    EXPECT_EQ(heard, (std::vector<std::string>{"guide_OpenChest_begun", "guide_BuildGuide_begun", "guide_build_opened",
                                               "guide_build_finished"}));
}

TEST_F(TutorialTest, ATapOnTheGamesOwnButtonGoesOn) {
    guides.UnlockTheSection(22);
    EXPECT_EQ(guides.GetSection(22).currentIndex, 210001);
    Click("boxProgressItem/BoxTipButton");
    EXPECT_EQ(guides.GetSection(22).currentIndex, 210002);
    // The step has moved on to 210002, which doesn't wait for this button. If the old listener
    // were still there, this tap would move the section once more.
    Click("boxProgressItem/BoxTipButton");
    EXPECT_EQ(guides.GetSection(22).currentIndex, 210002) << "the button belongs to the step before";

    guides.UnlockTheSection(21);
    // Skip must also take away the wait for the button, so the tap that follows can't wake the
    // guide.
    guides.Skip();
    Click("boxProgressItem/BoxTipButton");
    EXPECT_FALSE(NoviceGuideMgr::ExistUnLockGuide());
}

TEST_F(TutorialTest, OnlyTheMostUrgentHandIsSeen) {
    SceneObject &standing = *home->view->pointSpecialBlockHand, &asked = *home->view->taskHand;
    standing.SetActive(true);
    asked.SetActive(true);
    Run(.1);
    // The hand that gives way stays active and merely stops being drawn. That is how it comes back
    // by itself when the more urgent one goes.
    EXPECT_FALSE(standing.Get<SkeletonView>()->IsEnabled());
    EXPECT_TRUE(asked.Get<SkeletonView>()->IsEnabled());
    asked.SetActive(false);
    Run(.1);
    EXPECT_TRUE(standing.Get<SkeletonView>()->IsEnabled());
    // Section 9 has to end first, so that what hides the hand is the pointer of step 10001 and not
    // the speaking guide.
    guides.FinishTheSection(9);
    guides.UnlockTheGuide(10001);
    Run(.1);
    EXPECT_FALSE(standing.Get<SkeletonView>()->IsEnabled()) << "the guide points at something itself";
}

TEST_F(TutorialTest, NoStandingHandLeadsAwayFromTheSlip) {
    const MainSceneView& view = *home->view;
    const std::array hands{view.pointChestHand, view.pointFightHand, view.pointTalentHand, view.pointSpecialBlockHand};
    for (const auto& hand : hands) hand->SetActive(true);
    // Joins the names of the hands that are drawn after a frame. An empty string means none, and
    // two hands at once would match no entry of the map.
    const auto seen = [&] {
        std::string names;
        RunFrame();
        for (const auto& hand : hands)
            if (hand->Get<SkeletonView>()->IsEnabled()) names += hand->Name();
        return names;
    };
    // Which standing hand agrees with the slip's task. An empty name says that no standing hand
    // leads there, so they must give way to the slip.
    const std::map<std::string, std::string> handFor{{"OpenBox", "pointChestHand"},
                                                     {"PassLevel", "pointFightHand"},
                                                     {"KillSubtypeOfMonster", "pointFightHand"},
                                                     {"UpgradeGene", "pointTalentHand"},
                                                     {"Match", "pointSpecialBlockHand"},
                                                     {"MatchSpecific", "pointSpecialBlockHand"},
                                                     {"MatchContinuous", ""},
                                                     {"Lottery", ""},
                                                     {"UpgradeHero", ""}};
    for (const auto* row : TableDataMgr::GetAll<TaskDefinitionTableData>()) {
        // Leaving the loop here relies on the rows being in order of their ids.
        if (row->id > 100) break;  // the rounds ask for the same
        Task task;
        task.TaskDefinition = TaskModel::GetTaskDefinition(row->id);
        TaskModel::ActiveTask = std::make_shared<Task>(task);
        const auto hand = handFor.find(row->counterType);
        // A new kind of task in the table stops the test until it is decided here which hand goes
        // with it.
        ASSERT_NE(hand, handFor.end()) << "which hand stands for " << row->counterType << "?";
        EXPECT_EQ(seen(), hand->second) << row->id;
        task.TaskState = TaskState::Completed;
        // Holds a separate copy, so the active task keeps its own state. The list is cleared
        // afterwards, or the next row would start with a finished task and show no hand.
        TaskModel::CompletedTaskList = {std::make_shared<Task>(task)};
        EXPECT_EQ(seen(), "") << "the slip asks for a tap on itself";
        TaskModel::CompletedTaskList.clear();
    }
}

TEST_F(TutorialTest, WordsInPassingLeaveTheTapToTheButton) {
    constexpr int tower = 230002;
    guides.FinishTheSection(9);
    guides.UnlockTheGuide(230001);
    const SceneObject& button = *Scene::FindPath("homeSceneObjects/trainButton");
    TapOn(button);
    ASSERT_TRUE(UIMgr::IsOpen("TowerUI"));
    EXPECT_TRUE(Scene::FindPath("TowerUI/GuideTip"));
    Run(.5);
    // Found during the first visit and tapped again in the second, so closing the screen has to
    // leave its objects alive.
    const SceneObject& close = *Scene::FindPath("TowerUI")->FindDescendant("closeBtn");
    // One tap closes the screen although the words are showing. After half a second they don't
    // count as read, and the step stays open for the next visit, where 1.5 seconds are enough.
    TapOn(close);
    EXPECT_FALSE(UIMgr::IsOpen("TowerUI"));
    EXPECT_FALSE(NoviceGuideMgr::IsFinishTheGuide(tower)) << "nobody has read it yet";
    TapOn(button);
    Run(1.5);
    TapOn(close);
    EXPECT_FALSE(UIMgr::IsOpen("TowerUI"));
    EXPECT_TRUE(NoviceGuideMgr::IsFinishTheGuide(tower));
}

TEST_F(TutorialTest, TheWordInTheFirstBattleMakesWayForTheFight) {
    constexpr int word = 220002;
    // Switched on by hand because this test stays in the home state, and the word belongs to the
    // battle's display.
    UIMgr::UIRoot().FindDescendant("battleSceneObjectsCtrl")->SetActive(true);
    guides.FinishTheSection(9);
    guides.UnlockTheGuide(word);
    Run(4);
    ASSERT_FALSE(NoviceGuideMgr::IsFinishTheGuide(word)) << "nobody has read it yet";
    // Nobody taps here: the word ends by itself between 4 and 5.5 seconds after it appeared.
    Run(1.5);
    EXPECT_TRUE(NoviceGuideMgr::IsFinishTheGuide(word));
}

TEST_F(TutorialTest, NoExperienceFliesOverTheGuidesDarkNorOverAScreen) {
    // Asks for experience and counts the icons in the air at once, so a refusal shows as 0.
    const auto flying = [] {
        BattleInMainMgr::Instance->ShowExperience({});
        return PoolMgr_TipFlyUI::Out().size();
    };
    EXPECT_EQ(flying(), 0) << "the guide speaks";
    guides.FinishTheSection(9);
    Run(1);
    EXPECT_EQ(flying(), 1);
    UIMgr::ShowUI("TowerUI");
    // Read without a frame in between, so opening the screen must itself take back the icon that
    // was still flying.
    EXPECT_TRUE(PoolMgr_TipFlyUI::Out().empty());
}

TEST_F(TutorialTest, TheSlipsHandPointsAtWhatCanBeTapped) {
    const MainSceneView& view = *home->view;
    const auto ask = [](const char* counter, std::vector<int> params = {}) {
        Bootstraps::Run(GameState::MergeScene, counter, params);
    };
    ask("OpenBox");
    EXPECT_FALSE(view.taskHand->IsActive()) << "there is no chest yet";
    // With no chest to open, the hand shows how to drag for one instead of pointing at the box. It
    // goes as soon as another screen lies above.
    EXPECT_TRUE(view.taskDragHand->IsActive());
    UIMgr::ShowUI("ChestLvUpUI");
    EXPECT_FALSE(view.taskDragHand->IsActive());
    UIMgr::HideUI("ChestLvUpUI");

    constexpr int leader = 3;
    ask("KillSubtypeOfMonster", {leader});
    EXPECT_TRUE(view.taskHand->IsActive());
    const SceneObject& list = *view.homeSceneObjects->Owner().FindDescendant("levelSelectPanel");
    EXPECT_FALSE(list.IsActive()) << "the first leader lies ahead";
    // From chapter 10 there are leaders the player can fight again, so the list of levels opens
    // and its own hand points. Before that, the hand on the home screen leads to the level ahead.
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 10);
    ask("KillSubtypeOfMonster", {leader});
    EXPECT_TRUE(list.IsActive());
    EXPECT_TRUE(list.Find("hand")->IsActive());
    EXPECT_FALSE(view.taskHand->IsActive()) << "the list lies over it";
}

TEST_F(TutorialTest, TheArrowBelowTheShortcutsScrollsOnAndBack) {
    guides.Skip();
    const SceneObject& column = *Scene::FindPath("homeSceneObjects/activityCtrl");
    const auto* scroll = column.Get<ScrollRect>();
    const auto tapArrow = [&] {
        TapOn(*column.Find("scrollArrow"));
        Run(.5);
        // The value is 1 at the top and 0 at the bottom. Half a second lets the scrolling finish
        // before it is read.
        return scroll->NormalizedPosition().y;
    };
    // A tap that doesn't scroll further stops the test, so the loop can't run forever. Near 0 the
    // end is reached, and the next tap goes back to the top.
    for (float before = 1; before > .01f;) {
        const float now = tapArrow();
        ASSERT_LT(now, before);
        before = now;
    }
    EXPECT_FLOAT_EQ(tapArrow(), 1) << "all was seen";
}

TEST_F(TutorialTest, TheArrowTellsOfFadedShortcutsAndGoesWhenAllFit) {
    guides.Skip();
    const SceneObject& column = *Scene::FindPath("homeSceneObjects/activityCtrl");
    const SceneObject& buttons = *column.Get<ScrollRect>()->Content();
    // Lit counts from 0. At 1780 ten buttons don't fit: a light on the tenth is hidden, so the
    // arrow carries the badge, while one on the eighth is in sight and the arrow goes without.
    // Eight buttons fit at 1716 but not at 1624, where the eighth passes its light on to the
    // arrow.
    const struct {
        float height;
        int count, lit;
        bool hasArrow, hasBadge;
    } cases[] = {{1780, 10, 9, true, true},
                 {1780, 10, 7, true, false},
                 {1780, 8, 7, false, false},
                 {1716, 8, 7, false, false},
                 {1624, 8, 7, true, true}};
    for (const auto& [height, count, lit, hasArrow, hasBadge] : cases) {
        SCOPED_TRACE(testing::Message() << count << " buttons at a height of " << height);
        Screen::Set({750, height});
        for (int i = 0; i < buttons.ChildCount(); i++) {
            // Sets the buttons beyond the count inactive as well, so no case inherits them from
            // the one before.
            buttons.Child(i)->SetActive(i < count);
            buttons.Child(i)->Find("lit")->SetActive(i == lit);
        }
        Run(.1);
        EXPECT_EQ(column.Find("scrollArrow")->IsActive(), hasArrow);
        EXPECT_EQ(column.Find("scrollArrow/scrollBadge")->IsActive(), hasBadge);
    }
}

TEST_F(TutorialTest, WhatABattleHasOpenedIsPointedAtAtHome) {
    // Challenge leads into a real battle, so the battlefield, its camera and the gesture tool have
    // to be there before it is called.
    Scene::Instantiate(ResMgr::Load<Template>("Battlefield")->Root());
    Scene::Create("MapCamera")->Add<Camera>();
    Scene::Create("tool")->Add<ScreenGestureTool>();
    guides.FinishTheSection(9);
    home->view->homeSceneObjects->Challenge(1);
    Run(4);
    ASSERT_EQ(GameMgr::CurrentState(), GameState::AdventureScene);
    // Opened during the battle, while popBtn belongs to the home screen. The pointer has to wait
    // until the player is back and the screen has come to rest, between .5 and 1 second after the
    // tap.
    guides.UnlockTheSection(8);
    UIMgr::ShowUI("PauseUI");
    EXPECT_FALSE(Scene::FindPath("popBtn/GuidePointAbove"));
    Click("buttonGoHome");
    Run(.5);
    EXPECT_FALSE(Scene::FindPath("popBtn/GuidePointAbove")) << "home isn't in its place yet";
    Run(.5);
    EXPECT_TRUE(Scene::FindPath("popBtn/GuidePointAbove"));
    home->view->homeSceneObjects->Challenge(1);
    EXPECT_FALSE(Scene::FindPath("popBtn/GuidePointAbove"));
}

TEST_F(TutorialTest, TheFifthPieceShowsTheWayToBattleOnce) {
    const MainSceneView& view = *home->view;
    EquipChestModel::SetChests(1);
    for (int slot = 1; slot <= 6; slot++) {
        // Checked before this round's piece is put on, so at slot 6 five pieces are worn. The hand
        // at the chest leads up to there, then the one at the fight takes over.
        EXPECT_EQ(view.pointFightHand->IsActive(), slot == 6);
        EXPECT_EQ(view.pointChestHand->IsActive(), slot < 6);
        auto& piece = (*EquipModel::EquipData().mutable_equips())[slot];
        piece.set_level(1);
        piece.set_fieldid(slot);
        piece.set_quality(1);
        EquipModel::Event_WearEquipSucceed.Raise(piece);
    }
    view.pointFightHand->SetActive(false);
    // A chest is in store again, so the missing hands below can't be put down to an empty store.
    // Any worn piece will do for the event; the order of a protobuf map isn't defined.
    EquipChestModel::SetChests(1);
    EquipModel::Event_WearEquipSucceed.Raise(EquipModel::EquipData().equips().begin()->second);
    EXPECT_FALSE(view.pointFightHand->IsActive());
    EXPECT_FALSE(view.pointChestHand->IsActive());
}

TEST_F(TutorialTest, AHintThatWasGivenDoesntComeBackAfterARestart) {
    const MainSceneView& view = *home->view;
    // Marks the hint to fight as given, so that its hand stays away and the one for talents can be
    // looked at alone.
    Game().mutable_guidestatus()->set_fightguide(true);
    // Sets the experience to what level 3 needs, which brings up the hand for talents right away.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(3));
    ASSERT_TRUE(view.pointTalentHand->IsActive());
    view.pointTalentHand->SetActive(false);  // as on the new screen
    Restart();
    UIMgr::ShowUI<MainSceneUICtrl>();
    // Reads the view taken before the restart. The level still stands at 3, so the hint must be
    // remembered as given, or opening the screen would show the hand again.
    EXPECT_FALSE(view.pointTalentHand->IsActive());
    EXPECT_FALSE(view.pointFightHand->IsActive());
}
