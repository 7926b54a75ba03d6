#include "Scripts/Game/NewBattle/Condition/ConditionOfHit.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// The unit strikes: what its hit does is known, but hasn't been taken yet.
class Condition_AfterCalCauseOriginDamageBySkillType
    : public ConditionOfHit<&UnitState::Event_AfterCalCauseOriginDamage> {
public:
    using ConditionOfHit::ConditionOfHit;
};
REGISTER_POOLED(ConditionBase, Condition_AfterCalCauseOriginDamageBySkillType)

}
