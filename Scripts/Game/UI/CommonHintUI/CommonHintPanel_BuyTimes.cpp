/*
 * Sells energy by the refill, with the chosen amount as the one input for price, energy and texts.
 * A change of the amount redraws price and text, while a purchase, a watched advert or a new day
 * redraws the counts that are left. Those counts are read from FatigueModel each time and not
 * stored here. Adverts have a limit of their own and give one refill each.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_BuyTimes.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/AmountField.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/PlayerData/FatigueModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/Util/ConstValue.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_BuyTimes)

static int AdvertsLeft() { return FatigueModel::adMaxBuyCount - FatigueModel::fatigueData().watchadcount(); }

void CommonHintPanel_BuyTimes::OnCreated() {
    amount->Event_Changed.Add(this, &CommonHintPanel_BuyTimes::UpdateBuyTimes);
    amount->Event_LowerEnd.Add(this, [] { GameLink::ShowToast(Texts::minimumReached); });
    amount->Event_UpperEnd.Add(this, [] { GameLink::ShowToast(Texts::purchaseLimitReached); });
    buyBtn->Event_Buy.Add(this, &CommonHintPanel_BuyTimes::OnBuyBtnClick);
    // Event_Short closes this dialog, since it has no other panel to turn to.
    buyBtn->Event_Short.Add(this, &CommonHintUICtrl::Close);
    adBtn->Event_Clicked.Add(this, &CommonHintPanel_BuyTimes::OnAdBtnClick);
    // The day can change while the panel is open, and the counts of the old day would stay on it.
    FatigueModel::Event_NewDay.Add(this, &CommonHintPanel_BuyTimes::ShowCounts);
}

void CommonHintPanel_BuyTimes::SetCommonBuyTimesPanelShow() {
    TextExpansion::SetText(vipBuyText, Texts::vipPurchasesADay, PayMallModel::VipLevel(), FatigueModel::MaxBuyCount);
    // Sets the range of the amount before the amount itself is put back to 1.
    ShowCounts();
    amount->SetAmount(1);
}

int CommonHintPanel_BuyTimes::RemainCount() {
    // Never below 0, even if more was bought than the limit now allows: a limit of 5 with 6 bought
    // gives 0.
    return std::max(0, FatigueModel::MaxBuyCount - FatigueModel::fatigueData().boughtcount());
}

Article CommonHintPanel_BuyTimes::Price() const {
    // Widened to 64 bits before multiplying, so that the product can't overflow an int. At 50 a
    // refill, three refills cost 150.
    return {ConstValue(1202), int64_t{ConstValue(1203)} * amount->Amount()};
}

Article CommonHintPanel_BuyTimes::Energy() const {
    return {gameNetworkData::FatigueValue, int64_t{ConstValue(1201)} * amount->Amount()};
}

void CommonHintPanel_BuyTimes::UpdateBuyTimes() {
    buyBtn->SetPrice(Price());
    TextExpansion::SetText(confirmText, Texts::energyBought, Energy().count);
}

// What is left of the day's refills.
void CommonHintPanel_BuyTimes::ShowCounts() {
    amount->SetRange(1, RemainCount());
    // The text says why nothing can be bought; 0 means that there is no such reason.
    buyBtn->SetSoldOut(RemainCount() < 1 ? Texts::noPurchasesLeftToday : 0);
    TextExpansion::SetText(remainText, Texts::purchasesLeftToday, RemainCount());
    adBuyCountText->SetText(Format("{0}/{1}", AdvertsLeft(), FatigueModel::adMaxBuyCount));
}

void CommonHintPanel_BuyTimes::OnBuyBtnClick() {
    // Price and energy are already totals for the chosen amount, not values for one refill.
    FatigueModel::Buy(Price(), Energy(), amount->Amount());
    ShowCounts();
}

void CommonHintPanel_BuyTimes::OnAdBtnClick() {
    // Checked before the advert starts, so that nobody watches one for nothing.
    if (AdvertsLeft() < 1) return GameLink::ShowToast(Texts::noAdsLeft);
    // The panel may be gone when the advert ends. The energy is given all the same, and just the
    // redrawing depends on the panel.
    AdsModel::UserChoseToWatchAd([panel = Engine::Ref(this)] {
        FatigueModel::WatchAd({gameNetworkData::FatigueValue, ConstValue(1201)});  // one refill, whatever is chosen
        if (panel) panel->ShowCounts();
    });
}

}
