/*
 * Casts skills in a running battle and watches their progress, their warnings and their damage.
 * Begin takes an instance from the battle's SkillMgr, gives the caster its target and starts the
 * release; frames must be run afterwards for the skill to advance. Tests with rows of their own
 * add them before Start().
 */
#include "Engine/Drawing/MeshFilter.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/NewBattle/Skill/WarningRange.h"
#include "Scripts/Support/Combat.h"

using namespace Game;
using Engine::Vector2;
using OrbFramework::SkillTableData;

class SkillTest : public Combat {
public:
    static NewSkillBase& Begin(int skillId, CombatUnitBase& caster, const CombatUnitBase& target) {
        // A caster holds one skill at a time, so one still being released is ended before the next
        // starts.
        if (caster.ReleasingSkill) caster.ReleasingSkill->EndSkill(true);
        NewSkillBase& skill = Battle().SkillMgr->GetSkillInstance(skillId, caster);
        caster.SetAttackTarget(target.OnlyId);
        EXPECT_TRUE(caster.StartReleasingSkill(skill)) << skillId;
        return skill;
    }
    static std::vector<WarningRange*> Warnings() { return PoolMgr::PoolRoot().GetAllInChildren<WarningRange>(); }
    static float Length(const WarningRange& warning) {
        // The largest x of the mesh's vertices, thus the reach from the mesh's own origin; a mesh
        // that has not grown yet gives 0.
        float length = 0;
        for (Vector2 point : warning.Owner().GetInChildren<Engine::MeshFilter>()->Vertices())
            length = std::max(length, point.x);
        return length;
    }
};

TEST_F(SkillTest, EveryRowOfTheGameTakesEffect) {
    Start();
    // With 1e9 health on both sides nobody dies before the last row has been cast.
    for (HeroCombat* hero : BattleStage::Units().Heroes()) hero->Attribute.ResetAttrValue(EAttrType::MaxHp, 1e9f);
    AddMonster({{1, 10}, {2, 1e9f}, {3, 200}}, Hero().Pos());  // keeps the heroes fighting
    Run(1, BattleStage::frame);
    for (const auto* row : OrbFramework::TableDataMgr::GetAll<SkillTableData>()) {
        MapMonster& monster = AddMonster({{1, 10}, {2, 1e9f}, {3, 200}}, Hero().Pos());
        for (HeroCombat* hero : BattleStage::Units().Heroes()) hero->SetHP(1e9f);
        // Ids from 600000 to 600999 are cast by the monster at the hero, the others by the hero at
        // the monster: 600012 / 1000 is 600.
        bool isOfMonsters = row->id / 1000 == 600;
        CombatUnitBase &hero = Hero(), &caster = isOfMonsters ? monster : hero;
        NewSkillBase& skill = Begin(row->id, caster, isOfMonsters ? hero : monster);
        // The maximum is kept because the skill may already be over, and its progress changed
        // again, when the loop ends.
        SkillProgress furthest{};
        for (float passed = 0; passed < row->skillForward + .2f; passed += BattleStage::frame) {
            furthest = std::max(furthest, skill.progress);
            RunFrame(BattleStage::frame);
        }
        EXPECT_GE(furthest, SkillProgress::Duration) << row->id;
        Run(.5, BattleStage::frame);  // what it has shot arrives
        // The caster has to let go of the skill before its instance is removed, and the monster
        // goes last because it may be that caster.
        if (caster.ReleasingSkill) caster.ReleasingSkill->EndSkill(true);
        Battle().SkillMgr->RemoveSkill(skill);
        BattleStage::Units().RecycleUnit(monster);
    }
}

TEST_F(SkillTest, AWarningGrowsWhileTheSkillWindsUpAndAnewForTheNext) {
    BeginWithMore("SkillTableData", R"(
        {"id": 1, "scriptId": 2, "targetRule": 0, "cd": 9, "skillForward": 1, "skillAnimName": "attack",
         "warningBlueprintId": 2, "bulletPerWave": 2, "bulletGapAngle": 30, "bulletId": 400201})");
    Start();
    MapMonster &caster = AddMonster(), &target = AddMonster();
    for (int cast = 1; cast <= 2; cast++) {
        NewSkillBase& skill = Begin(1, caster, target);
        ASSERT_EQ(Warnings().size(), 2);
        Run(.52, BattleStage::frame);
        // After .52 s of a 1 s wind-up the warning has about half of its 8.72 length, 4.36 give or
        // take .3. The second cast must measure the same, so a warning that is used again has to
        // start from nothing.
        for (const WarningRange* warning : Warnings()) EXPECT_NEAR(Length(*warning), 8.72f / 2, .3f);
        // The first cast is cut short and the second runs past its wind-up, to 1.12 s; the
        // warnings must go either way.
        if (cast == 1)
            skill.EndSkill(true);
        else
            Run(.6, BattleStage::frame);
        EXPECT_TRUE(Warnings().empty());
    }
}

TEST_F(SkillTest, AWaveFallsOnEachOfItsTargetsOnce) {
    BeginWithMore("SkillTableData", R"(
        {"id": 1, "scriptId": 5, "targetRule": 8, "rangeParam": 50, "targetCount": 9, "cd": 9, "skillAnimName": "attack",
         "bulletPerWave": 5, "bulletWaveCount": 1, "bulletId": 1})");
    BeginWithMore("BulletTableData", R"(
        {"id": 1, "bulletType": 1, "blueprintId": 5, "lifeTime": 0.5, "damageScale": 1, "damageInterval": 5,
         "bulletCollisionLayer": "10000"})");
    Start();
    Hero().Attribute.ResetAttrValue(EAttrType::Attack, 100);
    MapMonster &first = AddMonster({{2, 1000}}, {-4, 20}), &second = AddMonster({{2, 1000}}, {4, 20});
    Begin(1, Hero(), first);
    Run(.3, BattleStage::frame);
    // An attack of 100 at damageScale 1 takes 100 of 1000. Five bullets in the wave must not
    // multiply that, and a damageInterval of 5 against a lifeTime of 0.5 leaves no room for a
    // second hit.
    EXPECT_EQ(first.HP(), 900);
    EXPECT_EQ(second.HP(), 900);
}
