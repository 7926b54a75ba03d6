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

// The event still calls those who were switched off while it is raised. What its container does meets no condition of
// that container: a blow that answers blows would answer itself.
TriggerResult ConditionBase::Trigger(const TriggerArgument& argument) {
    if (!baseSwitch || PARENT.IsFiring()) return {};
    isArmed = true;
    return PARENT.OnTrigger(argument);
}

}
