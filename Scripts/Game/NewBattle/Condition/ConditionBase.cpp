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

TriggerResult ConditionBase::Trigger(const TriggerArgument& argument) {
    isArmed = true;
    return PARENT.OnTrigger(argument);
}

}
