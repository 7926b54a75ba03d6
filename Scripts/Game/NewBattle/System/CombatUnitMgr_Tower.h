/*
 * The unit manager for battles without a castle: Start spawns the heroes, and both target choices
 * go by distance alone, without a reach.
 */
#pragma once

#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

namespace Game {

// Heroes alone; everybody takes the nearest.
class CombatUnitMgr_Tower : public CombatUnitMgr {
public:
    using CombatUnitMgr::CombatUnitMgr;
    std::optional<int> GetNearestHeroAttackTarget(const HeroCombat& hero) const override;
    std::optional<int> GetNearestMonsterAttackTarget(const MapMonster& monster, double maxDis) const override;
    void Start() override { SpawnHeroes(); }
};

}
