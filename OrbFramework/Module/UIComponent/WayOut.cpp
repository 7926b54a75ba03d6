/*
 * Finds the one thing in the top view that the back key should close. An open dropdown goes first;
 * otherwise the usable WayOut on the highest canvas has its button clicked.
 */
#include "OrbFramework/Module/UIComponent/WayOut.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include <algorithm>

namespace OrbFramework {

REGISTER_COMPONENT(WayOut)

bool WayOut::IsOpen() const { return Owner().Get<Engine::Button>()->CanBeUsed() && (!part || part->IsActive()); }

static int HeightOf(const WayOut* way) { return way->Owner().GetInParents<Engine::Canvas>()->SortingOrder(); }

bool WayOut::Take() {
    const UIBase* top = UIMgr::CurrentUI();
    if (!top) return false;
    const auto lists = top->Owner().GetAllInChildren<Engine::Dropdown>();
    const auto list = std::ranges::find_if(lists, &Engine::Dropdown::IsOpen);
    if (list != lists.end()) return (*list)->Close(), true;

    auto ways = top->Owner().GetAllInChildren<WayOut>();
    std::erase_if(ways, [](const WayOut* way) { return !way->IsOpen(); });
    if (ways.empty()) return false;
    // max_element returns the first of equal maxima, so the list is reversed: with orders 1200,
    // 1400, 1400 the last of the three in the hierarchy is pressed.
    std::ranges::reverse(ways);  // what comes later lies above, on the same canvas
    (*std::ranges::max_element(ways, {}, &HeightOf))->Owner().Get<Engine::Button>()->Click();
    return true;
}

}
