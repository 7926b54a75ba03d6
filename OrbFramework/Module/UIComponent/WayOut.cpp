#include "OrbFramework/Module/UIComponent/WayOut.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include <ranges>

namespace OrbFramework {

REGISTER_COMPONENT(WayOut)

bool WayOut::Take() {
    const UIBase* top = UIMgr::CurrentUI();
    if (!top) return false;
    for (const WayOut* way : top->Owner().GetAllInChildren<WayOut>() | std::views::reverse) {
        auto* button = way->Owner().Get<Engine::Button>();
        if (!button->CanBeUsed()) continue;
        button->Click();
        return true;
    }
    return false;
}

}
