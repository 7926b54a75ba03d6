/*
 * Keeps a hero fighting: a lost or unsuitable target is replaced by the nearest one, and a target
 * out of range sends the hero walking.
 */
#include "Scripts/Game/NewBattle/StatusMachine/Hero/Status_Hero_Attack_Chapter.h"

using Engine::Vector2;

namespace Game {

REGISTER_STATUS(Status_Hero_Attack_Chapter)

void Status_Hero_Attack_Chapter::StatusUpdate() {
    // The order matters: WillFindOtherTarget dereferences the attack target, so it must be known
    // to be valid.
    if (!HasValidTarget() || WillFindOtherTarget()) {
        auto nearest = Units().GetNearestHeroAttackTarget(Unit());
        Unit().SetAttackTarget(nearest);
        if (!nearest) return Unit().SwitchStatus(StatusWhenNoTarget());
    }
    const CombatUnitBase* target = Target();
    if (target && Vector2(target->Pos() - Unit().Pos()).Length() > Unit().AttackRange())
        Unit().SwitchStatus(StatusType::Move2Attack);
}

bool Status_Hero_Attack_Chapter::WillFindOtherTarget() const {
    return !ChapterUnits().IsMonsterOrResourceInRange(*Unit().AttackTarget());
}

}
