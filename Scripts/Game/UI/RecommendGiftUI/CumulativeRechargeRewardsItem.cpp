/*
 * Shows one row of the top-up gifts and handles its button. The status decides the look: an
 * available gift can be claimed, a locked one leads to the shop, and a claimed one shows a mark in
 * place of the button. After a claim the item does not redraw itself; the event raised by the
 * model does that through the screen that listens.
 */
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeRewardsItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/ButtonLook.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/PayMallUI/PayMallUICtrl.h"
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeGiftModel.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CumulativeRechargeRewardsItem)

using Model = CumulativeRechargeGiftModel;

void CumulativeRechargeRewardsItem::OnCreated() {
    buyBtn->Event_Clicked.Add(this, &CumulativeRechargeRewardsItem::OnBuyBtnClick);
}

void CumulativeRechargeRewardsItem::SetCumulativeRechargeRewardsInfo(const AccumulateRechargeTableData& newRow) {
    // Only the address is kept, so the row must outlive its use here. The rows come from the
    // table.
    row = &newRow;
    const RewardStatus status = Model::GetStatus(*row);
    const bool isAvailable = status == RewardStatus::Available;
    // The recharge is not capped: with 120 paid for a need of 100 it reads "120/100".
    TextExpansion::SetText(rechargeCountText, Texts::topUpProgress,
                           Format("{0}/{1}", PlayerModel::AccountData().recharge(), row->needCount));
    // The markup colours the sum and its unit yellow, and leaves the words before them as they
    // are.
    giftTitle->SetText(Format("{0} <color=#FFFF00>{1}{2}</color>", L10Mgr::GetText(Texts::topUpNeeded), row->needCount,
                              L10Mgr::GetText(Texts::topUpUnit)));
    TextExpansion::SetText(buyBtnTxt, isAvailable ? Texts::topUpClaim : Texts::topUpNow);
    (isAvailable ? ButtonLook::jade : ButtonLook::lantern).PutOn(buyBtn->Owner());
    redDot->CallbackHandler(isAvailable);
    // A locked gift keeps its button, as that is the way to top up.
    buyBtn->Owner().SetActive(status != RewardStatus::Claimed);
    alreadyTookImage->SetActive(status == RewardStatus::Claimed);
    RewardSlots::ShowList(*rewardItemList, row->reward);
}

void CumulativeRechargeRewardsItem::OnBuyBtnClick() {
    // Asks for the status again, as it may have changed since the item was drawn. The row must
    // have been set by then.
    Model::GetStatus(*row) == RewardStatus::Available ? Model::TookGift(*row) : PayMallUICtrl::ShowDiamonds();
}

}
