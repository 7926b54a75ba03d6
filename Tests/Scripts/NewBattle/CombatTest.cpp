/*
 * Checks the rules of combat on single units: damage, death, reuse of objects, waves, stuns,
 * steps, casts and how units are shown. A test usually starts a battle, adds monsters with chosen
 * attributes, acts on them directly and runs a few frames. Attribute 2 is life, 4 the speed of
 * walking and 12 the defence; a monster added without a place stands at x 0 and y 20. Several
 * tests hold the place where a unit is apart from the place where its skeleton is drawn.
 */
#include "Scripts/Support/Combat.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Renderer.h"
#include "Scripts/Game/NewBattle/System/Unit/Toolbox/CombatUnitExpand.h"

using namespace Game;

class CombatTest : public Combat {};

TEST_F(CombatTest, DamageGrowsWithCriticalHitsAndShrinksWithDefence) {
    Start();
    AttributeCollection assailant;
    // A rate of 1 makes the critical hit certain, so no case depends on chance.
    assailant.ResetAttrValue(EAttrType::CritAttackRate, 1);
    assailant.ResetAttrValue(EAttrType::CritAttackDamageRatio, 2);
    struct Case {
        float damage, defence;
        bool isNormalAttack, canCritical;
        float lost;
    };
    // Damage minus defence, but at least 1: 10.7 - 3 = 7.7, while .3 - 0 and 10 - 10 both cost 1.
    // A critical hit doubles before the defence: 40 * 2 - 10 = 70. The last case is no normal
    // attack, so the assailant's rate does not count and 40 - 10 = 30 remain.
    for (const Case& c : {
             Case{10.7f, 3, true, false, 7.7f}, Case{.3f, 0, true, false, 1}, Case{10, 10, true, false, 1},
             Case{40, 10, true, true, 70}, Case{40, 10, false, true, 30},  // skills have a rate of their own
         }) {
        MapMonster& monster = AddMonster({{2, 1000}, {12, c.defence}});
        Hit hit{.isNormalAttack = c.isNormalAttack, .damage = c.damage};
        BattleStage::Units().CauseDamage({}, assailant, monster, hit, c.canCritical);
        EXPECT_NEAR(1000 - monster.HP(), c.lost, .001f);
    }
}

TEST_F(CombatTest, AMonsterThatIsHitWhileItFallsCountsOnceAndTheNextBattleCountsOn) {
    int fallen = 0;
    // Added once, before the first start. It has to outlive the end of a battle, or the count
    // would stay at 1 in the second round.
    BattleStage::Units().Event_OnMonsterDead.Add([&](MapMonster&) { fallen++; });
    for (int battle = 1; battle <= 2; battle++) {
        Start();
        MapMonster& monster = AddMonster();
        // The first blow kills, the second meets a monster that is already falling and must not
        // report its death again.
        for (int i = 0; i < 2; i++) BattleStage::Units().CauseDamage({}, {}, monster, Hit{.damage = 1000}, false);
        EXPECT_EQ(fallen, battle);
        GameModelMgr::EndGame(GameModel::Chapter);
    }
}

TEST_F(CombatTest, WhoHasLeftServesTheNextBattle) {
    Start();
    MapMonster& monster = AddMonster();
    BattleStage::Units().RecycleUnit(monster);
    // Reuse within the same battle would let an old reference point at a new monster.
    EXPECT_NE(&AddMonster(), &monster) << "bullets may still know it";
    GameModelMgr::EndGame(GameModel::Chapter);
    Start();
    // Two have gone back by now, and which comes out first is left open, so it is enough that one
    // of the next two is the old one.
    MapMonster* next[] = {&AddMonster(), &AddMonster()};
    EXPECT_TRUE(next[0] == &monster || next[1] == &monster);
}

