/*
 * Builds a container's conditions from table rows and decides when it fires. A condition that is
 * met calls OnTrigger, which asks WillTrigger whether all the others are met too, and only then
 * runs OnTriggerSuccess.
 */
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"

#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

#include <algorithm>
#include <stdexcept>

using OrbFramework::Format;

namespace Game {

void IConditionContainer::SetCondtions(const std::vector<int>& types, const std::vector<float>& paras) {
    // Skill rows have their own numbering: their 1 is the condition that ConditionType numbers 7.
    constexpr int timeInterval = 1;
    for (size_t i = 0; i < types.size(); i++) {
        if (types[i] != timeInterval) throw std::logic_error(Format("未定义的条件类型{0}", types[i]));
        AddCondition(ConditionType::Condition_TimeInterval, {paras.at(i)});
    }
}

void IConditionContainer::AddCondition(ConditionType type, std::vector<float> paras) {
    auto condition = PooledClasses<ConditionBase>::Make(OrbFramework::ToText(type), {this, std::move(paras)});
    if (!condition) throw std::logic_error(Format("ConditionType.h names no class for condition {0}", type));
    // The map holds one condition of each type, so a second can't be stored.
    if (!Conditions.emplace(type, std::move(condition)).second)
        throw std::logic_error(Format("condition {0} is listed twice", type));
}

// The conditions stay armed until all are met.
bool IConditionContainer::WillTrigger() {
    if (TriggerLimitation()) return false;
    for (auto& [type, condition] : Conditions)
        if (!condition->CanTrigger()) return false;
    // Disarmed only after all have passed, and before the effects run.
    for (auto& [type, condition] : Conditions) condition->AfterTrigger();
    return true;
}

TriggerResult IConditionContainer::OnTrigger(const TriggerArgument& argument) {
    if (!WillTrigger()) {
        OnTriggerFailed();
        return {};
    }
    // Clears the flag even if an effect throws; left set, it would keep all conditions here from
    // triggering.
    struct Firing {
        explicit Firing(bool& flag) : flag(flag) { flag = true; }
        ~Firing() { flag = false; }
        bool& flag;
    } firing(isFiring);
    Event_OnTrigger.Raise(*this);
    return {true, OnTriggerSuccess(argument)};
}

}
