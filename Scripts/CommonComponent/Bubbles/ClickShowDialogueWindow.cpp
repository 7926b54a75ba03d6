/*
 * Listens for clicks on its object, adding an EventTrigger if there is none, and opens a pooled
 * bubble at the object's position plus the offset.
 */
#include "Scripts/CommonComponent/Bubbles/ClickShowDialogueWindow.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/EventTrigger.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindow.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"

namespace Game {

REGISTER_COMPONENT(ClickShowDialogueWindow)

void ClickShowDialogueWindow::OnCreated() {
    Owner().GetOrAdd<Engine::EventTrigger>()->On(Engine::PointerKind::Click).Add(this, [this](auto&) { ShowBubble(); });
}

void ClickShowDialogueWindow::ShowBubble() {
    int direction = offsetPosition.y < 0 ? -1 : 1;
    // The value of type is itself the text id, so renumbering the enum would change what is said.
    PoolMgr_MessageDialogueWindow::Get()->InitUpAndDown(
        GetTransform().Position() + Engine::Vector3(offsetPosition), direction,
        OrbFramework::L10Mgr::GetText(static_cast<int>(type)), 200, true);
}

}
