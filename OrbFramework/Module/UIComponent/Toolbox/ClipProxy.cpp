/*
 * On creation, gives each listed graphic a Mask with the area of the mask found above. After that,
 * every late step compares that mask's world rectangle with the last one and raises both events on
 * a change.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/ClipProxy.h"

#include "Engine/Drawing/Mask.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Graphic.h"

namespace OrbFramework {

REGISTER_COMPONENT(ClipProxy)

void ClipProxy::OnCreated() {
    mask = Owner().GetInParents<Engine::Mask>();
    if (!mask) return;
    for (const auto& graphic : _manualMaskables) graphic->Owner().GetOrAdd<Engine::Mask>()->SetArea(mask->Owner());
}

void ClipProxy::OnLateStep() {
    const bool isClipped = mask.Get();
    // When the mask goes away, the empty rectangle differs from the last one, so listeners hear
    // false once.
    const Engine::Rect now = isClipped ? mask->Owner().transform.WorldRect() : Engine::Rect();
    if (now == clipRect) return;
    clipRect = now;
    onCull.Raise(clipRect, isClipped);
    onSetClipRect.Raise(clipRect, isClipped);
}

}
