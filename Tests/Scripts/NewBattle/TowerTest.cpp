/*
 * Plays tower floors from their start to the result or the way home, both in battle and on the
 * screens around it. The constructor sets up a tower of two floors with known rewards, so that the
 * tests can tell exactly what a win pays and when no floor is left. A test starts a floor, decides
 * it by fighting or by taking units off the field, and then compares the screens with the player's
 * saved progress.
 */
#include "Engine/Run/Time.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/NewBattle/BabelTowerModel.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/NoviceGuide/Bootstraps.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/TowerUI/TowerItem.h"
#include "Scripts/Support/BattleScreens.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using namespace gameNetworkData;

class TowerTest : public BattleScreens {
protected:
    TowerTest() {
        BeginWith("TowerTableData", R"([
            {"id": 1, "enemyLineup": [5002, 5003], "enemyLineupLevel": [1, 1], "reward": [{"id": 101, "count": 250}]},
            {"id": 2, "enemyLineup": [5004], "enemyLineupLevel": [1], "reward": [{"id": 101, "count": 300}]}])");
    }
    static CombatUnitMgr& Units() { return *GameModelMgr::Tower().CombatUnitMgr; }
    static bool IsDecided() { return OrbFramework::UIMgr::IsOpen("BattleResultUI"); }
    void FightOn() {
        // The result is looked for once a second, for 90 s at most. The ASSERT below ends only
        // this helper, not the test that called it.
        for (int second = 0; second < 90 && !IsDecided(); second++) Run(1, BattleStage::frame);
        ASSERT_TRUE(IsDecided());
    }
};

TEST_F(TowerTest, EachFloorIsWonAtItsGateUntilNoneIsLeft) {
    BeginWith("BuffTableData",
              R"([{"id": 1, "scriptId": "HealByAttribute", "effectParam": "[102,0.1]", "durationTime": 900,
                                    "triggerConditions": [7], "triggerConditionParams": "[1,1]"}])");
    // Level 20 against guards of level 1 leaves the outcome in no doubt.
    for (const auto& [id, hero] : HeroModel::HeroTeamDatas) HeroModel::UpdateHeroLevel(*hero, 20);
    Start(GameModel::Tower, TowerModel::CurrentTower);
    for (int floor = 1; floor <= 2; floor++) {
        EXPECT_EQ(GameModelMgr::Tower().CurLevel, floor);
        // A buff must not outlive its host on the floor.
        for (HeroCombat* hero : Units().Heroes())
            GameModelMgr::Tower().BuffMgr->CastBuffToTarget(1, hero->OnlyId, *hero, hero->Attribute, 0);
        // Read before the fight, so that the difference is the reward of this floor alone: 250,
        // then 300.
        int64_t copper = Amount(Copper);
        FightOn();
        EXPECT_EQ(Amount(Copper) - copper, floor == 1 ? 250 : 300);
        EXPECT_EQ(Game().towercount(), floor + 1);
        // Floor 2 is the last of the table, so its result offers no way on.
        EXPECT_EQ(Shown("btnNext") != nullptr, floor == 1);
        if (floor == 2) break;
        Click("btnNext");
        EXPECT_EQ(GameModelMgr::Tower().CurLevel, 1);  // until clouds cover it
        // By the end of this second the next floor must have started, as the top of the loop
        // expects CurLevel to be 2.
        Run(1);
    }
}

TEST_F(TowerTest, AFloorIsLostWithTheLastHero) {
    Start(GameModel::Tower, 1);
    Run(1, BattleStage::frame);
    int64_t copper = Amount(Copper);
    for (HeroCombat* hero : Units().Heroes()) {
        // No frame runs between the two checks: the shadow must vanish with the kill itself, not
        // with the end of the dying.
        EXPECT_TRUE(hero->Owner().Find("shadow")->IsActive());
        Units().Kill(*hero, nullptr);
        EXPECT_FALSE(hero->Owner().Find("shadow")->IsActive());
    }
    // One frame after the last death is enough for the decision.
    RunFrame(BattleStage::frame);
    EXPECT_TRUE(IsDecided());
    EXPECT_TRUE(Shown("failObj"));
    EXPECT_FALSE(Shown("btnNext"));
    EXPECT_EQ(Amount(Copper), copper);
    // The count names the floor to be fought next, so after a loss it stays at 1.
    EXPECT_EQ(Game().towercount(), 1);
}

// The last hero falls behind the last guard: of a burn, or of what still flew.
TEST_F(TowerTest, AFloorWhereNobodyIsLeftIsWonByWhoWentThroughItsGate) {
    for (bool isOneThrough : {false, true}) {
        Start(GameModel::Tower, 1);
        for (MapMonster* guard : Units().GetAllMonsters()) Units().RecycleUnit(*guard);
        // Recycling takes a hero off the field without a death, which here stands for having
        // passed the gate. The field ends up empty in both rounds; only this hero makes the
        // difference between a win and a loss.
        if (isOneThrough) Units().RecycleUnit(*Units().Heroes().front());
        for (HeroCombat* hero : Units().Heroes())
            if (Units().IsUnitOptional(hero->OnlyId)) Units().Kill(*hero, nullptr);
        Run(3, BattleStage::frame);
        ASSERT_TRUE(IsDecided());
        EXPECT_EQ(Shown("failObj") == nullptr, isOneThrough);
        GameModelMgr::EndGame(GameModel::Tower);
    }
}

