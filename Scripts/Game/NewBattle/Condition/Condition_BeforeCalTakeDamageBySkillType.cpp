#include "Scripts/Game/NewBattle/Condition/ConditionOfHit.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// The unit is struck, before its defence counts. Hands over the damage, and takes what the container puts in its place.
class Condition_BeforeCalTakeDamageBySkillType : public ConditionOfHit<&UnitState::Event_BeforeCalTakeDamage> {
public:
    using ConditionOfHit::ConditionOfHit;

protected:
    TriggerArgument ArgumentOf(const Hit& hit, CombatUnitBase*) const override { return hit.damage; }
};
REGISTER_POOLED(ConditionBase, Condition_BeforeCalTakeDamageBySkillType)

}
