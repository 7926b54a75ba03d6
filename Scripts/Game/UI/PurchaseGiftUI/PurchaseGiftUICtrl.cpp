/*
 * Drives the screen where a tab picks one of the purchase offers. The chosen tab is kept as an
 * index in selected, and the price on the button, the buy button itself and the list of gifts are
 * all looked up through that index. Changing tabs or a change of reward status leads to Refresh,
 * which reads everything anew from PurchaseGiftModel. Showing the screen goes back to the first
 * tab.
 */
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftItem.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PurchaseGiftView)
REGISTER_COMPONENT(PurchaseGiftUICtrl)

void PurchaseGiftUICtrl::OnCreate() {
    for (const auto& button : {view->closeButton, view->maskBtn}) button->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->buyButton->Event_Clicked.Add(this, [this] { PurchaseGiftModel::Purchase(Selected().id); });
    // The index is captured by value, so each tab keeps its own number after the loop has moved
    // on.
    for (size_t i = 0; i < view->toggleList.size(); i++)
        view->toggleList[i]->Event_Changed.Add(this, [this, i](bool isOn) {
            // The tab that is switched off reports too; without this check it could set selected
            // back to the old offer.
            if (!isOn) return;
            selected = i;
            Refresh();
        });
    PurchaseGiftModel::OnRewardStatusChanged.Add(this, &PurchaseGiftUICtrl::Refresh);
}

void PurchaseGiftUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    selected = 0;
    view->toggleList.at(0)->SetOn(true);
    // Drawn here in any case, so the screen does not depend on the toggle reporting a change when
    // it was on already.
    Refresh();
}

const PurchaseTableData& PurchaseGiftUICtrl::Selected() const {
    // An index without an offer throws here. The reference is to the row itself, not to an entry
    // of the list.
    return *PurchaseGiftModel::GetAllPurchaseTypes().at(selected);
}

void PurchaseGiftUICtrl::Refresh() {
    const auto offers = PurchaseGiftModel::GetAllPurchaseTypes();
    for (size_t i = 0; i < view->toggleList.size(); i++) {
        // Toggles, prices, red dots and offers belong together by index. There must be at least as
        // many of the others as there are toggles, or at() throws.
        TextExpansion::SetText(view->priceTexts.at(i), offers.at(i)->priceText);
        const auto statuses = PurchaseGiftModel::GetPurchaseOfRewardStatus(offers[i]->id);
        view->toggleRedDotLists.at(i)->SetActive(std::ranges::count(statuses, RewardStatus::Available) > 0);
    }
    TextExpansion::SetText(view->buyButtonText, Selected().priceText);
    view->buyButton->Owner().SetActive(PurchaseGiftModel::GetCanPurchase(Selected().id));
    ShowGifts();
}

void PurchaseGiftUICtrl::ShowGifts() {
    ShowEach(view->firstTopUpItems, PurchaseGiftModel::GetRewardData(Selected().id),
             [](PurchaseGiftItem& item, const PurchaseGiftTableData* gift) {
                 item.SetFirstTopUpItemShow(*gift, PurchaseGiftModel::GetRewardStatus(gift->id));
             });
}

}
