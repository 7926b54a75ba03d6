/*
 * Walks a monster to its target and switches to Attack once that is near enough. On each update it
 * first checks whether the target may be kept and otherwise searches again, then attacks, steps
 * down towards a castle or heads for the target's position.
 */
#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/Status_MapMonster_Move2Attack_Chapter.h"

#include "Engine/Run/Time.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"

namespace Game {

REGISTER_STATUS(Status_MapMonster_Move2Attack_Chapter)

constexpr float FIND_NEW_TARGET_INTERVAL = 30;  // seconds
// With a range of 11 the walk goes on until the distance is about 10.
constexpr float CLOSER_THAN_NEEDED = 1.1f;      // so that a small step of the target doesn't make it walk again

void Status_MapMonster_Move2Attack_Chapter::StatusEnter() {
    if (!HasValidTarget() && !TakeNearestTarget()) return WhenNoTarget();
    Unit().PlayAnimation(Unit().AnimationName_Move, true);
}

void Status_MapMonster_Move2Attack_Chapter::StatusUpdate() {
    findTargetTimer += Engine::Time::Delta();
    if (!KeepsTarget()) {
        findTargetTimer = 0;
        TakeNearestTarget();
        if (!Unit().AttackTarget()) return WhenNoTarget();
    }
    const CombatUnitBase* target = Target();
    // A target can be set and yet not be found in the battle; the monster then waits.
    if (!target) return;
    if (DistanceTo(*target) * CLOSER_THAN_NEEDED <= Unit().AttackRange())
        Unit().SwitchStatus(StatusType::Attack);
    else if (dynamic_cast<const Castle*>(target))
        StepDown();
    else
        Unit().TryMove2PosBySpeed(target->Pos());
}

bool Status_MapMonster_Move2Attack_Chapter::KeepsTarget() const {
    return HasValidTarget() && findTargetTimer < FIND_NEW_TARGET_INTERVAL &&
           DistanceTo(*Target()) <= Unit().monsterTableData->targetDistanceClient;
}

}
