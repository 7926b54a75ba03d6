/*
 * Blocks further clicks after one until ResetClickable is called, by others or by OnStep in Auto
 * mode.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/SButton.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(SButton)

void SButton::OnPointerClick(PointerEvent& event) {
    if (!clickable) return;
    // Blocking comes first, so that a click handler that calls ResetClickable isn't overruled
    // afterwards.
    SetClickable(false);
    Button::OnPointerClick(event);
}

void SButton::OnStep() {
    if (clickable || resetType != ResetType::Auto) return;
    autoResetTimer += Time::UnscaledDelta();
    if (autoResetTimer >= autoResetTime) ResetClickable();
}

void SButton::SetClickable(bool value) {
    clickable = value;
    autoResetTimer = 0;
    OnClickableChanged.Raise(*this);
}

}
