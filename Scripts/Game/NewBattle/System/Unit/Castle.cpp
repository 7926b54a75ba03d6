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

std::optional<float> Castle::ApplyHeal(float treatmentAmount) {
    auto healed = CombatUnitBase::ApplyHeal(treatmentAmount);
    Event_OnHealthChange.Raise(HP(), MaxHP());
    return healed;
}

void Castle::OnDead(CombatUnitBase* killer) {
    CombatUnitBase::OnDead(killer);
    RemoveBuffs();
}

void Castle::OnRecycle() {
    Event_OnHealthChange.Clear();
    CombatUnitBase::OnRecycle();
}

void Castle::ReturnToPool() { PoolMgr_Castle::RecycleOne(*this); }

}
