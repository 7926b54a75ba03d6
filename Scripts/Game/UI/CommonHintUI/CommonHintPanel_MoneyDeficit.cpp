/*
 * Sells a missing resource in whole groups, with a row of the variable table giving the size and
 * the banknote price of a group. The shortage is turned into a number of groups and passed to
 * Offer, which a derived panel can override, and from there SetBuyNumber keeps it and redraws.
 * Price and Goods are worked out from that number on each call, so what is shown and what is
 * bought agree.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficit.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/PriceText.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/BuySuppliesModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_MoneyDeficit)

void CommonHintPanel_MoneyDeficit::OnCreated() {
    // Banknotes can change while the panel is open, and the price is marked by whether they
    // suffice.
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Banknote, this,
                                                         &CommonHintPanel_MoneyDeficit::ShowCost);
    cancel->Event_Clicked.Add(this, [] { CommonHintUICtrl::Close(); });
    confirm->Event_Clicked.Add(this, &CommonHintPanel_MoneyDeficit::OnConfirmBtnClick);
}

void CommonHintPanel_MoneyDeficit::SetCommonMoneyDeficitPanelShow(const Article& goods,
                                                                  std::function<void()> afterBuy) {
    // Must be set before Row is called, which looks up this id.
    goodsId = goods.id;
    buyAction = std::move(afterBuy);
    itemImg->SetSprite(SpriteAtlasMgr::GetObjectIcon(goodsId));
    const int64_t groupSize = Row().complementModCount;
    // The count is negative when something is missing. With groups of 100, 30 owned and 250 needed
    // it is -220, and (99 + 220) / 100 gives 3 groups. If nothing is missing, one group is still
    // offered.
    Offer(std::max<int64_t>(1, (groupSize - 1 - goods.count) / groupSize));  // rounded up
}

// Throws for what isn't sold: it would cost nothing.
const VariableTableData& CommonHintPanel_MoneyDeficit::Row() const {
    const auto* row = TableDataMgr::GetSingle<VariableTableData>(goodsId);
    if (row && row->complementModCount > 0 && row->complementCostLingshi > 0) return *row;
    throw std::invalid_argument(Format("resource {0} isn't sold in groups", goodsId));
}

Article CommonHintPanel_MoneyDeficit::Price() const {
    // The number of groups is 64 bits wide, and so is the product.
    return {gameNetworkData::Banknote, groupNum * Row().complementCostLingshi};
}

Article CommonHintPanel_MoneyDeficit::Goods() const { return {goodsId, groupNum * Row().complementModCount}; }

void CommonHintPanel_MoneyDeficit::SetBuyNumber(int64_t groups) {
    groupNum = groups;
    ShowCost();
}

void CommonHintPanel_MoneyDeficit::ShowCost() {
    const Article price = Price();
    const bool canPay = PlayerModel::PlayerAttributeGreaterThan(price.id, price.count);
    itemNumber->SetText(Format("x{0}", Goods().count));
    costCount->SetText(PriceText::Marked(Format("x{0}", price.count), canPay));
}

void CommonHintPanel_MoneyDeficit::OnConfirmBtnClick() {
    const Article price = Price();
    // Asked again at the click, whatever the mark on the price said.
    if (!PlayerModel::PlayerAttributeGreaterThan(price.id, price.count))
        return CommonHintUICtrl::ShowShortage(price);  // the dialog stays below
    // Copied because what follows may open this panel anew and replace the action. Closing comes
    // before the purchase, so that it can't hide a dialog which the action opens.
    const auto afterBuy = buyAction;
    CommonHintUICtrl::Close();
    BuySuppliesModel::BuySupplies(price, {Goods()});
    if (afterBuy) afterBuy();
}

}
