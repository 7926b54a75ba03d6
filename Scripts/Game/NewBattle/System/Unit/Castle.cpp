/*
 * Adds to the common unit what is special to the castle: it reports its life after hits and heals,
 * and drops its buffs when it dies. The base does its part before each report, so listeners get
 * the new numbers.
 */
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/Collider.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitPools.h"

namespace Game {

REGISTER_COMPONENT(Castle)

float Castle::ApplyDamage(Hit& hit, CombatUnitBase* assailant) {
    float dealt = CombatUnitBase::ApplyDamage(hit, assailant);
    Event_OnHealthChange.Raise(HP(), MaxHP());
    return dealt;
}

// Before the assailant, and so low that the numbers hide nobody who fights there.
Engine::Vector2 Castle::WhereHit(const CombatUnitBase* assailant) const {
    return {assailant ? assailant->Pos().x - Pos().x : 0, -1.3f};
}

std::optional<float> Castle::ApplyHeal(float treatmentAmount) {
    auto healed = CombatUnitBase::ApplyHeal(treatmentAmount);
    // Raised even when nothing was healed.
    Event_OnHealthChange.Raise(HP(), MaxHP());
    return healed;
}

void Castle::OnDead(CombatUnitBase* killer) {
    CombatUnitBase::OnDead(killer);
    RemoveBuffs();
}

void Castle::OnRecycle() {
    // The object is used again, and old listeners would otherwise hear of its next life.
    Event_OnHealthChange.Clear();
    CombatUnitBase::OnRecycle();
}

void Castle::ReturnToPool() { PoolMgr_Castle::RecycleOne(*this); }

}
