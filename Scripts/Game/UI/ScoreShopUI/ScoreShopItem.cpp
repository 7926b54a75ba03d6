/*
 * Shows one offer of the points shop and passes a purchase on to ScoreShopModel once the player
 * has confirmed it. SetScoreShopIemInfo has to come before any click on the price, since
 * OnBuyItemHandler works from the offer stored there.
 */
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ScoreShopItem)

void ScoreShopItem::OnCreated() {
    btnClickItem->Event_Buy.Add(this, &ScoreShopItem::OnBuyItemHandler);
    mask->Event_Clicked.Add(this, [] { GameLink::ShowToast(Texts::noExchangesLeft); });
}

void ScoreShopItem::SetScoreShopIemInfo(const Offer& newOffer) {
    offer = newOffer;
    const BonusPointShopTableData& row = ScoreShopModel::Row(offer);
    // With a limit of 2 and 2 bought, left is 0: the text turns red, the pill goes, and the mask
    // appears, whose click only shows a message.
    const int left = ScoreShopModel::LeftCount(offer);
    baseItem->SetCommonItemInfo_New({offer.itemid(), row.goods->count});
    btnClickItem->SetPrice(row.price.value());
    buyCountText->SetText(Format("<color={0}>{1}</color>", left < 1 ? "#EF6060" : "#7FE640",
                                 L10Mgr::GetText(Texts::exchangesLeft, left)));
    count->SetActive(left > 0);  // the stamp would hide it by halves
    mask->Owner().SetActive(left < 1);
}

void ScoreShopItem::OnBuyItemHandler() {
    const BonusPointShopTableData& row = ScoreShopModel::Row(offer);
    // The callback keeps a copy, since this item may show another offer before the player answers.
    CommonHintUICtrl::ConfirmPurchase(row.price.value(), {{offer.itemid(), row.goods->count}},
                                      [shown = offer] { ScoreShopModel::RequestBuyItem(shown); });
}

}
