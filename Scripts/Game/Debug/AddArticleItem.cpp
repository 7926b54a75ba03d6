/*
 * Shows an item's name and raises its id when the button is clicked.
 */
#include "Scripts/Game/Debug/AddArticleItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"

namespace Game {

REGISTER_COMPONENT(AddArticleItem)

void AddArticleItem::OnCreated() {
    // The id is read at the click, so this one handler serves whatever row RefreshUI set last.
    selectedButton->Event_Clicked.Add(this, [this] { Event_OnSelectedButtonClick.Raise(id); });
}

void AddArticleItem::RefreshUI(const OrbFramework::ItemTableData& row) {
    id = row.id;
    articleName->SetText(row.name);
}

}
