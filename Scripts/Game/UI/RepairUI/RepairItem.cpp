/*
 * Sets the text of one row from a text id and passes a click on as the index the row has at that
 * moment.
 */
#include "Scripts/Game/UI/RepairUI/RepairItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

namespace Game {

REGISTER_COMPONENT(RepairItem)

void RepairItem::OnCreated() {
    button->Event_Clicked.Add(this, [this] { Event_OnButtonClick.Raise(Index()); });
}

void RepairItem::Refresh(int textId) { OrbFramework::TextExpansion::SetText(content, textId); }

}
