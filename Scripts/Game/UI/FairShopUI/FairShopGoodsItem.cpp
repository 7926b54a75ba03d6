/*
 * Shows one slot of the market as on sale, sold out or empty, and starts its purchase. The slot is
 * copied when shown, and a click sends that copy by way of an advert or a price confirmation to
 * FairShopModel::RequestBuyItem, which decides whether it can still be bought.
 */
#include "Scripts/Game/UI/FairShopUI/FairShopGoodsItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/FairShopUI/FairShopModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(FairShopGoodsItem)

void FairShopGoodsItem::OnCreated() {
    buyBtn->Event_Buy.Add(this, &FairShopGoodsItem::OnBuyBtnClick);
    // The mask lies over an empty stall only, so a click on it gets a message instead of a
    // purchase.
    maskBtn->Event_Clicked.Add(this, [] { GameLink::ShowToast(Texts::stallIsEmpty); });
}

void FairShopGoodsItem::ShowEmpty() {
    goods->SetActive(false);
    mask->SetActive(true);
}

void FairShopGoodsItem::SetFairShopGoodsItemShow(const Slot& newSlot) {
    slot = newSlot;
    const FairShopTableData& row = FairShopModel::Row(slot);
    const bool isSoldOut = FairShopModel::IsSoldOut(slot);
    goods->SetActive(true);
    mask->SetActive(false);
    TextExpansion::SetText(goodsNameText, row.nameText);
    goodsItem->SetCommonItemInfo_New({slot.itemid(), slot.itemcount()});
    soldOut->SetActive(isSoldOut);
    buyBtn->Owner().SetActive(!isSoldOut);
    goodsNameText->Owner().SetActive(!isSoldOut);
    row.adBuy ? buyBtn->SetAdvert() : buyBtn->SetPrice(row.price.value());
    // A discountText of 0 means that the row has no discount; a sold-out stall hides the badge
    // too.
    discount->SetActive(!isSoldOut && row.discountText != 0);
    TextExpansion::SetText(discountText, row.discountText);
}

void FairShopGoodsItem::OnBuyBtnClick() {
    const FairShopTableData& row = FairShopModel::Row(slot);
    // Captured by value: the stall may be given another slot before the advert or the confirmation
    // is done.
    const auto buy = [shown = slot] { FairShopModel::RequestBuyItem(shown); };
    row.adBuy ? AdsModel::UserChoseToWatchAd(buy)
              : CommonHintUICtrl::ConfirmPurchase(row.price.value(), {{slot.itemid(), slot.itemcount()}}, buy);
}

}
