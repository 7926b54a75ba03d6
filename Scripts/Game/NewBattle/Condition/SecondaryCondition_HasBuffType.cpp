/*
 * Checks the kinds of the buffs that a unit holds against a list from the condition's parameters.
 * One match is enough; without a match, or with an empty list, the condition isn't met.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/Condition/SecondaryConditionBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

#include <algorithm>

namespace Game {

// Only while the unit has a buff of one of these kinds.
class SecondaryCondition_HasBuffType : public SecondaryConditionBase {
public:
    explicit SecondaryCondition_HasBuffType(const ConditionArguments& arguments) : SecondaryConditionBase(arguments) {
        // Parameters arrive as floats, but kinds are compared as ints, so they are converted once
        // here.
        for (float kind : arguments.paras) PARSED_DATAS.push_back(Engine::Saturate<int>(kind));
    }

    bool CanTrigger() const override {
        return std::ranges::any_of(PARENT.Container()->Buffs, [this](const auto& held) {
            return std::ranges::find(PARSED_DATAS, held.second->DATA().objectType) != PARSED_DATAS.end();
        });
    }

private:
    std::vector<int> PARSED_DATAS;
};
REGISTER_POOLED(ConditionBase, SecondaryCondition_HasBuffType)

}
