/*
 * Runs the units of a battle around a castle: spawns castle and heroes, remembers which monsters
 * stand on the watched ground, and picks targets for both sides. Ids of monsters come and go
 * through OnMonsterTrigger, called by the range on contact and by RemoveCombatunit, so that no
 * removed monster stays in the set. Heroes choose from that set alone, monsters between the heroes
 * and the castle. Each removal ends with the check for victory.
 */
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/FindMonsterRange.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitPools.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"

using namespace Engine;

namespace Game {

constexpr Vector2 CASTLE_POS{0, 4.9f};

void CombatUnitMgr_Chapter::Start() {
    // Stop leaves the range as it is, so the next battle goes on with the same one.
    if (!findMonsterRange) findMonsterRange = FindMonsterRange::Create(*this);
    SpawnCastle();
    SpawnHeroes();
}

void CombatUnitMgr_Chapter::SpawnCastle() {
    auto blood = static_cast<float>(ChapterModel::GetRoleLevelTableData().wallBlood);
    const OrbFramework::AttributeValue attrs[] = {{static_cast<int>(EAttrType::MaxHp), blood}};
    TheCastle = &PoolMgr_Castle::Get(0);
    TheCastle->Init(NextId(), 0, 0, attrs, BattleSystem());
    TheCastle->UpdatePos(CASTLE_POS);
    AddCombatunit(*TheCastle);
}

void CombatUnitMgr_Chapter::Stop() {
    CombatUnitMgr::Stop();
    TheCastle = nullptr;
    monstersInRange.clear();
    need2Move2IdleHeroes.clear();
    monsterAttackers.clear();
}

void CombatUnitMgr_Chapter::RemoveCombatunit(CombatUnitBase& unit) {
    // Told before the base class takes the monster out, so those who hear of the leaving still
    // find it registered.
    if (auto* monster = dynamic_cast<MapMonster*>(&unit)) OnMonsterTrigger(*monster, false);
    CombatUnitMgr::RemoveCombatunit(unit);
    CheckVictory();
}

void CombatUnitMgr_Chapter::CheckVictory() {
    // The field may be empty between two waves, so that alone is no victory.
    bool isOver = BattleSystem().MonsterWavaMgr->WaveCount() == 0 && GetAllMonsters().empty();
    if (isOver) BattleSystem().BattleResult(true);
}

// ---- who attacks whom ----

void CombatUnitMgr_Chapter::OnMonsterTrigger(MapMonster& monster, bool isEnter) {
    if (isEnter) {
        // One that dies on the edge must not become a target or announce an approach.
        if (monster.IsDeadOrDying()) return;
        monstersInRange.insert(monster.OnlyId);
        Event_OnMonsterApproach.Raise(monster);
    } else {
        monstersInRange.erase(monster.OnlyId);
        // Also raised when the removed monster never was inside, as long as nobody else is;
        // subscribers have to bear repeats.
        if (monstersInRange.empty()) Event_OnMonsterAllLeave.Raise();
    }
}

void CombatUnitMgr_Chapter::ChangeMonsterAttackers(std::optional<int> monsterId, int hero, bool isAdd) {
    if (!monsterId) return;
    if (isAdd) {
        monsterAttackers[*monsterId].insert(hero);
        return;
    }
    auto found = monsterAttackers.find(*monsterId);
    if (found == monsterAttackers.end()) return OrbFramework::Debug::LogE("怪没有攻击者,但是在尝试从字典中移除");
    found->second.erase(hero);
    // A key stands for at least one attacker. With heroes 7 and 9 on monster 12, the entry stays
    // when 7 lets go and vanishes with 9.
    if (found->second.empty()) monsterAttackers.erase(found);
}

std::optional<int> CombatUnitMgr_Chapter::GetNearestHeroAttackTarget(const HeroCombat&) const {
    std::optional<int> deepest;
    float height = 0;
    for (int id : monstersInRange) {
        const CombatUnitBase* monster = TryGetCombatUnit(id);
        // A smaller y is further down, and on equal height the lower id stays. Ids 4, 6 and 9 at
        // heights 3, 1.5 and 1.5 give 6.
        if (!monster || (deepest && monster->Pos().y >= height)) continue;
        deepest = id;
        height = monster->Pos().y;
    }
    return deepest;
}

std::optional<int> CombatUnitMgr_Chapter::GetNearestMonsterAttackTarget(const MapMonster& monster,
                                                                        double maxDis) const {
    const HeroCombat* hero = FindNearest(heroes, monster, maxDis);
    // Without a hero in reach the castle is the answer at whatever distance, so this needs a
    // castle: call it between Start and Stop only. On equal distance the hero is taken.
    bool isCastleNearer = !hero || CalculateDis(monster, *TheCastle) < CalculateDis(monster, *hero);
    return isCastleNearer ? TheCastle->OnlyId : hero->OnlyId;
}

}
