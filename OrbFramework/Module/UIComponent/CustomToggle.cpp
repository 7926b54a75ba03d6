/*
 * Keeps the visibility of the mark equal to toggleChecked, first from defaultValue and then
 * through UpdateChecked.
 */
#include "OrbFramework/Module/UIComponent/CustomToggle.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(CustomToggle)

void CustomToggle::OnCreated() {
    toggleChecked = defaultValue;
    checkedImage->Owner().SetActive(toggleChecked);
}

void CustomToggle::UpdateChecked(bool value) {
    // An unchanged value raises no event, so a listener may set the same value again without
    // starting a loop.
    if (toggleChecked == value) return;
    toggleChecked = value;
    checkedImage->Owner().SetActive(value);
    onToggleCheckedChanged.Raise(value);
}

}
