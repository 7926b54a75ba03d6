/*
 * Answers a firing with a new damage number instead of acting on the host, so the result travels
 * back through the return value.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// Multiplies the damage that its condition hands over. Parameter: the factor.
class Buff_ChangeValue : public BuffBase {
public:
    // Throws when the row has no parameter; further ones are ignored.
    explicit Buff_ChangeValue(const BuffArguments& arguments)
        : BuffBase(arguments), factor(ParseNumbers<float>().at(0)) {}

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument& argument) override {
        // An argument that isn't a float gives no value. With factor 0.5, damage 40 comes back as
        // 20.
        const float* damage = std::get_if<float>(&argument);
        return damage ? std::optional(factor * *damage) : std::nullopt;
    }

private:
    const float factor;
};
REGISTER_POOLED(BuffBase, Buff_ChangeValue)

}
