#pragma once

#include "Scripts/Game/NewBattle/Buff/BuffBase.h"

namespace Game {

// Heals its host, by the numbers that its caster had. Parameters: pairs of attribute and coefficient.
class Buff_HealByAttribute : public BuffBase {
public:
    explicit Buff_HealByAttribute(const BuffArguments& arguments);
    BuffBase* Initialize(const BuffArguments& arguments) override;

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument& argument) override;
    virtual void Effect(int layer);
    float amount = 0;  // for each layer

private:
    const std::vector<std::pair<int, float>> PARSED_TUPLES;
};

}
