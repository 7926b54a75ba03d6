/*
 * Walks a hero to its target and switches to Attack once within AttackRange. The target is sought
 * again at intervals, or at once when it is no longer valid.
 */
#include "Scripts/Game/NewBattle/StatusMachine/Hero/Status_Hero_Move2Attack_Tower.h"

#include "Engine/Run/Time.h"

namespace Game {

REGISTER_STATUS(Status_Hero_Move2Attack_Tower)

constexpr float FIND_NEW_TARGET_INTERVAL = .5f;  // seconds

void Status_Hero_Move2Attack_Tower::StatusEnter() {
    // A valid target is kept. Without any, the hero leaves before the walk's animation and sound
    // start.
    if (!HasValidTarget() && !TakeNearestTarget()) return Unit().SwitchStatus(StatusWhenNoTarget());
    HeroWalk::StatusEnter();
}

void Status_Hero_Move2Attack_Tower::StatusUpdate() {
    findTargetTimer += Engine::Time::Delta();
    // At .5 seconds even a valid target is given up for the nearest.
    if (!HasValidTarget() || findTargetTimer >= FIND_NEW_TARGET_INTERVAL) {
        findTargetTimer = 0;
        TakeNearestTarget();
        if (!Unit().AttackTarget()) return Unit().SwitchStatus(StatusWhenNoTarget());
    }
    const CombatUnitBase* target = Target();
    if (!target) return;
    if ((target->Pos() - Unit().Pos()).Length() > Unit().AttackRange())
        Unit().TryMove2PosBySpeed(target->Pos());
    else
        Unit().SwitchStatus(StatusType::Attack);
}

}
