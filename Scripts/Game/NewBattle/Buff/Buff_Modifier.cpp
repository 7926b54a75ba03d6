/*
 * Adds its pairs to the host's attributes at each firing and takes the whole sum back in Undo. No
 * sum is stored: the way back is reckoned from triggerdTimes, which must match the number of
 * firings that had an effect.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Changes attributes of its host, once more with each firing. Parameters: pairs of attribute and amount.
class Buff_Modifier : public BuffBase {
public:
    explicit Buff_Modifier(const BuffArguments& arguments) : BuffBase(arguments), PARSED_TUPLES(ParsePairs()) {}

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override {
        Effect(1);
        return {};
    }
    // After three firings with an amount of 5 this adds -15; without a firing it adds 0.
    void Undo() override { Effect(-triggerdTimes); }

private:
    void Effect(int times) const {
        for (auto [type, value] : PARSED_TUPLES)
            Parent->Attribute.AddAttrValue(static_cast<EAttrType>(type), static_cast<float>(times) * value);
    }
    const std::vector<std::pair<int, float>> PARSED_TUPLES;
};
REGISTER_POOLED(BuffBase, Buff_Modifier)

}
