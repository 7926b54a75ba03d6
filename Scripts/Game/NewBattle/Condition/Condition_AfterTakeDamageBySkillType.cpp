#include "Scripts/Game/NewBattle/Condition/ConditionOfHit.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// The unit was hurt. Who did it may be gone by now.
class Condition_AfterTakeDamageBySkillType : public ConditionOfHit<&UnitState::Event_AfterTakeDamage> {
public:
    using ConditionOfHit::ConditionOfHit;
};
REGISTER_POOLED(ConditionBase, Condition_AfterTakeDamageBySkillType)

}
