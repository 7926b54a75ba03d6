/*
 * Fills a list item from a pushed gift and keeps the gift for its two buttons: one buys, the other
 * opens the large panel. Filling it again replaces all that is shown.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGifItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUICtrl.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <cmath>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(RecommendGifItem)

void RecommendGifItem::OnCreated() {
    // Both handlers read the gift when tapped, so they follow the item when it is filled with
    // another one.
    buyBtn->Event_Buy.Add(this, [this] { RecommendedGiftModel::Buy(gift); });
    selfBtn->Event_Clicked.Add(this, [this] { RecommendGiftInfoUICtrl::Show(gift); });
}

void RecommendGifItem::SetRecommendGiftItemInfo(const RecommendedGiftRef& newGift) {
    gift = newGift;
    giftTitle->SetText(gift->Title());
    TextExpansion::SetText(giftBuyLimit, Texts::giftsLeft, gift->LeftBuyCount(), gift->TableData.buyLimit);
    // A gift that does not expire hides this object; the countdown is started either way.
    giftShowTimeGo->SetActive(gift->IsExpiring());
    giftShowTime->Run(gift->ExpirationTime);
    gift->ShowPrice(*buyBtn);
    ShowDiscount();
    RewardSlots::ShowList(*rewardItemList, gift->TableData.giftReward);
}

void RecommendGifItem::ShowDiscount() {
    const double discount = gift->Discount();
    discountPriceGo->SetActive(discount != 0);
    // The discount is the part of the price that remains: 0.3 gives (1 - 0.3) * 100 = "-70%".
    // Rounding is needed, as 0.9 comes out slightly below 10 and would be cut to 9. Zero stands
    // for no discount, and its text stays hidden.
    discountPriceText->SetText(Format("-{0}%", std::lround((1 - discount) * 100)));
}

}
