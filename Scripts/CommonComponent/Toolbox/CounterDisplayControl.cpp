/*
 * Switches an object's image on or off by the counter controls that sit on it.
 */
#include "Scripts/CommonComponent/Toolbox/CounterDisplayControl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Image.h"

#include <algorithm>

namespace Game {

REGISTER_COMPONENT(CounterDisplayControl)

void CounterDisplayControl::CountChanged() {
    // Asking all of them gives the same answer whichever one changed: one satisfied control is
    // enough.
    const bool isShown = std::ranges::any_of(Owner().Components(), [](const Engine::Component* component) {
        const auto* control = dynamic_cast<const CounterDisplayControl*>(component);
        return control && control->IsSatisfied();
    });
    Owner().Get<Engine::Image>()->SetEnabled(isShown);
}

}
