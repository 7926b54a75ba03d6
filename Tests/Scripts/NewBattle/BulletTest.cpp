/*
 * Shoots bullets of the various types and checks their paths, whom they hit and when they end. The
 * rows go in before Start; Shoot takes the bullet's id, place, direction and, for some types, a
 * target. Time then runs in fixed frames, and the result is read from the bullet's transform, its
 * isDead flag or the life and buffs of those it met.
 */
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/NewBattle/Bullet/BulletCollisionAdapter.h"
#include "Scripts/Support/Combat.h"

#include <set>

using namespace Game;
using Engine::Vector2;

class BulletTest : public Combat {
public:
    // Degrees of those that fly up in their own space.
    static std::set<int> DirectionsOfPieces() {
        std::set<int> directions;
        for (auto* bullet : PoolMgr::PoolRoot().GetAllInChildren<BulletCollisionAdapter>()) {
            Vector2 way = bullet->GetTransform().Up();
            // Rounded to whole degrees, so that tiny errors do not make two directions out of one.
            directions.insert(static_cast<int>(std::lround(std::atan2(way.y, way.x) / Engine::degreesToRadians)));
        }
        return directions;
    }
    // Counts by life below 1000, so it holds only for monsters that began with 1000.
    static int CountHurt(const std::vector<MapMonster*>& monsters) {
        return static_cast<int>(std::ranges::count_if(monsters, [](auto* monster) { return monster->HP() < 1000; }));
    }
};

TEST_F(BulletTest, HitsAsManyAsItPenetratesAndOneMore) {
    // The interval of 5 is longer than the life of 2, so one bullet cannot hurt the same monster
    // twice.
    BeginWithMore("BulletTableData", R"(
        {"id": 1, "bulletType": 1, "blueprintId": 5, "speed": 10, "lifeTime": 2, "damageScale": 1, "damageInterval": 5,
         "penetrateCount": 2, "bulletCollisionLayer": "10"})");
    Start();
    std::vector<MapMonster*> row;
    for (float y : {14.f, 15.5f, 17.f, 18.5f, 20.f}) row.push_back(&AddMonster({{2, 1000}, {12, 0}}, {0, y}));
    // Stunned units keep their places, so the row stays in the bullet's path.
    for (CombatUnitBase* unit : BattleStage::Units().GetAllCombatUnit()) Cast(6002021, *unit);  // stunned for a while
    Shoot(1, {0, 12}, {0, 1});
    // At speed 10 it could fly 11 far, from 12 to 23 and past the last monster at 20. Only the
    // penetration count can spare the rest: 2 + 1 = 3 are hurt.
    Run(1.1, BattleStage::frame);
    EXPECT_EQ(CountHurt(row), 3);
    EXPECT_EQ(row.front()->HP(), 900);  // once, though it passed right through
}

TEST_F(BulletTest, SplitsIntoAFanAroundItsDirection) {
    // With no lifetime the first bullet bursts at once into four of the second.
    BeginWithMore("BulletTableData", R"(
        {"id": 1, "bulletType": 1, "blueprintId": 5, "lifeTime": 0, "deadBullet": 2, "deadBulletCount": 4,
         "separateAngle": 15},
        {"id": 2, "bulletType": 1, "blueprintId": 5, "lifeTime": 1})");
    Start();
    Shoot(1, {0, 15}, {1, 0});
    RunFrame(BattleStage::frame);
    RunFrame(BattleStage::frame);
    // Four pieces 15 apart span 45 degrees, half of which is 22.5. Cut to 22, the fan starts at
    // -22 and goes on by 15.
    EXPECT_EQ(DirectionsOfPieces(), (std::set{-22, -7, 8, 23}));  // half a step is cut off
}

