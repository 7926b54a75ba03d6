/*
 * Lists the rows of the language table and passes the chosen id to the settings' model. Both the
 * length of the list and the row for an index come from Languages(), which keeps them in step.
 */
#include "Scripts/Game/UI/SettingNewUI/LanguageChangePanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/UI/SettingNewUI/LanguageItem.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

REGISTER_COMPONENT(LanguageChangePanel)

static const auto& Languages() { return TableDataMgr::GetAll<LanguageTableData>(); }

void LanguageChangePanel::OnCreated() {
    closeBtn->Event_Clicked.Add(this, [this] { Owner().SetActive(false); });
    languageScrollView->Initialize(false);
    languageScrollView->Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& item) {
        item.Get<LanguageItem>()->OnLanguageBtnClickAction.Add(this, &LanguageChangePanel::OnLanguageChosen);
    });
    // The index is only a place in the table; the item gets the id of the row found there.
    languageScrollView->Event_OnRefreshScrollViewItem.Add(this, [](SceneObject& item, int index) {
        item.Get<LanguageItem>()->SetLanguageItemShow(Languages()[static_cast<size_t>(index)]->id);
    });
    // Comes after the handlers, which the list needs to fill its items.
    languageScrollView->Refresh(static_cast<int>(Languages().size()));
}

void LanguageChangePanel::OnLanguageChosen(int languageId) {
    SettingNewModel::SetCurrentLanguageId(languageId);
    // Opening the panel again doesn't refresh the list, so the mark has to move now.
    languageScrollView->Refresh(static_cast<int>(Languages().size()));
    Owner().SetActive(false);
}

}
