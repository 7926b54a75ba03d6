/*
 * Binds ConditionOfHit to Event_AfterCauseDamage; filtering by skill kind and handing over the
 * other unit are done there.
 */
#include "Scripts/Game/NewBattle/Condition/ConditionOfHit.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// The unit has hurt another.
class Condition_AfterCauseDamageBySkillType : public ConditionOfHit<&UnitState::Event_AfterCauseDamage> {
public:
    using ConditionOfHit::ConditionOfHit;
};
REGISTER_POOLED(ConditionBase, Condition_AfterCauseDamageBySkillType)

}
