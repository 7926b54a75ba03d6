/*
 * Shows one gift of a VIP level and lets the player take or buy it. One class serves both kinds:
 * isFreeGift picks the texts, the status, the rewards and the button. SetVipPrivilegeItem redraws
 * everything from PayMallModel, and clicks go back to that model.
 */
#include "Scripts/Game/UI/PayMallUI/VipPrivilegeItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(VipPrivilegeItem)

void VipPrivilegeItem::OnCreated() {
    freeGiftClaimButton->Event_Clicked.Add(this, &VipPrivilegeItem::OnToadyRewardBtnClick);
    buyBtn->Event_Buy.Add(this, [this] { PayMallModel::PurchaseVipPayGift(vipLevel); });
    PayMallModel::OnVipGiftStatusChanged.Add(this, [this](int level) {
        // Status changes of other levels are ignored. The comparison uses the stored level, which
        // for the free gift may be higher than the one asked for.
        if (level == vipLevel) SetVipPrivilegeItem(level);
    });
}

void VipPrivilegeItem::SetVipPrivilegeItem(int level) {
    // For a player of level 5, asking for level 3 gives the free gift of level 5, while the paid
    // pack stays at level 3. Asking for 7 gives 7 for both.
    vipLevel = isFreeGift ? std::max(PayMallModel::VipLevel(), level) : level;
    const VipTableData& row = PayMallModel::Row(vipLevel);
    const RewardStatus status =
        isFreeGift ? PayMallModel::GetVipFreeGiftStatus(vipLevel) : PayMallModel::GetVipPayGiftStatus(vipLevel);
    const bool isClaimed = status == RewardStatus::Claimed, isAvailable = status == RewardStatus::Available;

    TextExpansion::SetText(titleTxt, isFreeGift ? Texts::vipDailyGift : Texts::vipSpecialPack, vipLevel);
    TextExpansion::SetText(soldOutTxt, isFreeGift ? Texts::giftClaimed : Texts::giftPurchased);
    TextExpansion::SetText(lockVipLv, Texts::vipUnlocksAt, vipLevel);
    lockVipLv->Owner().SetActive(status == RewardStatus::Locked);
    soldOutGo->SetActive(isClaimed);
    // At most one of the two buttons is visible, and neither unless the gift is Available.
    freeGiftClaimButton->Owner().SetActive(isFreeGift && isAvailable);
    buyBtn->Owner().SetActive(!isFreeGift && isAvailable);
    buyBtn->SetPrice(row.vipGiftPrice.value());
    freeGiftRefreshCountDownText->Owner().SetActive(isFreeGift && isClaimed);
    // The countdown is started even while its owner is hidden.
    freeGiftRefreshCountDownText->Run(TimerMgr::EndOfDayTimestampSecond());

    RewardSlots::ShowList(*apScrollView, isFreeGift ? row.dailyGiftReward : row.vipGiftReward);
}

void VipPrivilegeItem::OnToadyRewardBtnClick() {
    // Asks the model again at the click, so a gift that is gone by then brings a toast and no
    // claim.
    PayMallModel::HasVipFreeGift() ? PayMallModel::ClaimVipFreeGift() : GameLink::ShowToast(Texts::giftClaimedToday);
}

}
