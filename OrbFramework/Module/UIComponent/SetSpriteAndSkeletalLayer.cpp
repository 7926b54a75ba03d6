/*
 * Notes every visual's order once, on creation; both SetLayerData methods work from these notes,
 * so repeated calls don't add up.
 */
#include "OrbFramework/Module/UIComponent/SetSpriteAndSkeletalLayer.h"

#include "Engine/Drawing/Visual.h"
#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(SetSpriteAndSkeletalLayer)

void SetSpriteAndSkeletalLayer::OnCreated() {
    for (Visual* visual : Owner().GetAllInChildren<Visual>()) renderers.push_back({visual, visual->SortingOrder()});
}

// Only the orders go back; the layer stays as last set.
void SetSpriteAndSkeletalLayer::SetLayerData() {
    for (const auto& [visual, order] : renderers)
        if (visual) visual->SetSorting(visual->SortingLayer(), order);
}

void SetSpriteAndSkeletalLayer::SetLayerData(std::string_view layer, int baseOrder) {
    // With a base of 20, orders 2 and 5 become 22 and 25.
    for (const auto& [visual, order] : renderers)
        if (visual) visual->SetSorting(layer, baseOrder + order);
}

}