TEST_F(TowerTest, WhoIsTooSlowGoesHomeWithoutAResult) {
    Start(GameModel::Tower, 1);
    // Too far away to arrive in time, and with the guards gone nobody can kill it, so only the
    // clock can end this battle.
    Units().Heroes().front()->UpdatePos({0, -1000});  // nobody wins without it
    for (MapMonster* guard : Units().GetAllMonsters()) Units().RecycleUnit(*guard);
    Engine::Scene::Create("gestures")->Add<GestureBaseMgr>();
    OrbFramework::UIMgr::ShowUI("TowerSceneUI");
    // The limit lies between 80 s, when the battle still runs, and 91 s, when the player is
    // already home.
    Run(80);
    EXPECT_TRUE(BattleStage::IsRunning());
    Run(11);
    EXPECT_FALSE(BattleStage::IsRunning());
    EXPECT_FALSE(IsDecided());
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    EXPECT_EQ(TowerModel::CurrentTower, 1);
}

TEST_F(TowerTest, WhoGoesHomeIsNotAskedAgainBehindTheClouds) {
    Start(GameModel::Tower, 1);
    Engine::Scene::Create("gestures")->Add<GestureBaseMgr>();
    OrbFramework::UIMgr::ShowUI("TowerSceneUI");
    // The first call asks for confirmation. After the answer the way home takes a while, and a
    // second call .2 s into it must not bring the question back.
    GameMgr::GoBack();
    Run(1);
    Click("confirmButton");
    Run(.2);
    GameMgr::GoBack();
    EXPECT_FALSE(Shown("confirmButton"));
    Run(4);
    EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
    // Whatever the question did to the flow of time must be undone on arrival.
    EXPECT_EQ(Engine::Time::Scale(), 1);
}

TEST_F(TowerTest, EachFloorHasItsWholeTime) {
    Start(GameModel::Tower, 1);
    Engine::Scene::Create("gestures")->Add<GestureBaseMgr>();
    OrbFramework::UIMgr::ShowUI("TowerSceneUI");
    auto timeLeft = [this] {
        // The label is written during a frame, so one has to pass before it is read.
        RunFrame();
        return Shown("remainTimeText")->Get<Engine::Label>()->Text();
    };
    const std::string whole = timeLeft();
    Run(5);
    EXPECT_NE(timeLeft(), whole);
    // The screen stays open from one floor to the next, so it has to notice the new battle by
    // itself and start again from the whole time.
    GameModelMgr::EndGame(GameModel::Tower);
    GameModelMgr::StartGame(GameModel::Tower, 2);
    EXPECT_EQ(timeLeft(), whole);
}

TEST_F(TowerTest, TheListShowsWhichFloorsAreDone) {
    // One floor is done and the second is next, which leaves none of the two locked.
    TowerModel::ModifyTowerCount();
    OrbFramework::UIMgr::ShowUI("TowerUI");
    RunFrame();
    EXPECT_TRUE(Shown("maskFinishedGo"));
    EXPECT_FALSE(Shown("maskLockedGo"));
    EXPECT_FALSE(Shown("allCleared"));
    // The list is already open and is not shown again: it has to follow the change at once,
    // without even a frame in between.
    TowerModel::ModifyTowerCount();
    EXPECT_FALSE(TowerModel::HasCurrentFloor());
    EXPECT_TRUE(Shown("allCleared"));
    Click("challengeBtn");  // above the last floor there is nobody to fight
    EXPECT_FALSE(BattleStage::IsRunning());
    EXPECT_TRUE(OrbFramework::UIMgr::IsOpen("TowerUI"));
}

TEST_F(TowerTest, TheListOpensAtTheFloorThatIsNext) {
    std::string floors;
    for (int id = 1; id <= 20; id++)
        floors += OrbFramework::Format(R"({0}{"id": {1}, "enemyLineup": [5002], "enemyLineupLevel": [1]})",
                                       id == 1 ? "" : ",", id);
    BeginWith("TowerTableData", "[" + floors + "]");
    while (TowerModel::CurrentTower < 12) TowerModel::ModifyTowerCount();
    OrbFramework::UIMgr::ShowUI("TowerUI");
    // Gives the list time to scroll to its place before positions are compared.
    Run(2);
    const auto view = Shown("babelUIAPScrollView/viewport")->transform.WorldRect();
    int openFloors = 0;
    for (const TowerItem* floor : Shown("TowerUI")->GetAllInChildren<TowerItem>()) {
        // Floors under a mask are either done or still locked; the only one without it is the
        // next, here floor 12.
        if (floor->Owner().FindDescendant("maskGo")->IsActive()) continue;
        openFloors++;
        EXPECT_TRUE(view.Contains(floor->Owner().transform.WorldRect().Center()));
    }
    // Without this count the test would also pass if the loop had skipped each floor.
    EXPECT_EQ(openFloors, 1);
}

TEST_F(TowerTest, TheTutorialsAdventureStandsOutOnce) {
    using Type = BabelTowerModel::AdventureType;
    auto& card = BabelTowerModel::adventureSelectItemInfos[0];
    card.enterMaxCount = 3;
    card.adventureType = Type::Tower;
    // The highlighted opening comes first, so that a highlight left over from it would show up in
    // the ordinary one.
    for (bool isPointedAt : {true, false}) {
        if (isPointedAt)
            Bootstraps::OpenAdventureSelectUI(Type::Tower);
        else
            OrbFramework::UIMgr::ShowUI("AdventureSelectUI");
        RunFrame();
        EXPECT_EQ(Shown("highLightVfx") != nullptr, isPointedAt);
        EXPECT_FALSE(Shown("goToTargetBtn"));
        EXPECT_FALSE(Shown("challengerNumTxt"));
        Click("closeBtn");
    }
}
