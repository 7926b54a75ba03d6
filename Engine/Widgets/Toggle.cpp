/*
 * Holds an on/off state, shows it with two marks and keeps its group in step. It joins the group
 * while enabled.
 */
#include "Engine/Widgets/Toggle.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/ToggleGroup.h"

namespace Engine {

REGISTER_COMPONENT(Toggle)

void Toggle::SetOn(bool value) {
    if (isOn == value) return;
    isOn = value;
    ShowState();
    // The others go off before this event is raised, so its listeners find them already switched
    // off.
    if (isOn && group && IsActive()) group->SwitchOffOthers(*this, true);
    Event_Changed.Raise(isOn);
}

void Toggle::SetOnWithoutNotify(bool value) {
    if (isOn == value) return;
    isOn = value;
    ShowState();
    if (isOn && group && IsActive()) group->SwitchOffOthers(*this, false);
}

void Toggle::OnEnabled() {
    if (!group) group = Owner().GetInParents<ToggleGroup>();
    if (group) group->Join(*this);
}

void Toggle::OnDisabled() {
    Control::OnDisabled();
    if (group) group->Leave(*this);
}

void Toggle::Flip() {
    // The player can't switch off the chosen one unless the group allows none.
    if (isOn && group && !group->AllowsNone()) return;
    SetOn(!isOn);
}

void Toggle::ShowState() {
    if (checkmark) checkmark->SetActive(isOn);
    if (offmark) offmark->SetActive(!isOn);
}

}
