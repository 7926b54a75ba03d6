/*
 * Lets a trigger through by chance, with the first parameter as the odds.
 */
#include "Engine/Run/Random.h"
#include "Scripts/Game/NewBattle/Condition/SecondaryConditionBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// Only now and then; drawn each time it is asked.
class SecondaryCondition_Probability : public SecondaryConditionBase {
public:
    explicit SecondaryCondition_Probability(const ConditionArguments& arguments)
        : SecondaryConditionBase(arguments), PROBABILITY(arguments.paras.at(0)) {}

    // Odds are a fraction: .3 passes about three times in ten, 1 or more always, below 0 never.
    bool CanTrigger() const override { return Engine::Random::Range(0.f, 1.f) <= PROBABILITY; }

private:
    const float PROBABILITY;
};
REGISTER_POOLED(ConditionBase, SecondaryCondition_Probability)

}
