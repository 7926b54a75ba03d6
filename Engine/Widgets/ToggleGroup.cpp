/*
 * Lists the enabled toggles of a group and switches the others off when one goes on or joins while
 * on.
 */
#include "Engine/Widgets/ToggleGroup.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Toggle.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(ToggleGroup)

void ToggleGroup::Join(Toggle& toggle) {
    if (std::find(toggles.begin(), toggles.end(), Ref(&toggle)) != toggles.end()) return;
    if (toggle.IsOn()) SwitchOffOthers(toggle, false);
    toggles.push_back(&toggle);
}

void ToggleGroup::Leave(Toggle& toggle) { std::erase(toggles, Ref(&toggle)); }

void ToggleGroup::SwitchOffOthers(Toggle& chosen, bool notify) {
    // Goes through a copy, because listeners may make toggles join or leave meanwhile.
    for (const auto& toggle : std::vector(toggles)) {
        if (!toggle || toggle == &chosen) continue;
        if (notify)
            toggle->SetOn(false);
        else
            toggle->SetOnWithoutNotify(false);
    }
}

}
