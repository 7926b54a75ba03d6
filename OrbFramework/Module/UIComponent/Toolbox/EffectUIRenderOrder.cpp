/*
 * Each enabling moves the object to the "UI" layer and starts a fiber that waits until a view is
 * known, then sorts both lists once.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/EffectUIRenderOrder.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "OrbFramework/Util/Toolbox/SceneObjectExtend.h"

namespace OrbFramework {

REGISTER_COMPONENT(EffectUIRenderOrder)

void EffectUIRenderOrder::OnEnabled() {
    SceneObjectExtend::SetLayerRecursively(Owner(), "UI");
    Engine::Fibers::Start(*this, FollowTheView());
}

Engine::Fiber EffectUIRenderOrder::FollowTheView() {
    do {
        co_await Engine::EndOfFrame();
        // A view set from outside is kept; otherwise the search is repeated each frame until one
        // is found above.
        if (!uiCtrl) uiCtrl = Owner().GetInParents<UIBase>();
    } while (!uiCtrl);
    Sort(renderers, upOrder);
    Sort(renderersBottom, bottomOrder);
}

void EffectUIRenderOrder::Sort(const Visuals& visuals, int distance) const {
    // With the view at 20, the default distances give 30 and 25.
    for (const auto& visual : visuals) visual->SetSorting("UI", uiCtrl->GetSortingLayer().second + distance);
}

}
