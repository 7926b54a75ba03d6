/*
 * Covers the ties between the home scene and chapter battles: what a challenge costs, how home
 * turns into the street and back, and what waits until the player has returned. Some tests build a
 * single part from its blueprint and ask it directly; those that need the passage itself begin
 * with ShowHome, start a battle with Challenge and run the clock to the moment in question. Time
 * matters throughout, since many checks look at a state that lasts only a fraction of a second.
 * The way back is taken either through the battle result screen, which brings offers and advice
 * with it, or by SwitchScene alone.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/MapBackgroundMgr.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/BattleUI/BattleResultUICtrl.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectItem.h"
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/BossChallengeItgemUI.h"
#include "Scripts/Game/UI/MergeSceneUI/ChallengeCountDownItem.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>
#include <set>

using namespace Engine;
using namespace Game;

// What on the home scene has to do with battles; the way into one and back is played in Tests/Play/Chapter.play.
class HomeBattleTest : public NewPlayer {
public:
    template <class T>
    static T* Make(std::string_view blueprint) {
        // A copy of the blueprint, so tests can change it and leave the loaded original alone.
        return Instantiate(*OrbFramework::ResMgr::Load<T>(blueprint));
    }
    // Only the allUI branch of the main screen, made without the UI manager. It is enough for
    // tests that look at home's own parts and start no real battle.
    static SceneObject* MakeHome() {
        return Scene::Instantiate(*OrbFramework::ResMgr::Load<Template>("MainSceneUI")->Root().Find("allUI"));
    }
    // With the battlefield behind it.
    static HomeSceneObjectsUICtrl& ShowHome() {
        // Cameras, gestures and battlefield are set up before the main screen is shown, so that a
        // challenge from it finds all it needs to go through to the battle.
        OrbFramework::UIMgr::Initialize(Scene::Create("UICamera")->Add<Camera>());
        Scene::Create("MapCamera")->Add<Camera>();
        SceneObject* gestures = Scene::Create("gestures");
        gestures->Add<GestureBaseMgr>();
        gestures->Add<ScreenGestureTool>();
        Scene::Instantiate(*OrbFramework::ResMgr::Load<SceneObject>("Battlefield"));
        GameMgr::SwitchGameState(GameState::MergeScene);
        return *OrbFramework::UIMgr::ShowUI<MainSceneUICtrl>()->view->homeSceneObjects;
    }
    static int64_t Stamina() { return PlayerModel::GetPlayerAttribute(gameNetworkData::FatigueValue); }
};

TEST_F(HomeBattleTest, AChapterIsPaidOnceAndOnlyWhenItCanBeFought) {
    const SceneObject& screen = *MakeHome();
    auto* home = screen.GetInChildren<HomeSceneObjectsUICtrl>();
    // A chapter costs 6, so 5 is one too few: nothing is taken and the banner stays hidden.
    PlayerModel::SetPlayerAttribute(gameNetworkData::FatigueValue, 5);
    Button& fight = *screen.FindDescendant("adventureButton")->Get<Button>();
    const SceneObject& banner = *screen.FindDescendant("vsSkeletal");
    fight.Click();
    EXPECT_EQ(Stamina(), 5);
    EXPECT_FALSE(banner.IsActiveSelf());
    PlayerModel::SetPlayerAttribute(gameNetworkData::FatigueValue, 12);
    // Enough for two chapters, so a refusal here can't be for want of stamina.
    home->Challenge(1000);  // beyond the last chapter
    EXPECT_EQ(Stamina(), 12);
    fight.Click();
    // The second click comes while the first challenge is under way. Paid twice, 12 would leave 0
    // instead of 6.
    fight.Click();
    EXPECT_EQ(Stamina(), 6);
    EXPECT_TRUE(banner.IsActiveSelf());
}

TEST_F(HomeBattleTest, ChestsDontOpenOverABattle) {
    HomeSceneObjectsUICtrl& home = ShowHome();
    // Chests are there to be opened, and the end of a move is what would open them; with a battle
    // begun it has to wait until the player is home.
    EquipChestModel::SetChests(12);
    home.Challenge(1);
    EquipChestModel::EndMove();  // of a move that was still running
    Run(3);
    EXPECT_EQ(GameMgr::CurrentState(), GameState::AdventureScene);
    EXPECT_FALSE(OrbFramework::UIMgr::IsOpen("EquipUI"));

    // Leaving through the result screen is the player's way home, and the chests that were held
    // back open only after the offer is closed.
    OrbFramework::UIMgr::ShowUI<BattleResultUICtrl>({GameModel::Chapter, false});
    OrbFramework::UIMgr::GetUI<BattleResultUICtrl>()->Owner().FindDescendant("closeBtn")->Get<Button>()->Click();
    Run(1);
    OrbFramework::UIMgr::HideUI("FirstGiftUI");  // which greets who comes from the first battle
    Run(.1);
    EXPECT_TRUE(OrbFramework::UIMgr::IsOpen("EquipUI"));
}

TEST_F(HomeBattleTest, WhatHelpsAfterADefeatLeadsThereBeforeAnyOffer) {
    using OrbFramework::UIMgr;
    ShowHome();
    // Reaching level 20 brings up its own screen, which is closed first so that it isn't the
    // current one in the checks below.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(20));
    Run(.1);
    UIMgr::HideUI("UpGradeLevelUI");
    struct {
        const char *advice, *screen;
    } ways[] = {{"feedHeroes", "HeroChooseUI"}, {"learnTalents", "TalentUI"}, {"recruitHeroes", "HeroRecruitmentUI"}};
    for (const auto& [advice, screen] : ways) {
        // Each round stands for a new defeat: back in the battle's state, with a fresh result
        // screen.
        GameMgr::SwitchGameState(GameState::AdventureScene);
        UIMgr::ShowUI<BattleResultUICtrl>({GameModel::Chapter, false})
            ->Owner()
            .FindDescendant(advice)
            ->Get<Button>()
            ->Click();
        EXPECT_EQ(UIMgr::CurrentUI()->Name(), screen);
        // The offer has three seconds to push in front and must not. It comes only after the
        // advised screen has been closed.
        Run(3);
        EXPECT_EQ(UIMgr::CurrentUI()->Name(), screen);
        UIMgr::HideUI(screen);
        Run(1);
        EXPECT_EQ(UIMgr::CurrentUI()->Name(), "FirstGiftUI");
        // Closed for the next round, which would otherwise find the offer of this one.
        UIMgr::HideUI("FirstGiftUI");
    }
}

TEST_F(HomeBattleTest, WhoWantsToOpenChestsIsShownThemAfterTheOffer) {
    using OrbFramework::UIMgr;
    ShowHome();
    EquipChestModel::SetChests(1);
    const SceneObject& hand = *MainSceneUICtrl::Instance->view->taskHand;
    GameMgr::SwitchGameState(GameState::AdventureScene);
    UIMgr::ShowUI<BattleResultUICtrl>({GameModel::Chapter, false});
    // This button leads home as closeBtn does, but also leaves the wish to be shown the chests.
    UIMgr::CurrentUI()->Owner().FindDescendant("openChests")->Get<Button>()->Click();
    Run(1);
    EXPECT_TRUE(UIMgr::IsOpen("FirstGiftUI"));
    // The hand waits behind the offer, as it would point at something the player can't reach.
    EXPECT_FALSE(hand.IsActive());
    UIMgr::HideUI("FirstGiftUI");
    Run(.1);
    EXPECT_TRUE(hand.IsActive());
    Run(3);
    // Another screen that opens and closes would be a fresh occasion for the hand, so this shows
    // that the wish is used up.
    UIMgr::ShowUI("HeroChooseUI");
    UIMgr::HideUI("HeroChooseUI");
    Run(.1);
    EXPECT_FALSE(hand.IsActive()) << "once is enough";
}

TEST_F(HomeBattleTest, AnOfferWaitsUntilTheSpoilsHaveLanded) {
    using OrbFramework::UIMgr;
    ShowHome();
    GameMgr::SwitchGameState(GameState::AdventureScene);
    UIMgr::ShowUI<BattleResultUICtrl>({GameModel::Chapter, false});
    // Has to come before the result is closed, since these are the spoils that fly on the way
    // home.
    Celebrations::BringHome({{gameNetworkData::Copper, 5}});
    UIMgr::CurrentUI()->Owner().FindDescendant("closeBtn")->Get<Button>()->Click();
    size_t mostFlying = 0;
    // Watches in steps of a tenth, for five seconds at most, and stops as soon as the offer opens.
    // The highest count is kept because the tips land one by one or together between two looks.
    for (int i = 0; i < 50 && !UIMgr::IsOpen("FirstGiftUI"); i++) {
        mostFlying = std::max(mostFlying, PoolMgr_TipFlyUI::Out().size());
        Run(.1);
    }
    // One tip for each of the five coppers.
    EXPECT_EQ(mostFlying, 5);
    EXPECT_TRUE(UIMgr::IsOpen("FirstGiftUI"));
    // Looked at in the moment the offer has opened: not one tip may be in the air.
    EXPECT_TRUE(PoolMgr_TipFlyUI::Out().empty());
}

TEST_F(HomeBattleTest, TheWallsLifeIsToldInWholePoints) {
    HomeSceneObjectsUICtrl& home = ShowHome();
    home.Challenge(1);
    // The castle exists only once the battle has begun.
    Run(3);
    // Parts of a point round up and nothing goes below zero. The .2 is the telling case: rounded
    // to the nearest it would be 0 for a wall that still stands.
    for (const auto& [hp, told] : {std::pair{6666.531f, "6667/41000"}, {.2f, "1/41000"}, {-3.f, "0/41000"}}) {
        GameModelMgr::Chapter().Units->TheCastle->Event_OnHealthChange.Raise(hp, 41000);
        EXPECT_EQ(Scene::FindPath("wallHpText")->Get<Label>()->Text(), told);
    }
}

// On any screen, and for any chapter: the town of the street lies behind home's, and home's wall lands on that of the
// street.
TEST_F(HomeBattleTest, TheStreetOpensBetweenHomesTownAndItsWall) {
    // Home is drawn by one camera and the street by another, so the two are compared in screen
    // points, where they must meet to within one.
    SceneObject& home = ShowHome().Owner();
    const SceneObject &town = *home.FindDescendant("bgImage"), &wall = *home.FindDescendant("townWall");
    const MapBackgroundMgr& street = *MapBackgroundMgr::Instance;
    Camera &screens = ScreenGestureTool::Instance->UICamera(), &map = ScreenGestureTool::Instance->MapCamera();
    // The challenge below is for chapter 7, an earlier one than the player's own, so the town
    // can't simply be the one home had.
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 9);
    for (Vector2 screen : {Vector2{750, 1624}, {1218, 1624}, {750, 1334}, {720, 1680}}) {
        Screen::Set(screen);
        RunFrame();
        // Where the wall rests before anything moves, taken anew for each screen size and compared
        // after the return.
        const Rect rest = screens.AreaOf(wall);
        // Exactly the price of one challenge, refilled because every round spends it.
        PlayerModel::SetPlayerAttribute(gameNetworkData::FatigueValue, 6);
        home.Get<HomeSceneObjectsUICtrl>()->Challenge(7);
        // The moments are chosen along the passage: at .95 seconds the towns must coincide, half a
        // second later the wall has landed, and after 1.75 in all the battle's state is reached.
        Run(.95);
        const Rect seen = screens.AreaOf(town), behind = street.Town();
        EXPECT_LT((map.WorldToScreen(behind.Min()) - seen.Min()).Length(), 1);
        EXPECT_LT((map.WorldToScreen(behind.Max()) - seen.Max()).Length(), 1);
        Run(.5);
        // Only the height counts here, so the x of 0 is arbitrary.
        EXPECT_NEAR(map.WorldToScreen({0, street.WallTop()}).y, screens.AreaOf(wall).Max().y, 1);
        Run(.3);
        ASSERT_EQ(GameMgr::CurrentState(), GameState::AdventureScene);
        SceneMgr::SwitchScene(GameState::AdventureScene, GameState::MergeScene);
        Run(1);
        // The passage moves and fades home's wall; both have to be undone, or each further battle
        // would start from a wrong place.
        EXPECT_NEAR(screens.AreaOf(wall).y, rest.y, .01);
        EXPECT_EQ(wall.Get<CanvasGroup>()->Alpha(), 1);
    }
}

// Two towns that fade into each other would have two moons.
TEST_F(HomeBattleTest, HomeAndStreetAreOfOneTown) {
    using OrbFramework::ResMgr;
    // The picture at home, the one behind the street and the street itself have to change
    // together, both on the way out and on the way back.
    HomeSceneObjectsUICtrl& home = ShowHome();
    // Sprites are compared as loaded objects, which counts on the same name giving the same one
    // each time.
    const auto expectTown = [&home](const char* town, const char* street) {
        EXPECT_EQ(home.Owner().FindDescendant("bgImage")->Get<Image>()->GetSprite(), ResMgr::Load<Sprite>(town));
        EXPECT_EQ(Scene::Find("backgroundSprite")->Get<SpriteRenderer>()->GetSprite(), ResMgr::Load<Sprite>(town));
        EXPECT_EQ(Scene::Find("chapterField")->Get<SpriteRenderer>()->GetSprite(), ResMgr::Load<Sprite>(street));
    };
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 5);
    // Brings home to chapter 5 first, so that the town of chapter 2 below is a real change.
    home.InitHomeObjects();
    home.Challenge(2);  // from the list
    // Early in the passage, while both towns can be seen.
    Run(.7);
    expectTown("ChapterMap_2", "ChapterField_2");
    Run(1.3);
    // Set during the battle, as a victory would do it; home must then come back in the town of
    // chapter 6 and not in the one it left.
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 6);  // another district begins there
    SceneMgr::SwitchScene(GameState::AdventureScene, GameState::MergeScene);
    // No time has passed since the switch, so the new town has to be there from the first moment.
    expectTown("ChapterMap_6", "ChapterField_6");
}

TEST_F(HomeBattleTest, HandsPointAtWhatHasComeBack) {
    HomeSceneObjectsUICtrl& home = ShowHome();
    const SceneObject& hands = *home.Owner().Parent()->Find("hands");
    // Spirits come within 3.2 seconds in MonstersComeToEveryHeroAndFall, so after 2.9 the next
    // ones are still due and could appear in the middle of the passage.
    Run(2.9);  // the next spirits are about to come
    home.Challenge(1);
    Run(2);
    ASSERT_EQ(GameMgr::CurrentState(), GameState::AdventureScene);
    SceneMgr::SwitchScene(GameState::AdventureScene, GameState::MergeScene);
    // The passage home isn't over after .7 seconds and is after 1.1; hands and spirits have to
    // wait for its end.
    Run(.7);
    EXPECT_FALSE(hands.IsActive()) << "a hero is still on his way";
    EXPECT_TRUE(PoolMgr_MonsterInMain::Out().empty()) << "they would cross the street with the wall";
    Run(.4);
    EXPECT_TRUE(hands.IsActive());
    EXPECT_FALSE(PoolMgr_MonsterInMain::Out().empty());
}

TEST_F(HomeBattleTest, TheBattlesButtonsDontHurryHome) {
    HomeSceneObjectsUICtrl& home = ShowHome();
    home.Challenge(1);
    Run(2);
    // The battle's button is kept by reference because it can still be clicked for a moment after
    // the battle has been left.
    Button& faster = *Scene::FindPath("speedUpButton")->Get<Button>();
    faster.Click();
    EXPECT_EQ(Time::Scale(), 4);
    SceneMgr::SwitchScene(GameState::AdventureScene, GameState::MergeScene);
    faster.Click();  // it is still on its way out
    // Were the late click heard, home would run at a battle's speed.
    EXPECT_EQ(Time::Scale(), 1);
}

// Its badge is as high as it is, and what lies along the screen's edge higher.
TEST_F(HomeBattleTest, ABossIsKnownAsSoonAsItIsSeen) {
    auto* camera = Scene::Create("camera")->Add<Camera>();
    // The view reaches 15 units up from its middle, so y 15 is the upper edge of the screen.
    camera->SetOrthographicSize(15);
    auto* boss = Make<MapMonster>("MapMonster_6201");
    const Transform &badge = boss->Owner().Find("title")->transform, &bar = boss->hpBar->GetTransform();
    // Their places as the blueprint has them, against which the shift is measured.
    const Vector3 badgePlace = badge.LocalPosition(), barPlace = bar.LocalPosition();
    // From near the edge down to the middle: the badge is pushed below the edge while it would
    // stick out, yet not lower than the boss's own position.
    for (float height : {13.f, 12.f, 0.f}) {
        boss->GetTransform().SetPosition({0, height});
        RunFrame();
        EXPECT_LT(badge.Position().y, 15);
        EXPECT_GE(badge.Position().y, height);
        // The health bar is shifted by as much as the badge, so the gap between them stays as it
        // was drawn.
        EXPECT_NEAR(badge.Position().y - bar.Position().y, badgePlace.y - barPlace.y, .01);
    }
    // At the middle there is room enough, and the badge is back at its own place.
    EXPECT_EQ(badge.LocalPosition().y, badgePlace.y);
}

TEST_F(HomeBattleTest, TheBattlefieldKnowsWhereItsWallIsDrawn) {
    SceneObject* battlefield = Scene::Instantiate(*OrbFramework::ResMgr::Load<SceneObject>("Battlefield"));
    const auto* field = battlefield->FindDescendant("chapterField")->Get<SpriteRenderer>();
    // The sprite's position is its middle, so half its height leads to the lower edge.
    const float bottom = field->GetTransform().LocalPosition().y - field->Size().y / 2;
    const float wallTop = battlefield->FindDescendant("wallTop")->transform.LocalPosition().y;
    // The marked top of the wall as a row of pixels from the bottom of the picture. With the
    // marker at 3, the edge at -5 and 100 pixels to a unit it is row 800; rounding keeps 799.99
    // from becoming 799.
    const auto height = static_cast<int>(std::lround((wallTop - bottom) * field->GetSprite()->PixelsPerUnit()));
    const Picture& street = field->GetSprite()->Natural();
    const Picture& wall = OrbFramework::ResMgr::Load<Sprite>("wall")->Natural();
    // The column of pixels to compare, the same in both pictures.
    constexpr int merlon = 30;
    // Goes down pixel by pixel from the top of both walls. A marker that is off by a single row
    // would set different pixels side by side.
    for (int below = 1; below < 28; below++)
        EXPECT_EQ(street.At(merlon, height - below), wall.At(merlon, wall.Height() - below)) << below;
}

TEST_F(HomeBattleTest, MonstersComeToEveryHeroAndFall) {
    OrbFramework::UIMgr::Initialize(Scene::Create("UICamera")->Add<Camera>());
    auto* panel = MakeHome()->GetInChildren<HeroStandPanel>();
    panel->UpdateStandHero();
    Run(3.2);
    // One for each of the three heroes a new player has on the wall.
    ASSERT_EQ(PoolMgr_MonsterInMain::Out().size(), 3);
    Run(8);
    // One fallen spirit is enough, as the fights needn't all end at the same time.
    EXPECT_TRUE(std::ranges::any_of(PoolMgr_MonsterInMain::Out(), &MonsterInMain::IsDead));

    // Stopped first, then cleared; the four seconds are longer than the first ones took to come,
    // so new ones would show.
    BattleInMainMgr::StopUpdate = true;
    PoolMgr_MonsterInMain::RecycleAll();
    Run(4);
    EXPECT_TRUE(PoolMgr_MonsterInMain::Out().empty());
}

TEST_F(HomeBattleTest, WhoHasWonAllKeepsTheLastChaptersStreetAndSpirits) {
    // One past the last chapter, 30, is how the records say that all are won. There is no town of
    // its own for it.
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 31);
    SceneObject* home = MakeHome();
    home->GetInChildren<MoveingPartBg>()->ChangeBgImage();
    EXPECT_EQ(home->FindDescendant("bgImage")->Get<Image>()->GetSprite(),
              OrbFramework::ResMgr::Load<Sprite>("ChapterMap_30"));
    auto* monster = Make<MonsterInMain>("MonsterInMain");
    monster->InitMonster({});
    // Without data the spirit would have no figure to show; it needs a chapter that exists, as the
    // street does.
    EXPECT_TRUE(monster->Owner().GetInChildren<SkeletonView>()->GetData());
}

TEST_F(HomeBattleTest, WhoHasWonAllFightsThemAgain) {
    OrbFramework::UIMgr::Initialize(Scene::Create("UICamera")->Add<Camera>());
    Scene::Create("gestures")->Add<GestureBaseMgr>();
    GameMgr::SwitchGameState(GameState::MergeScene);
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 31);
    auto& home = *OrbFramework::UIMgr::ShowUI<MainSceneUICtrl>()->view->homeSceneObjects;
    // The button tells of the finished watch in place of a chapter.
    EXPECT_EQ(home.Owner().FindDescendant("levelSelectButtonText")->Get<Label>()->Text(), "守夜成功");
    const SceneObject& list = *home.Owner().FindDescendant("levelSelectPanel");
    // With no next chapter to fight, the main button opens the list of levels and starts nothing
    // by itself.
    home.adventureButton->Click();
    ASSERT_TRUE(list.IsActive());
    // The first item is the newest level, chapter 30.
    const SceneObject& first = list.GetInChildren<LevelSelectItem>()->Owner();
    EXPECT_EQ(first.Find("levelText")->Get<Label>()->Text(), "第 30 关");
    first.Find("challengeButton")->Get<Button>()->Click();
    EXPECT_EQ(ChapterModel::ChallengeChapterId, 30);
    EXPECT_FALSE(list.IsActive());
    // Winning the last chapter once more must not push the count on to 32.
    ChapterModel::ModifyChapterId();
    EXPECT_EQ(ChapterModel::CurrentChapterId(), 31);
}

TEST_F(HomeBattleTest, TheListOffersTheLastSixLevels) {
    // Set before the panel is made: no call tells it the chapter, so it reads it by itself.
    PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, 9);
    SceneObject* screen = Scene::Create("screen");
    screen->transform.SetSize({750, 1624});
    auto* panel = Instantiate(*OrbFramework::ResMgr::Load<LevelSelectPanel>("LevelSelectPanel"), screen);
    int chosen = 0;
    panel->OnLevelSelect.Add([&](int level) { chosen = level; });
    // Gathers what each item reports when clicked. As a set it ignores the order, and an item that
    // repeats a level would leave it short of six.
    std::set<int> offered;
    for (auto* item : panel->Owner().GetAllInChildren<LevelSelectItem>()) {
        item->Owner().FindDescendant("challengeButton")->Get<Button>()->Event_Clicked.Raise();
        offered.insert(chosen);
    }
    EXPECT_EQ(offered, (std::set{4, 5, 6, 7, 8, 9}));
}

TEST_F(HomeBattleTest, ABossIsAnnouncedUntilItIsChallenged) {
    auto* boss = Make<BossChallengeItgemUI>("BossChallengeItgemUI");
    // Hidden first, so that being active afterwards is the work of InitBossChallengeItem.
    boss->Owner().SetActive(false);
    boss->InitBossChallengeItem(3101);
    auto* figure = boss->Owner().GetInChildren<SkeletonView>();
    EXPECT_TRUE(boss->IsActive());
    // An idle animation that lasts some time shows that the boss's figure has really been loaded.
    EXPECT_GT(figure->Duration("idle"), 0);
    int challenges = 0;
    boss->Event_GoToChallengeBoss.Add([&] { challenges++; });
    boss->Owner().FindDescendant("btnChallenge")->Get<Button>()->Event_Clicked.Raise();
    EXPECT_EQ(challenges, 1);
}

TEST_F(HomeBattleTest, TheCountDownEndsAfterItsLastDigit) {
    auto* countDown = Make<ChallengeCountDownItem>("ChallengeCountDownItem");
    auto* image = countDown->Owner().FindDescendant("imgCount")->Get<Image>();
    countDown->InitCountDown();
    countDown->StartCountDownAnim(2);
    // Kept to compare with, since the sprite itself doesn't tell its digit.
    auto two = image->GetSprite();
    // Each digit stays for a second: after 1.2 the 2 has given way to the last digit, and after
    // 2.2 that one has had its time too and the item hides itself.
    Run(1.2);
    EXPECT_NE(image->GetSprite(), two);
    EXPECT_TRUE(countDown->IsActive());
    Run(1);
    EXPECT_FALSE(countDown->IsActive());
}
