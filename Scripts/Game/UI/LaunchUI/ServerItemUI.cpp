/*
 * Turns a click on the row's button into an event that carries the row, and shows or hides the
 * selection mark.
 */
#include "Scripts/Game/UI/LaunchUI/ServerItemUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"

namespace Game {

REGISTER_COMPONENT(ServerItemUI)

void ServerItemUI::OnCreated() {
    btnSelect->Event_Clicked.Add(this, [this] { Event_OnServerSelect.Raise(*this); });
}

void ServerItemUI::ShowSelectImage(bool isShown) { imgSelectMark->Owner().SetActive(isShown); }

}
