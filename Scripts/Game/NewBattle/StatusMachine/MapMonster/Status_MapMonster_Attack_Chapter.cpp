/*
 * Stays put while the target is valid and in range; otherwise it walks to the nearest or calls
 * WhenNoTarget.
 */
#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/Status_MapMonster_Attack_Chapter.h"

namespace Game {

REGISTER_STATUS(Status_MapMonster_Attack_Chapter)

void Status_MapMonster_Attack_Chapter::StatusUpdate() {
    if (HasValidTarget() && DistanceTo(*Target()) <= Unit().AttackRange()) return;
    if (TakeNearestTarget()) return Unit().SwitchStatus(StatusType::Move2Attack);
    WhenNoTarget();
}

}
