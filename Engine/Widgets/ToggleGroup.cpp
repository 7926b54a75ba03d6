#include "Engine/Widgets/ToggleGroup.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Toggle.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(ToggleGroup)

Toggle* ToggleGroup::ActiveToggle() const {
    auto found =
        std::find_if(toggles.begin(), toggles.end(), [](const auto& toggle) { return toggle && toggle->IsOn(); });
    return found == toggles.end() ? nullptr : found->Get();
}

void ToggleGroup::Join(Toggle& toggle) {
    if (std::find(toggles.begin(), toggles.end(), Ref(&toggle)) != toggles.end()) return;
    if (toggle.IsOn()) SwitchOffOthers(toggle, false);
    toggles.push_back(&toggle);
}

void ToggleGroup::Leave(Toggle& toggle) { std::erase(toggles, Ref(&toggle)); }

void ToggleGroup::SwitchOffOthers(Toggle& chosen, bool notify) {
    for (const auto& toggle : std::vector(toggles)) {
        if (!toggle || toggle == &chosen) continue;
        if (notify)
            toggle->SetOn(false);
        else
            toggle->SetOnWithoutNotify(false);
    }
}

}
