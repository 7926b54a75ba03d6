/*
 * Creates the menu when it is first asked to open, then shows or hides that one instance and
 * switches between its pages.
 */
#include "Scripts/Game/Debug/DebugUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Dropdown.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Debug/DebugUIGestureMgr.h"

namespace Game {

REGISTER_COMPONENT(DebugUI)

void DebugUI::ListenToGesture() {
    // Asked only here: when it is off, nothing is connected and the menu is never created by the
    // gesture.
    if (OrbFramework::GameConfig::DebugUIEnable) DebugUIGestureMgr::Instance->Event_OpenDebugUI.Add(&DebugUI::Show);
}

void DebugUI::Show(bool isOpen) {
    if (isOpen && !Instance) Instance = Engine::Instantiate(*OrbFramework::ResMgr::Load<DebugUI>("DebugUI"));
    // A request to close before the first opening finds no instance and does nothing.
    if (Instance) Instance->Owner().SetActive(isOpen);
}

void DebugUI::OnCreated() {
    modelSelectDropDown->Event_Changed.Add(this, &DebugUI::ShowPage);
    // Puts the pages in step with the first entry before anything has been chosen.
    ShowPage(0);
}

void DebugUI::ShowPage(int index) {
    for (int i = 0; i < pages->ChildCount(); i++) pages->Child(i)->SetActive(i == index);
}

}
