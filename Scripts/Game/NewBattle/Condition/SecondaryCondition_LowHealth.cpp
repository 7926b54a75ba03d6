/*
 * Compares a unit's remaining share of life with a limit that is read once from the first
 * parameter.
 */
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/Condition/SecondaryConditionBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Only while the unit has no more than this share of its life.
class SecondaryCondition_LowHealth : public SecondaryConditionBase {
public:
    // A condition without parameters throws here, from at(0).
    explicit SecondaryCondition_LowHealth(const ConditionArguments& arguments)
        : SecondaryConditionBase(arguments), HEALTH_PERCENTAGE(arguments.paras.at(0)) {}

    bool CanTrigger() const override {
        const CombatUnitBase& unit = *PARENT.Container();
        // The limit is a fraction: at .25 a unit with 50 of 200 life still passes.
        return unit.HP() / unit.MaxHP() <= HEALTH_PERCENTAGE;
    }

private:
    const float HEALTH_PERCENTAGE;
};
REGISTER_POOLED(ConditionBase, SecondaryCondition_LowHealth)

}
