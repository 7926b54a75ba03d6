/*
 * Shows one language of the list and reports a tap with the id it was last filled with.
 */
#include "Scripts/Game/UI/SettingNewUI/LanguageItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(LanguageItem)

void LanguageItem::OnCreated() {
    languageBtn->Event_Clicked.Add(this, [this] { OnLanguageBtnClickAction.Raise(languageId); });
}

void LanguageItem::SetLanguageItemShow(int newLanguageId) {
    languageId = newLanguageId;
    languageText->SetText(L10Mgr::GetText(RowOf<LanguageTableData>(languageId).nameID));
    // Before any choice this is the device's language, so its row can be marked from the start.
    // Exactly one of the two backgrounds is active.
    bool isCurrent = languageId == SettingNewModel::CurrentLanguageId();
    selectBg->SetActive(isCurrent);
    unSelectBg->SetActive(!isCurrent);
}

}
