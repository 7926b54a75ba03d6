/*
 * Shows one gift of a first top-up and claims it on a click. SetFirstTopUpItemShow keeps the
 * gift's id for the button and lets the status choose between button, mask and text.
 */
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PurchaseGiftItem)

void PurchaseGiftItem::OnCreated() {
    getButton->Event_Clicked.Add(this, [this] { PurchaseGiftModel::ClaimReward(giftId); });
}

void PurchaseGiftItem::SetFirstTopUpItemShow(const PurchaseGiftTableData& row, RewardStatus status) {
    giftId = row.id;
    TextExpansion::SetText(titleText, row.dayText);
    BaseItemUI::ShowAll(rewardItem, row.reward);
    // Stops at the shorter of the two lists: with four slots and three rewards, the first three
    // get the status.
    for (size_t i = 0; i < std::min(rewardItem.size(), row.reward.size()); i++)
        rewardItem[i]->SetRewardShow(row.reward[i], status, ItemState::StateNull);
    getButton->Owner().SetActive(status == RewardStatus::Available);
    mask->SetActive(status == RewardStatus::Claimed);
    notActivatedText->Owner().SetActive(status == RewardStatus::UnPurchased || status == RewardStatus::Locked);
    if (status == RewardStatus::UnPurchased) TextExpansion::SetText(notActivatedText, Texts::giftNotActive);
    // Asked only for a Locked gift, because GetDaysLeft needs the time of purchase, which is
    // missing for an unbought offer.
    if (status == RewardStatus::Locked) ShowDaysLeft(PurchaseGiftModel::GetDaysLeft(row));
}

void PurchaseGiftItem::ShowDaysLeft(int days) {
    // One day left has a text of its own; with 3, the other text gets the number.
    TextExpansion::SetText(notActivatedText, days == 1 ? Texts::giftTomorrow : Texts::giftInDays, days);
}

}
