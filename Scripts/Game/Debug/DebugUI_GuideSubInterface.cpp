/*
 * Wires one debug button that asks the guide manager to skip, looking the manager up at click
 * time.
 */
#include "Scripts/Game/Debug/DebugUI_GuideSubInterface.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

namespace Game {

REGISTER_COMPONENT(DebugUI_GuideSubInterface)

void DebugUI_GuideSubInterface::OnCreated() {
    skipGuideButtton->Event_Clicked.Add(this, [] { NoviceGuideMgr::Instance->Skip(); });
}

}
