/*
 * Copies the sorting layer of the nearest canvas above and sets the order a fixed number of steps
 * from it, at the start if so configured and whenever a view is shown. What gets sorted is
 * collected once, at the first use, and again only by Preview.
 */
#include "Scripts/CommonComponent/Toolbox/UIRelativelySortingLayer.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Visual.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(UIRelativelySortingLayer)

// Each view that is shown may have moved the one around it.
void UIRelativelySortingLayer::OnCreated() {
    OrbFramework::UIMgr::Event_UIShow.Add(this, &UIRelativelySortingLayer::ReorderLayer);
}

void UIRelativelySortingLayer::OnStart() {
    if (reorderLayerOnStart) ReorderLayer();
}

void UIRelativelySortingLayer::Init() {
    initialized = true;
    canvas = Owner().Get<Canvas>();
    // The search begins at the parent, since from the object itself it could find its own canvas.
    if (const SceneObject* parent = Owner().Parent()) parentCanvas = parent->GetInParents<Canvas>();
    renderers.clear();
    if (canvas) return;
    for (Visual* visual : Owner().GetAllInChildren<Visual>(true)) renderers.push_back(visual);
}

void UIRelativelySortingLayer::Preview() {
    Init();
    auto* above = parentCanvas ? parentCanvas->Owner().Get<UIRelativelySortingLayer>() : nullptr;
    // The canvas above must have its final order first, as ReorderLayer reads it.
    if (above) above->Preview();
    ReorderLayer();
}

void UIRelativelySortingLayer::ReorderLayer() {
    if (!initialized) Init();
    if (!parentCanvas) return;
    const std::string& layer = parentCanvas->SortingLayer();
    // An order of 100 above and 5 steps give 105.
    const int order = parentCanvas->SortingOrder() + relativelySortingOrder;
    if (canvas) canvas->SetSorting(layer, order);
    for (const auto& renderer : renderers)
        if (renderer) renderer->SetSorting(layer, order);
}

}