TEST_F(CombatTest, ABattleIsWonThoughTheLastMonsterFellWhileAWaveWasStillWaiting) {
    BeginWith("WaveTableData", R"([{"id": 1, "level": 1, "wave": 1, "monsterLevel": 1, "monsterId": [6001],
        "monsterCount": [1], "refreshGapTime": {"min": 1, "max": 1}, "waveGapTime": {"min": 20, "max": 20}}])");
    Start();
    RunFrame(BattleStage::frame);
    // The only monster sent so far falls at once, so its death cannot decide the battle: the time
    // between waves still runs.
    BattleStage::Units().Kill(*BattleStage::Units().GetAllMonsters().at(0), nullptr);
    Run(10, BattleStage::frame);
    EXPECT_TRUE(BattleStage::IsRunning());
    // 21 s in all, more than the wave gap of 20. The win has to come from the waves running out,
    // as no further death will report it.
    Run(11, BattleStage::frame);
    EXPECT_FALSE(BattleStage::IsRunning());
}

TEST_F(CombatTest, AMonsterComesAlsoWhenACardFailsOnIt) {
    ExpectError("no such buff");
    Start();
    // Added after Start, so the units that Start itself brings do not meet it.
    BattleStage::Units().Event_OnUnitSpawn.Add([](CombatUnitBase&) { throw std::runtime_error("no such buff"); });
    Run(1, BattleStage::frame);
    ASSERT_EQ(BattleStage::Units().GetAllMonsters().size(), 1);
    // It must also have been given its place at the top, not only an entry in the list.
    EXPECT_GT(BattleStage::Units().GetAllMonsters()[0]->Pos().y, 20);
}

TEST_F(CombatTest, ABuffIsTakenBackWhenItsTimeIsOver) {
    BeginWith("BuffTableData", R"([
        {"id": 1, "scriptId": "Modifier", "effectParam": "[12,5]", "durationTime": 3, "overlayType": 2, "maxLayers": 2,
         "triggerConditions": [7], "triggerConditionParams": "[1,1]"}])");
    Start();
    MapMonster& monster = AddMonster({{1, 10}, {2, 1e6f}, {4, 2}});
    // The second round would show anything that the first had left behind.
    for (int use = 1; use <= 2; use++) {
        BuffBase* armour = Cast(1, monster);
        ASSERT_TRUE(armour);
        // No second buff comes into being. The cast adds a layer to the one that is there and
        // returns null.
        EXPECT_FALSE(Cast(1, monster));  // joins the first
        EXPECT_EQ(armour->Layer, 2);
        Run(1.5, BattleStage::frame);
        EXPECT_EQ(Defence(monster), 10);  // at once, and after a second
        // 3.1 s have passed, and the buff is over with both layers at once.
        Run(1.6, BattleStage::frame);
        EXPECT_EQ(Defence(monster), 0);
        EXPECT_TRUE(monster.Buffs.empty());
    }
}

TEST_F(CombatTest, AStunnedMonsterStandsUntilTheLastLayerEndsIt) {
    // A duration of 60 is far beyond what the test runs, so only the third layer can end the stun.
    BeginWith("BuffTableData", R"([
        {"id": 1, "scriptId": "Vertigo", "durationTime": 60, "overlayType": 3, "maxLayers": 3}])");
    Start();
    MapMonster& monster = AddMonster({{1, 10}, {2, 1e6f}, {4, 2}});
    for (int layer = 1; layer <= 3; layer++) {
        Cast(1, monster);
        Run(.2, BattleStage::frame);
        // Still at its starting height after layers 1 and 2, and on its way after the third.
        EXPECT_EQ(monster.Pos().y == 20, layer < 3);
    }
    EXPECT_TRUE(monster.Buffs.empty());
}

TEST_F(CombatTest, WhoIsWeakenedBeyondMeasureStandsAndDoesNoHarm) {
    Start();
    Hero().UpdatePos({0, 20});
    // The two values of -1.5 take away more than there is. Without a floor at 0 the monster would
    // walk backwards and its blows would heal.
    MapMonster& monster = AddMonster({{1, 100}, {2, 1e6f}, {3, 200}, {4, 2}, {5, -1.5f}, {18, -1.5f}}, {0, 21});
    Run(3, BattleStage::frame);
    EXPECT_EQ(monster.Pos().y, 21);
    EXPECT_EQ(Hero().HP(), Hero().MaxHP());
}

