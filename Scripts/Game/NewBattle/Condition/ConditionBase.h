#pragma once

#include "Scripts/Game/NewBattle/Condition/TriggerArgument.h"

#include <vector>

namespace Game {

struct ConditionArguments {
    IConditionContainer* parent = nullptr;
    std::vector<float> paras;  // from the row
};

// Hooks an event while it is switched on. When that happens it is armed, and its container fires once all are.
// Made once for its container, it serves all uses of that. Kinds register with REGISTER_POOLED(ConditionBase, ...).
class ConditionBase {
public:
    using Arguments = ConditionArguments;

    explicit ConditionBase(const ConditionArguments& arguments) : PARENT(*arguments.parent) {}
    virtual ~ConditionBase() = default;
    ConditionBase(const ConditionBase&) = delete;
    ConditionBase& operator=(const ConditionBase&) = delete;

    bool Switch() const { return baseSwitch; }
    void SetSwitch(bool value);
    virtual bool CanTrigger() const { return isArmed; }
    // A buff with nothing but filters fires when it starts.
    virtual bool IsFilter() const { return false; }

    virtual void AfterTrigger() { isArmed = false; }  // its container has fired
    virtual void OnRefresh() {}                       // the buff was cast again
    // Switches it on as new: for another use, and for a skill's next cast.
    void Reset();

protected:
    TriggerResult Trigger(const TriggerArgument& argument = {});
    virtual void SwitchOn() = 0;
    virtual void SwitchOff() = 0;
    virtual void Renew() {}

    IConditionContainer& PARENT;

private:
    bool baseSwitch = false;
    bool isArmed = false;
};

}
