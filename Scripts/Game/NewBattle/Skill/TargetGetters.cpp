/*
 * Chooses whom a skill hits and which way it points, with one function for each target rule.
 * TargetGetterOf maps the rule number to a function, which later reads the caster and the skill's
 * row and writes targets or directions into the skill. One group works from the caster's own
 * attack target, another searches a circle around the caster, and the rest need no other unit. A
 * false result means that the skill can't start now.
 */
#include "Scripts/Game/NewBattle/Skill/TargetGetters.h"

#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

#include <stdexcept>

using namespace Engine;

namespace Game {

static Vector2 WayTo(const CombatUnitBase& target, Vector2 from) { return (Vector2(target.Pos()) - from).Normalized(); }

// ---- the unit's own target ----

static CombatUnitBase* ReachableTarget(const NewSkillBase& skill, auto distance) {
    const CombatUnitBase& caster = *skill.Caster;
    const CombatUnitMgr& units = *skill.BattleSystem()->CombatUnitMgr;
    // Has to come before the dereference below, as the caster may have no target.
    if (!units.IsUnitOptional(caster.AttackTarget())) return nullptr;
    CombatUnitBase& target = units.GetCombatUnit(*caster.AttackTarget());
    return distance(target, caster) <= caster.AttackRange() ? &target : nullptr;
}

static bool TargetGetter_Attack_EnableCastle(NewSkillBase& skill) {
    CombatUnitBase* target = ReachableTarget(skill, &CombatUnitMgr::CalculateDis);
    return target && skill.AddTargets({target});
}

static bool TargetGetter_Attack_DisableCastle(NewSkillBase& skill) {
    CombatUnitBase* target = ReachableTarget(skill, &CombatUnitMgr::CalculateDis);
    // The null check comes first, so AddTargets gets a real unit that is not a castle.
    return target && !dynamic_cast<Castle*>(target) && skill.AddTargets({target});
}

// Aims from where the bullet root will be once the caster has turned.
static bool TargetGetter_FaceTo(NewSkillBase& skill) {
    auto distance = [](const CombatUnitBase& a, const CombatUnitBase& b) { return (a.Pos() - b.Pos()).Length(); };
    const CombatUnitBase* target = ReachableTarget(skill, distance);
    if (!target) return false;
    const CombatUnitBase& caster = *skill.Caster;
    Vector2 place = caster.Pos(), root = caster.bulletRoot->transform.Position();
    // Writes the two directions but adds no unit to curReleaseTarget.
    skill.casterDirection = WayTo(*target, place);
    // A positive product means that the caster still faces away from the target: with scale x 1
    // and a target to the right, it will flip.
    bool willTurn = caster.GetTransform().LocalScale().x * skill.casterDirection.x > 0;
    // Mirrors the root across the caster: with the caster at x 5 and the root at x 6, it becomes 2
    // * 5 - 6 = 4.
    if (willTurn) root.x = 2 * place.x - root.x;
    skill.skillReleaseDirection = WayTo(*target, root);
    return true;
}

// ---- all around ----

using Order = CombatUnitMgr::HealthOrder;

// The circle lies around the caster with radius rangeParam; targetCount and the order go to the
// search. Unit decides which side is searched.
template <class Unit>
static bool AddUnitsInCircle(NewSkillBase& skill, Order order) {
    auto found = skill.BattleSystem()->CombatUnitMgr->GetTheLowestOrHightestHealthUnitInCircle<Unit>(
        skill.Caster->Pos(), static_cast<float>(skill.DATA().rangeParam), static_cast<size_t>(skill.DATA().targetCount),
        order);
    return skill.AddTargets({found.begin(), found.end()});
}

// Tells the sides apart by the caster's class; a caster that is neither hero nor monster, such as
// another kind of unit, throws.
static bool IsHero(const CombatUnitBase& caster) {
    if (dynamic_cast<const HeroCombat*>(&caster)) return true;
    if (dynamic_cast<const MapMonster*>(&caster)) return false;
    throw std::logic_error(OrbFramework::Format("暂不支持的索敌类型{0}", caster.Owner().Name()));
}

static bool AddMates(NewSkillBase& skill, Order order) {
    return IsHero(*skill.Caster) ? AddUnitsInCircle<HeroCombat>(skill, order)
                                 : AddUnitsInCircle<MapMonster>(skill, order);
}

static bool AddEnemies(NewSkillBase& skill, Order order) {
    return IsHero(*skill.Caster) ? AddUnitsInCircle<MapMonster>(skill, order)
                                 : AddUnitsInCircle<HeroCombat>(skill, order);
}

static bool TargetGetter_LowestHealthMate(NewSkillBase& skill) { return AddMates(skill, Order::WeakestFirst); }
static bool TargetGetter_RandomMate(NewSkillBase& skill) { return AddMates(skill, Order::AsTheyCame); }
static bool TargetGetter_RandomEnemyInRange(NewSkillBase& skill) { return AddEnemies(skill, Order::AsTheyCame); }
static bool TargetGetter_HighestHealthEnemies(NewSkillBase& skill) { return AddEnemies(skill, Order::StrongestFirst); }

// ---- nobody else ----

static bool TargetGetter_Self(NewSkillBase& skill) {
    // Goes straight into the list, with no check of range or validity.
    skill.curReleaseTarget.push_back(skill.Caster->OnlyId);
    skill.skillReleaseDirection = skill.Caster->GetTransform().Right();
    return true;
}

static bool NullTargetGetter(NewSkillBase&) { return true; }

TargetGetter TargetGetterOf(int targetRule, int skillId) {
    // Built once, at the first call. Rule 4 has no entry and so throws like an unknown number;
    // skillId serves the error text alone.
    static const std::map<int, TargetGetter> getters{
        {0, &NullTargetGetter},
        {1, &TargetGetter_FaceTo},
        {2, &TargetGetter_Attack_EnableCastle},
        {3, &TargetGetter_Attack_DisableCastle},
        {5, &TargetGetter_LowestHealthMate},
        {6, &TargetGetter_Self},
        {7, &TargetGetter_RandomMate},
        {8, &TargetGetter_RandomEnemyInRange},
        {9, &TargetGetter_HighestHealthEnemies},
    };
    auto found = getters.find(targetRule);
    if (found != getters.end()) return found->second;
    throw std::logic_error(
        OrbFramework::Format("未定义的目标获取类型 错误技能表ID{0} 当前目标获取类型{1}", skillId, targetRule));
}

}