TEST_F(CombatTest, AUnitCanStepStraight) {
    Start();
    MapMonster& monster = AddMonster({{2, 1000}, {4, 2}});
    monster.lockMove.push_back(nullptr);  // no step of its own
    const Engine::Vector3 goal{3, 16};
    const auto step = [&](std::optional<float> length) {
        // The goal is 5 away, 3 across and 4 down. Without a length the step is speed 2 * .5 = 1,
        // a fifth of the way: x .6 and y 19.2.
        const bool isThere = CombatUnitExpand::Move2PosBySpeed(monster, goal, .5f, length);
        RunFrame(BattleStage::frame);
        return isThere;
    };
    EXPECT_FALSE(step({}));
    EXPECT_NEAR(monster.Pos().x, .6f, .001f);
    EXPECT_NEAR(monster.Pos().y, 19.2f, .001f);
    // 9 is more than the 4 that are left, so the unit stops on the goal instead of passing it.
    EXPECT_TRUE(step(9));
    EXPECT_EQ(monster.Pos(), goal);
    // A step from the goal to itself has no direction and still has to count as arrived.
    EXPECT_TRUE(step({}));
}

TEST_F(CombatTest, ASwayingStepTellsWhetherItArrives) {
    Start();
    MapMonster& monster = AddMonster();
    // 3 and 4 make a distance of 5, between the two lengths tried.
    const Engine::Vector3 goal = monster.Pos() + Engine::Vector3(3, -4);
    EXPECT_FALSE(monster.TryMove2PosBySpeed(goal, 4.9f));
    EXPECT_TRUE(monster.TryMove2PosBySpeed(goal, 5.1f));
}

TEST_F(CombatTest, AUnitShinesForAMoment) {
    Start();
    MapMonster& monster = AddMonster();
    // The camera is put on the monster so that the picture shows it.
    Engine::Scene::Create("camera")->Add<Engine::Camera>()->GetTransform().SetPosition(monster.Pos());
    const auto countWhite = [] {
        Engine::Renderer renderer(750, 1624);
        renderer.Draw();
        return std::ranges::count(renderer.ReadPicture().Pixels(), Engine::Pixel{255, 255, 255, 255});
    };
    const auto usual = countWhite();
    CombatUnitExpand::PlaySpritedAnimation(monster, *monster.skeleton, 100, 0);
    EXPECT_GT(countWhite(), usual + 100);
    Run(.4, BattleStage::frame);
    // The animation has moved on in the meantime, so a few white points more are allowed.
    EXPECT_LE(countWhite(), usual + 10);
}

TEST_F(CombatTest, AHeroWalksOnAfterAStunAndRestsOnItsSeat) {
    constexpr int stun = 6002021;
    Start();
    // Enough life to keep the hero busy through the whole walk and the stun.
    AddMonster({{2, 1e6f}});
    Run(.2, BattleStage::frame);
    ASSERT_EQ(Hero().CurrentStatus, StatusType::Move2Attack);
    Cast(stun, Hero());
    EXPECT_EQ(Hero().skeleton->CurrentName(0), "idle");
    // The stun has run out by then, and the walking animation must be back as well as the walk
    // itself.
    Run(1.3, BattleStage::frame);
    EXPECT_EQ(Hero().skeleton->CurrentName(0), "move");
    for (MapMonster* monster : BattleStage::Units().GetAllMonsters()) BattleStage::Units().RecycleUnit(*monster);
    Run(5, BattleStage::frame);
    // The status stays the same at the seat, so only the animation tells that the hero has
    // arrived.
    EXPECT_EQ(Hero().CurrentStatus, StatusType::Move2Idle);
    EXPECT_EQ(Hero().skeleton->CurrentName(0), "idle");
}

