#include "OrbFramework/Module/UIComponent/WayOut.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include <algorithm>

namespace OrbFramework {

REGISTER_COMPONENT(WayOut)

bool WayOut::Take() {
    const UIBase* top = UIMgr::CurrentUI();
    if (!top) return false;
    const auto ways = top->Owner().GetAllInChildren<WayOut>();
    const auto way = std::find_if(ways.rbegin(), ways.rend(),
                                  [](const WayOut* each) { return each->Owner().Get<Engine::Button>()->CanBeUsed(); });
    if (way == ways.rend()) return false;
    (*way)->Owner().Get<Engine::Button>()->Click();
    return true;
}

}
