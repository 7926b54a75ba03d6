/*
 * Answers what a screen needs to know about one offer, from its table row and its purchase count,
 * with the money or the goods price chosen by NeedPurchase.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

// Callers ask NeedPurchase first, since an offer for goods has its price in its own row.
static const PurchaseTableData& PurchaseOf(const RecommendedGift& gift) {
    return RowOf<PurchaseTableData>(gift.TableData.purchaseId);
}

// With a limit of 3 and 1 bought, 2 are left.
int RecommendedGift::LeftBuyCount() const { return TableData.buyLimit - BuyCount; }

bool RecommendedGift::NeedPurchase() const {
    constexpr int forMoney = 1;
    return TableData.buyType == forMoney;
}

double RecommendedGift::Discount() const { return NeedPurchase() ? PurchaseOf(*this).discount : 0; }

// Some tell the level that they were pushed for.
std::string RecommendedGift::Title() const {
    const auto& params = TableData.pushTriggerParams;
    return L10Mgr::GetText(TableData.nameText, params.empty() ? 0 : params.front());
}

void RecommendedGift::ShowPrice(PriceButton& button) const {
    NeedPurchase() ? button.SetMoneyPrice(PurchaseOf(*this).priceText) : button.SetPrice(TableData.price.at(0));
}

}
