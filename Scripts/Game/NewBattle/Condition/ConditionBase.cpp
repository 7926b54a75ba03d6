#include "Scripts/Game/NewBattle/Condition/ConditionBase.h"

#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"

namespace Game {

void ConditionBase::SetSwitch(bool value) {
    if (value == baseSwitch) return;
    baseSwitch = value;
    if (value)
        SwitchOn();
    else
        SwitchOff();
}

void ConditionBase::Reset() {
    isArmed = false;
    Renew();
    SetSwitch(true);
}

// The event still calls those who were switched off while it is raised.
TriggerResult ConditionBase::Trigger(const TriggerArgument& argument) {
    if (!baseSwitch) return {};
    isArmed = true;
    return PARENT.OnTrigger(argument);
}

}