TEST_F(BulletTest, WindsOutwardInBothSensesAndFliesOn) {
    BeginWithMore("BulletTableData", R"(
        {"id": 1, "bulletType": 2, "blueprintId": 5, "lifeTime": 9, "maxSpiralRadius": 4, "spiralCircleCount": 2,
         "rotSpeed": 360})");
    Start();
    NewBulletBase &even = Shoot(1, {0, 15}, {1, 0}), &odd = Shoot(1, {0, 15}, {1, 0});
    // An odd number turns the spiral the other way.
    odd.WaveSerialNumber = 1;
    auto offset = [](const NewBulletBase& bullet) {
        return Vector2(bullet.Obj->transform.Position()) - Vector2{0, 15};
    };
    // One turn takes a second at 360 degrees. After a quarter turn the radius is about 0.5,
    // straight below or above the start.
    Run(.25, BattleStage::frame);
    EXPECT_LT(offset(even).y, -.4f);
    EXPECT_GT(offset(odd).y, .4f);
    Run(.75, BattleStage::frame);
    // The radius grows to 4 over two turns, so it is 2 after the first.
    EXPECT_NEAR(offset(even).Length(), 2, .1f);
    // After 2.2 s both turns are done. From here the distance must keep growing instead of staying
    // at 4.
    Run(1.2, BattleStage::frame);
    float before = offset(even).Length();
    Run(.5, BattleStage::frame);
    EXPECT_GT(offset(even).Length(), before + 3);
}

TEST_F(BulletTest, ALanternEndsWhereItsTargetFell) {
    BeginWithMore("BulletTableData", R"({"id": 1, "bulletType": 3, "blueprintId": 2, "speed": 10, "lifeTime": 60})");
    Start();
    MapMonster& target = AddMonster();
    NewBulletBase& lantern = Shoot(1, {0, 15}, {0, 1}, &target);
    // The target stood at y 20, 5 away from the start. At speed 10 the lantern needs half a
    // second, so it still flies at .3 s and has ended at .6 s.
    BattleStage::Units().Kill(target, nullptr);
    Run(.3, BattleStage::frame);
    EXPECT_FALSE(lantern.isDead) << "it is on its way";
    Run(.3, BattleStage::frame);
    EXPECT_TRUE(lantern.isDead);
}

TEST_F(BulletTest, AHealingPetalVisitsEveryHeroOnce) {
    BeginWithMore("BulletTableData", R"(
        {"id": 1, "bulletType": 4, "blueprintId": 10, "speed": 12, "lifeTime": 30, "damageInterval": 0,
         "penetrateCount": 99, "bulletCollisionLayer": "10000", "buffOnCollision": [1]})");
    // Up to nine layers are allowed, so a second visit to the same hero would show as layer 2.
    BeginWithMore("BuffTableData", R"(
        {"id": 1, "scriptId": "Modifier", "effectParam": "[12,5]", "durationTime": -1, "overlayType": 2, "maxLayers": 9})");
    Start();
    Run(1, BattleStage::frame);
    Shoot(1, {0, 9}, {0, 1}, &Hero());
    Run(6, BattleStage::frame);
    // With a single hero the check would say nothing about going from one to the next.
    ASSERT_GT(BattleStage::Units().Heroes().size(), 1);
    for (HeroCombat* hero : BattleStage::Units().Heroes()) {
        ASSERT_TRUE(hero->Buffs.contains(1));
        EXPECT_EQ(hero->Buffs.at(1)->Layer, 1);
    }
}

TEST_F(BulletTest, ABeamReachesFromItsShooterToItsTargetAndEndsWithEither) {
    BeginWithMore("BulletTableData", R"({"id": 1, "bulletType": 5, "blueprintId": 13, "lifeTime": 60})");
    Start();
    // The target falls first, because the hero is needed as shooter in both rounds.
    for (bool shooterFalls : {false, true}) {
        MapMonster& target = AddMonster({{2, 1000}}, {3, 12});
        NewBulletBase& beam = Shoot(1, {0, 0}, {1, 0}, &target);
        Run(.5, BattleStage::frame);
        Vector2 root = Hero().bulletRoot->transform.Position();
        // The near end of the beam lies at -1.2 in its own space and must meet the spot the hero
        // shoots from.
        Vector2 start = beam.Obj->transform.ToWorld({-1.2f, 0});
        EXPECT_NEAR((start - root).Length(), 0, .1f);
        BattleStage::Units().Kill(shooterFalls ? static_cast<CombatUnitBase&>(Hero()) : target, nullptr);
        // The shooter's fall ends the beam at once, the target's only with the next frame.
        EXPECT_EQ(beam.isDead, shooterFalls);
        RunFrame(BattleStage::frame);
        EXPECT_TRUE(beam.isDead);
    }
}
