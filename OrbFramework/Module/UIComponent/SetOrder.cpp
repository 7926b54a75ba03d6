/*
 * Takes layer and order from the view above and puts the canvas orderAdd steps further. The
 * subscription renews this at every show, the fiber at the end of the frame of enabling.
 */
#include "OrbFramework/Module/UIComponent/SetOrder.h"

#include "Engine/Run/Fiber.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace OrbFramework {

REGISTER_COMPONENT(SetOrder)

static Engine::Fiber FollowLater(Engine::Ref<SetOrder> order) {
    co_await Engine::EndOfFrame();
    order->SetNewOrder();
}

void SetOrder::OnCreated() { UIMgr::Event_UIShow.Add(this, &SetOrder::SetNewOrder); }

void SetOrder::OnEnabled() { Engine::Fibers::Start(*this, FollowLater(this)); }

void SetOrder::SetNewOrder() {
    const auto* view = Owner().GetInParents<UIBase>();
    if (!view) return;
    // Counted from the view's order, so repeated calls don't add up: 20 with orderAdd 3 gives 23
    // each time.
    const auto [layer, order] = view->GetSortingLayer();
    canvas->SetSorting(layer, order + orderAdd);
}

}
