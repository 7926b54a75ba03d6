#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

namespace Game {

// Base of the states in which a monster looks for somebody to attack.
class MonsterHunt : public StatusOf<MapMonster> {
protected:
    // The nearest one becomes its target; false when there is none.
    bool TakeNearestTarget();
    float DistanceTo(const CombatUnitBase& target) const { return CombatUnitMgr::CalculateDis(target, Unit()); }
    void StepDown();  // toward the castle
};

}
