/*
 * Shows one pack with its price, first reward and purchases left, and sends a click to
 * ForgeActivityModel with the id of the pack shown last.
 */
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityGiftItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityModel.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ForgeActivityGiftItem)

void ForgeActivityGiftItem::OnCreated() {
    // The id is read at the click, so this one subscription still fits after the item is given
    // another pack.
    buyBtn->Event_Clicked.Add(this, [this] { ForgeActivityModel::BuyGift(giftId); });
}

void ForgeActivityGiftItem::SetForgeActivityGiftItemShow(int newGiftId) {
    giftId = newGiftId;
    const auto& row = RowOf<PurchaseTableData>(giftId);
    const int left = ForgeActivityModel::GetLeftBuyCount(giftId);
    TextExpansion::SetText(nameText, row.productName);
    TextExpansion::SetText(buyCountText, Texts::forgeGiftsLeft, left);
    TextExpansion::SetText(buyBtnText, row.priceText);
    awardItem->SetCommonItemInfo_New(row.reward.at(0));
    buyCountText->Owner().SetActive(left > 0);  // the stamp would hide it by halves
    // Exactly one of count and mask is visible: 1 left shows the count, 0 the mask.
    maskObj->SetActive(left < 1);
}

}
