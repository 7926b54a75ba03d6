/*
 * Finds a monster's nearest target within its alertDistanceClient; finding none clears the old
 * target.
 */
#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/MonsterHunt.h"

#include "OrbFramework/Module/TableMgr/BattleRows.h"

namespace Game {

bool MonsterHunt::TakeNearestTarget() {
    double sight = Unit().monsterTableData->alertDistanceClient;
    auto target = Units().GetNearestMonsterAttackTarget(Unit(), sight);
    Unit().SetAttackTarget(target);
    return target.has_value();
}

// Aims one unit below its own place, so x stays the same.
void MonsterHunt::StepDown() { Unit().TryMove2PosBySpeed(Unit().Pos() - Engine::Vector3(0, 1)); }

}
