#pragma once

#include <optional>
#include <variant>

namespace Game {

class CombatUnitBase;
class IConditionContainer;

// What came with the event that fires a skill or buff: the other unit (none when it has left the battle), the damage,
// the container that ends; or nothing.
using TriggerArgument = std::variant<std::monostate, CombatUnitBase*, float, IConditionContainer*>;

// Whether it fired, and the damage that it puts in place of the one given.
struct TriggerResult {
    bool fired = false;
    std::optional<float> answer;
};

}
