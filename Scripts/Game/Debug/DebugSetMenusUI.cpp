/*
 * Ties a toggle to the log's output, in both directions.
 */
#include "Scripts/Game/Debug/DebugSetMenusUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Util/Debug.h"

namespace Game {

REGISTER_COMPONENT(DebugSetMenusUI)

void DebugSetMenusUI::OnCreated() {
    // Set before the handler is added, so showing the present state doesn't count as a change to
    // pass on.
    highPerformanceToggle->SetOn(OrbFramework::Debug::LogOutputEnable());
    highPerformanceToggle->Event_Changed.Add(this, [](bool isOn) { OrbFramework::Debug::SetLogOutputEnable(isOn); });
}

}
