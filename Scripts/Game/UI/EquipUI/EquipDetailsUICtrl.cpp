/*
 * Opens a screen for one piece of equipment and fills in its name, icon and attributes. The static
 * Show passes the piece along as the screen's argument, OnShow takes it out again, and
 * SetEquipData spreads it over the widgets. The strengthen button closes this screen and opens the
 * one for the same slot.
 */
#include "Scripts/Game/UI/EquipUI/EquipDetailsUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/BaseEquipItem.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/UI/EquipUI/EquipDetailsView.h"
#include "Scripts/Game/UI/EquipUI/EquipMainAttr.h"
#include "Scripts/Game/UI/EquipUI/EquipStrengthenUICtrl.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EquipDetailsView)
REGISTER_COMPONENT(EquipDetailsUICtrl)

void EquipDetailsUICtrl::Show(const gameNetworkData::EquipItemData& piece) {
    UIMgr::ShowUI<EquipDetailsUICtrl>({piece});
}

void EquipDetailsUICtrl::OnCreate() {
    // The close button and the mask do the same.
    for (const auto& button : {view->closeBtn, view->maskBtn})
        button->Event_Clicked.Add(this, &EquipDetailsUICtrl::HideThisUI);
    view->strengthenBtn->Event_Clicked.Add(this, &EquipDetailsUICtrl::OnStrengthenBtnClick);
}

void EquipDetailsUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // Opened without an argument, the screen keeps what its widgets showed before.
    if (!args.IsEmpty()) SetEquipData(args.Get<gameNetworkData::EquipItemData>(0));
}

void EquipDetailsUICtrl::SetEquipData(const gameNetworkData::EquipItemData& piece) {
    view->equipNameTxt->SetText(EquipModel::GetEquipName(piece.level(), piece.fieldid()));
    // The name takes its colour from the quality, while its text depends on level and slot.
    view->equipNameTxt->SetColor(EquipChestModel::GetEquipQualityName(piece.quality()).textColor);
    view->equipItem->SetBaseEquipItemInfo(piece);
    view->equipItem->ShowItemLevel();
    EquipMainAttr::ShowAll(view->mainAttrs, piece.attribute());
    EquipMainAttr::ShowAll(view->entrys, piece.entry());
}

void EquipDetailsUICtrl::OnStrengthenBtnClick() {
    HideThisUI();
    // The slot is read back from the item widget, so the controller needs no copy of the piece.
    EquipStrengthenUICtrl::Show(view->equipItem->feild);
}

}
