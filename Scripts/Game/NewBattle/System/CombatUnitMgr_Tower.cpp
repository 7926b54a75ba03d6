#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Tower.h"

#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

namespace Game {

template <class Unit>
static std::optional<int> Nearest(const CombatUnitMgr& units, const std::vector<Unit*>& candidates,
                                  const CombatUnitBase& seeker) {
    std::optional<int> nearest;
    float distance = 0;
    for (const Unit* unit : candidates) {
        if (!units.IsUnitOptional(unit->OnlyId)) continue;
        float d = (unit->Pos() - seeker.Pos()).Length();
        if (!nearest || d < distance) nearest = unit->OnlyId, distance = d;
    }
    return nearest;
}

std::optional<int> CombatUnitMgr_Tower::GetNearestHeroAttackTarget(const HeroCombat& hero) const {
    return Nearest(*this, GetAllMonsters(), hero);
}

std::optional<int> CombatUnitMgr_Tower::GetNearestMonsterAttackTarget(const MapMonster& monster, double) const {
    return Nearest(*this, heroes, monster);
}

}
