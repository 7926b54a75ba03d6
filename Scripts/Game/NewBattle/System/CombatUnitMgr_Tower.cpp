/*
 * Gives each side the nearest living unit of the other through one shared helper. With no castle
 * to fall back on, the answer is empty when nobody there lives.
 */
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Tower.h"

#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

#include <limits>

namespace Game {

template <class Unit>
static std::optional<int> Nearest(const CombatUnitMgr& units, const std::vector<Unit*>& candidates,
                                  const CombatUnitBase& seeker) {
    // An infinite limit lets every finite distance pass the comparison in FindNearest.
    const Unit* found = units.FindNearest(candidates, seeker, std::numeric_limits<double>::infinity());
    return found ? std::optional(found->OnlyId) : std::nullopt;
}

std::optional<int> CombatUnitMgr_Tower::GetNearestHeroAttackTarget(const HeroCombat& hero) const {
    return Nearest(*this, GetAllMonsters(), hero);
}

// The reach is ignored: a monster finds its hero from anywhere.
std::optional<int> CombatUnitMgr_Tower::GetNearestMonsterAttackTarget(const MapMonster& monster, double) const {
    return Nearest(*this, heroes, monster);
}

}
