/*
 * A click starts a fiber that waits for the end of the frame and then scrolls the list by the
 * index of the chosen option.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/AutoScrollDropdown.h"

#include "Engine/Run/Fiber.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/ScrollRect.h"

namespace OrbFramework {

REGISTER_COMPONENT(AutoScrollDropdown)

bool AutoScrollDropdown::OnPointer(Engine::PointerKind kind, Engine::PointerEvent&) {
    if (kind != Engine::PointerKind::Click) return false;
    auto showLater = [](Engine::Ref<AutoScrollDropdown> self) -> Engine::Fiber {
        co_await Engine::EndOfFrame();  // the list is there by then
        self->ShowChosen();
    };
    Engine::Fibers::Start(*this, showLater(this));
    // The click counts as unused, as this component only watches it.
    return false;
}

void AutoScrollDropdown::ShowChosen() {
    const auto& dropdown = *Owner().Get<Engine::Dropdown>();
    auto* list = Owner().GetInChildren<Engine::ScrollRect>();
    const auto count = static_cast<float>(dropdown.Options().size());
    // Position 1 is the first option; with 5 options, number 3 gives 1 - 3/5 = 0.4. Without an
    // open list, or with fewer than two options, nothing moves.
    if (list && count >= 2) list->SetVerticalPosition(1 - static_cast<float>(dropdown.Value()) / count);
}

}
