#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"

namespace Game {

REGISTER_COMPONENT(PurchaseGiftItem)

void PurchaseGiftItem::OnCreated() {
    getButton->Event_Clicked.Add(this, [this] { PurchaseGiftModel::ClaimReward(giftId); });
}

void PurchaseGiftItem::SetFirstTopUpItemShow(const OrbFramework::PurchaseGiftTableData& row, RewardStatus status) {
    giftId = row.id;
    OrbFramework::TextExpansion::SetText(titleText, row.dayText);
    BaseItemUI::ShowAll(rewardItem, row.reward);
    for (size_t i = 0; i < std::min(rewardItem.size(), row.reward.size()); i++)
        rewardItem[i]->SetRewardShow(row.reward[i], status, ItemState::StateNull);
    getButton->Owner().SetActive(status == RewardStatus::Available);
    mask->SetActive(status == RewardStatus::Claimed);
    notActivatedText->SetActive(status == RewardStatus::UnPurchased || status == RewardStatus::Locked);
}

}