TEST_F(CombatTest, WhoStandsOnOneSpotIsSeenSideBySideAndBackAgainAlone) {
    Start();
    MapMonster* crowd[] = {&AddMonster(), &AddMonster(), &AddMonster()};
    auto seen = [](const MapMonster* unit) { return unit->skeleton->Owner().transform.Position().x; };
    Run(1, BattleStage::frame);
    // Only the skeletons move apart, in the order of arrival. The places that combat reckons with
    // stay at x 0.
    EXPECT_LT(seen(crowd[0]), seen(crowd[1]) - .8f);
    EXPECT_LT(seen(crowd[1]), seen(crowd[2]) - .8f);
    for (const MapMonster* unit : crowd) EXPECT_EQ(unit->Pos().x, 0);
    for (MapMonster* unit : {crowd[0], crowd[1]}) BattleStage::Units().RecycleUnit(*unit);
    Run(2, BattleStage::frame);
    // Alone again, it is drawn where it stands.
    EXPECT_NEAR(seen(crowd[2]), 0, .01f);
}

TEST_F(CombatTest, ABossAtTheGateIsSeenBehindTheHeroes) {
    Start();
    constexpr int bossId = 6201;
    constexpr Engine::Vector2 gate{0, 6.5f};
    MapMonster& boss = BattleStage::Units().InstantiateMonster(1, bossId, Attributes{{2, 1e6f}});
    boss.UpdatePos(gate);
    Hero().UpdatePos(CombatUnitMgr::HERO_SPAWN_POS[3]);  // in the rear
    Run(.1, BattleStage::frame);
    EXPECT_EQ(boss.Pos().y, gate.y);
    for (const HeroCombat* hero : BattleStage::Units().Heroes()) {
        // The boss is only drawn higher up and earlier than the heroes; its place at the gate does
        // not change.
        EXPECT_GT(boss.skeleton->GetTransform().Position().y, hero->skeleton->GetTransform().Position().y + .5f);
        EXPECT_LT(boss.skeleton->SortingOrder(), hero->skeleton->SortingOrder());
    }
}

// At battle speed 4 several fixed steps pass before a spent bullet is taken back.
TEST_F(CombatTest, AnArrowHitsOneMonsterAndFliesThroughNoneAtAnySpeed) {
    constexpr int arrow = 400201;
    Start();
    // .08 is four times the usual frame, as at battle speed 4.
    for (float frame : {.02f, .08f}) {
        // All three stand on one spot, so the arrow meets them at the same moment.
        MapMonster* row[] = {&AddMonster(), &AddMonster(), &AddMonster()};
        Shoot(arrow, {0, 15}, {0, 1});
        Run(1, frame);
        int hurt = 0;
        for (MapMonster* monster : row) hurt += monster->HP() < 1000;
        EXPECT_EQ(hurt, 1) << frame;
        // Out of the way, so that the next arrow meets only fresh monsters.
        for (MapMonster* monster : row) monster->UpdatePos({9, 27});
    }
}

TEST_F(CombatTest, ACastThatIsInterruptedWhileItWindsUpCostsNoCoolDown) {
    Start();
    MapMonster& monster = AddMonster();
    Hero().SetAttackTarget(monster.OnlyId);
    // Brings the target into reach, whatever the skill's range is.
    monster.UpdatePos(Hero().Pos());
    RunFrame(BattleStage::frame);
    for (bool isInTime : {true, false}) {
        NewSkillBase& skill = *Hero().skills.rbegin()->second;
        ASSERT_GT(skill.SkillCoolDown(), 0);
        // Only a skill that has been put among the available ones can be released.
        Hero().AddAvailableSkill(skill);
        ASSERT_TRUE(Hero().StartReleasingSkill(skill));
        // Skipped in the first round, so that the cast is broken off at once. In the second it
        // runs .1 past the end of the wind-up.
        for (float passed = 0; passed < skill.DATA().skillForward + .1f && !isInTime; passed += .02f) skill.Update();
        Hero().OnSwitchStatus();
        EXPECT_EQ(Hero().ReleasingSkill, nullptr);
        // Broken off early, the skill is free again at once; after the wind-up the full cool-down
        // is due.
        EXPECT_EQ(skill.CoolDown(), isInTime ? 0 : skill.SkillCoolDown());
    }
}
