/*
 * Passes each frame's input to the widgets: the keyboard or pad steps first, then either the first
 * finger or the mouse.
 */
#include "OrbFramework/Module/InputMgr/OrbPointerRelay.h"

#include "Engine/Device/Device.h"
#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(OrbPointerRelay)

bool OrbPointerRelay::ShouldIgnoreEventsOnNoFocus() {
    const std::string& system = Engine::Device::SystemName();
    return !system.starts_with("Android") && !system.starts_with("iOS");
}

void OrbPointerRelay::Process() {
    if (!Engine::Input::HasFocus() && ShouldIgnoreEventsOnNoFocus()) return;
    // The chain stops at the first step that returns true, so a frame used by SendUpdate or
    // SendMove sends no submit or cancel.
    if (!SendUpdate() && !SendMove()) SendSubmitOrCancel();
    if (!ProcessTouchEvents() && Engine::Input::HasMouse()) ProcessMouse();
}

bool OrbPointerRelay::ProcessTouchEvents() {
    const auto& fingers = Engine::Input::Fingers();
    if (fingers.empty()) return false;
    // An indirect first finger is passed over but still counts as touch, so the mouse stays out.
    if (!fingers.front().isIndirect) ProcessFinger(fingers.front());
    return true;
}

}
