/*
 * Puts two switches before the relay: DisableUIOperating skips the whole step,
 * PinchDisableUIOperating replaces only the touch part with a deselect and a leave.
 */
#include "OrbFramework/Module/InputMgr/VXStandaloneInputModule.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(VXStandaloneInputModule)

void VXStandaloneInputModule::Process() {
    if (!DisableUIOperating) OrbPointerRelay::Process();
}

bool VXStandaloneInputModule::ProcessTouchEvents() {
    if (!PinchDisableUIOperating) return OrbPointerRelay::ProcessTouchEvents();
    Engine::Input::Select(nullptr);
    if (!Engine::Input::Fingers().empty()) LeaveAll(Engine::Input::Fingers().front().index);
    // True even without a finger, so Process leaves out the mouse too.
    return true;
}

}
