/*
 * Keeps the units of a battle and settles damage, healing and death among them. Units come from
 * pools, are entered in combatUnits by id and announced by Event_OnUnitSpawn. CauseDamage works
 * out the hit, applies it and calls Kill when no health is left. A recycled unit leaves
 * combatUnits at once but waits in removed until Stop returns it to its pool. Other modules look
 * units up by id, because a target may have gone since it was chosen.
 */
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Contacts/Collider.h"
#include "Engine/Core/Log.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Util/Debug.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/NewBattle/System/ElbowRoom.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitPools.h"
#include "Scripts/Game/PlayerData/HeroModel.h"

#include <gameNetworkData.pb.h>
#include <stdexcept>

using namespace Engine;
using OrbFramework::Format;

namespace Game {

// Five in front of the castle, four in the gaps behind them, and one in the middle behind all.
static std::array<Vector2, 10> Seats() {
    // The rows lie at y 6.03, 7.73 and 9.43. The order of the list is that of the heroes' places,
    // so moving an entry reseats a hero.
    constexpr Vector2 first{-.1f, 6.03f}, side{1.75575f, 0}, back{0, 1.7f}, half{.872f, 0};
    return {first,
            first - side,
            first + side,
            first + back - half,
            first + back + half,
            first - side * 2,
            first + side * 2,
            first + back - half * 3,
            first + back + half * 3,
            first + back * 2};
}
const std::array<Vector2, 10> CombatUnitMgr::HERO_SPAWN_POS = Seats();

// ---- who is there ----

void CombatUnitMgr::SpawnHeroes() {
    for (const auto& [id, data] : HeroModel::SetHeroAttributeByEquip()) {
        // Places count from 1: place 1 takes index 0, while 0 turns into a huge index and, like
        // 11, makes at() throw.
        Vector2 seat = HERO_SPAWN_POS.at(static_cast<size_t>(data->battle() - 1));
        HeroCombat& hero = InstantiateHeroCombat(*data, seat);
        hero.UpdatePos(seat);
        AddCombatunit(hero);
        hero.Arrive();
    }
}

HeroCombat& CombatUnitMgr::InstantiateHeroCombat(const gameNetworkData::HeroData& data, Vector2 seat) {
    std::vector<OrbFramework::AttributeValue> attrs;
    // A protobuf map has no fixed order; sorting gives the attributes the same one each time.
    for (const auto& [type, value] : Protocol::Sorted(data.attribute())) attrs.push_back({type, value});
    HeroCombat& hero = PoolMgr_HeroCombat::Get(data.templateid());
    hero.Init(NextId(), data.lv(), data.templateid(), attrs, BattleSystem(), seat);
    return hero;
}

MapMonster& CombatUnitMgr::InstantiateMonster(int lv, int tableId, CombatUnitBase::Attributes attrs) {
    MapMonster& monster = PoolMgr_MapMonster::Get(tableId);
    monster.Init(NextId(), lv, tableId, attrs, BattleSystem());
    AddCombatunit(monster);
    return monster;
}

void CombatUnitMgr::AddCombatunit(CombatUnitBase& unit) {
    // An id that is taken keeps its first unit. The second isn't listed, gets no collider and
    // isn't announced.
    if (!combatUnits.emplace(unit.OnlyId, &unit).second)
        return OrbFramework::Debug::LogE(Format("unit {0} is there already", unit.OnlyId), &unit);
    // Heroes stay in this list until Stop, even after leaving combatUnits, so Update still reaches
    // them.
    if (auto* hero = dynamic_cast<HeroCombat*>(&unit)) heroes.push_back(hero);
    unit.costomCollider->SetEnabled(true);
    // It fights also when a card can't be cast on it.
    Guarded("Event_OnUnitSpawn", [&] { Event_OnUnitSpawn.Raise(unit); });
}

void CombatUnitMgr::RemoveCombatunit(CombatUnitBase& unit) {
    unit.costomCollider->SetEnabled(false);
    combatUnits.erase(unit.OnlyId);
}

// Buffs are cleared while the unit can still be found by its id.
void CombatUnitMgr::RecycleUnit(CombatUnitBase& unit) {
    unit.ClearBuffs();
    RemoveCombatunit(unit);
    unit.Owner().SetActive(false);
    unit.OnRecycle();
    // Not yet back in the pool, so pointers taken earlier in the step don't meet an object that
    // already serves as another unit.
    removed.push_back(&unit);
}

// The cast to a reference throws std::bad_cast when the id belongs to another kind of unit.
MapMonster& CombatUnitMgr::GetMonster(int id) const { return dynamic_cast<MapMonster&>(GetCombatUnit(id)); }

CombatUnitBase* CombatUnitMgr::TryGetCombatUnit(std::optional<int> id) const {
    auto found = id ? combatUnits.find(*id) : combatUnits.end();
    return found == combatUnits.end() ? nullptr : found->second;
}

// True for a unit that is present and neither dead nor dying; no id gives false.
bool CombatUnitMgr::IsUnitOptional(std::optional<int> id) const {
    const CombatUnitBase* unit = TryGetCombatUnit(id);
    return unit && !unit->IsDeadOrDying();
}

std::vector<MapMonster*> CombatUnitMgr::GetAllMonsters() const {
    std::vector<MapMonster*> monsters;
    for (auto& [id, unit] : combatUnits)
        if (auto* monster = dynamic_cast<MapMonster*>(unit)) monsters.push_back(monster);
    return monsters;
}

// A list of its own, so that callers can go through it while units are added or removed. It may
// therefore name units that have left since.
std::vector<CombatUnitBase*> CombatUnitMgr::GetAllCombatUnit() const {
    std::vector<CombatUnitBase*> units;
    units.reserve(combatUnits.size());
    for (auto& [id, unit] : combatUnits) units.push_back(unit);
    return units;
}

// ---- damage, healing, death ----

void CombatUnitMgr::CauseDamage(std::optional<int> assailantId, const AttributeCollection& assailantAttr,
                                CombatUnitBase& victim, Hit hit, bool canCritical) {
    if (hit.damage <= 0) throw std::logic_error(Format("{0}受到伤害{1}<=0", victim.Owner().Name(), hit.damage));
    // Null when the attacker has left. Its hit still lands with the attributes passed in, but
    // nobody is healed or told of it.
    CombatUnitBase* assailant = TryGetCombatUnit(assailantId);
    auto rate = hit.isNormalAttack ? EAttrResultType::CritAttackRate : EAttrResultType::CritSkillRate;
    auto ratio = hit.isNormalAttack ? EAttrResultType::CritAttackDamageRatio : EAttrResultType::CritSkillDamageRatio;
    // A rate of .25 makes about one hit in four critical. With canCritical false no number is
    // drawn.
    hit.isCrit = canCritical && Random::Range(0.f, 1.f) < assailantAttr.GetAttrValue(rate);
    if (hit.isCrit) hit.damage *= assailantAttr.GetAttrValue(ratio);

    if (assailant) assailant->Event_AfterCalCauseOriginDamage.Raise(hit, &victim);
    float dealt = victim.ApplyDamage(hit, assailant);
    if (assailant) {
        // Healing follows the damage that ApplyDamage reports: 50 dealt at a ratio of .1 gives
        // back 5. Skills steal nothing.
        float stolen = hit.isNormalAttack ? assailant->Attribute.GetAttrValue(EAttrResultType::LifeStealingRatio) : 0;
        if (stolen > 0) assailant->ApplyHeal(dealt * stolen);
        assailant->Event_AfterCauseDamage.Raise(hit, &victim);
    }
    // Checked last, so the attacker has had its healing and its event before the death is handled.
    if (victim.HP() <= 0) Kill(victim, assailant);
}

void CombatUnitMgr::CauseDamage(std::optional<int> assailant, const AttributeCollection& assailantAttr,
                                std::optional<int> victim, Hit hit, bool canCritical) {
    // Spares a victim that is gone or already falling. The overload above doesn't ask, so a
    // falling unit can be hit through it.
    if (IsUnitOptional(victim)) CauseDamage(assailant, assailantAttr, GetCombatUnit(*victim), hit, canCritical);
}

void CombatUnitMgr::CauseHeal(int theTreated, float treatmentAmount) {
    if (IsUnitOptional(theTreated)) CauseHaal(GetCombatUnit(theTreated), treatmentAmount);
}

// Who is hit again while it falls dies again, but counts once.
void CombatUnitMgr::Kill(CombatUnitBase& victim, CombatUnitBase* assailant) {
    victim.OnDead(assailant);
    // Must be asked before the switch below, after which the victim counts as dying.
    bool isFirstTime = IsUnitOptional(victim.OnlyId);
    auto* monster = dynamic_cast<MapMonster*>(&victim);
    if (monster && isFirstTime) Event_OnMonsterDead.Raise(*monster);
    victim.SwitchStatus(StatusType::DeadAnimation);
}

// ---- who is where ----

float CombatUnitMgr::CalculateDis(const CombatUnitBase& a, const CombatUnitBase& b) {
    // To a castle only the height counts, as if it spanned the field: from (3, 5) to a castle at
    // (0, 1) it is 4, not 5.
    Vector3 way = a.Pos() - b.Pos();
    bool isCastle = dynamic_cast<const Castle*>(&a) || dynamic_cast<const Castle*>(&b);
    return isCastle ? std::abs(way.y) : way.Length();
}

MapMonster* CombatUnitMgr::FindNearestMapMonster(Vector2 position, float maxDistance) const {
    MapMonster* nearest = nullptr;
    for (MapMonster* monster : GetAllMonsters()) {
        float distance = (Vector2(monster->Pos()) - position).Length();
        // Each find narrows the limit for the rest; of two at the same distance the later one
        // wins.
        if (distance <= maxDistance) nearest = monster, maxDistance = distance;
    }
    return nearest;
}

// ---- steps ----

// Lower units are drawn over higher ones.
void CombatUnitMgr::Update() {
    for (HeroCombat* hero : heroes) hero->OnUpdate();
    // The sign turns height into order: a bone at y 100 gets -100 and lies over one at y 300 with
    // -300.
    for (auto& [id, unit] : combatUnits) unit->SetOrder(Saturate<int>(-unit->BonePos({}).y));
    GiveElbowRoom(GetAllCombatUnit());
}

void CombatUnitMgr::Stop() {
    for (CombatUnitBase* unit : GetAllCombatUnit()) {
        // Units still in the battle join those recycled earlier. RecycleUnit has erased the latter
        // from combatUnits, so none is returned twice.
        unit->OnRecycle();
        removed.push_back(unit);
    }
    // The list is emptied before the loop, so it is ready for the next battle.
    for (CombatUnitBase* unit : std::exchange(removed, {})) unit->ReturnToPool();
    combatUnits.clear();
    heroes.clear();
    // This also drops the handlers that BonusMgr adds for chosen cards, for which it keeps no
    // token.
    Event_OnUnitSpawn.Clear();
    Event_OnMonsterApproach.Clear();
    Event_OnMonsterAllLeave.Clear();
}

}
