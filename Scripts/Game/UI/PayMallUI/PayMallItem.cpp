/*
 * Shows one diamond pack and starts its purchase. SetPayMallItem fills the widgets from a table
 * row and keeps the row's id, which the click handler set up in OnCreated hands to PurchaseMgr.
 */
#include "Scripts/Game/UI/PayMallUI/PayMallItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"

#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PayMallItem)

void PayMallItem::OnCreated() {
    // The id is read at the time of the click, so a cell that has been filled again buys the pack
    // it shows now.
    buyBtn->Event_Clicked.Add(this, [this] {
        Debug::LogI("购买灵石");
        PurchaseMgr::Purchase(recharge::Diamond, purchaseId);
    });
}

void PayMallItem::SetPayMallItem(int index, const PurchaseTableData& row) {
    purchaseId = row.id;
    // The icon follows the position in the list, not the row's id: index 0 loads
    // PayMall_Diamond_1.
    diamondIcon->SetSprite(
        SpriteAtlasMgr::LoadSprite(Format("PayMall_Diamond_{0}", index + 1), SpriteAtlasMgr::PayMall));
    diamondNumberTxt->SetText(Format(" x {0}", PurchaseMgr::GetRewardCount(row)));
    TextExpansion::SetText(buyBtnTxt, row.priceText);
    TextExpansion::SetText(presentTxt, Texts::firstBuyBonus, PurchaseMgr::GetExtraRewardCount(row));
    freeGift->SetActive(PayMallModel::IsFirstPurchase(row.id));
}

}
