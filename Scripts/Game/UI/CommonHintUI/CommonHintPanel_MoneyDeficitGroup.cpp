#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficitGroup.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/AmountField.h"
#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/BuySuppliesModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_MoneyDeficitGroup)

constexpr int mostGroups = 999;

void CommonHintPanel_MoneyDeficitGroup::OnCreated() {
    amount->Event_Changed.Add(this, &CommonHintPanel_MoneyDeficitGroup::ShowCost);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Banknote, this,
                                                         &CommonHintPanel_MoneyDeficitGroup::ShowCost);
    cancel->Event_Clicked.Add(this, [] { CommonHintUICtrl::Close(); });
    confirm->Event_Clicked.Add(this, &CommonHintPanel_MoneyDeficitGroup::OnConfirmBtnClick);
}

void CommonHintPanel_MoneyDeficitGroup::SetCommonMoneyDeficitPanelShow(const Article& goods,
                                                                       std::function<void()> afterBuy) {
    goodsId = goods.id;
    buyAction = std::move(afterBuy);
    const int64_t groupSize = Row().complementModCount;
    currencyItemUICtrl->SetCurrencyInfo(gameNetworkData::Banknote);
    TextExpansion::SetText(currentBuyGroupNum, 139005003, groupSize, L10Mgr::GetText(Row().name));
    itemImg->SetSprite(SpriteAtlasMgr::GetObjectIcon(goodsId));
    amount->SetRange(1, mostGroups);
    amount->SetAmount((groupSize - 1 - goods.count) / groupSize);  // rounded up
}

// Throws for what isn't sold: it would cost nothing.
const VariableTableData& CommonHintPanel_MoneyDeficitGroup::Row() const {
    const auto* row = TableDataMgr::GetSingle<VariableTableData>(goodsId);
    if (row && row->complementModCount > 0 && row->complementCostLingshi > 0) return *row;
    throw std::invalid_argument(Format("resource {0} isn't sold in groups", goodsId));
}

Article CommonHintPanel_MoneyDeficitGroup::Price() const {
    return {gameNetworkData::Banknote, int64_t{amount->Amount()} * Row().complementCostLingshi};
}

void CommonHintPanel_MoneyDeficitGroup::ShowCost() {
    const Article price = Price();
    const bool canPay = PlayerModel::PlayerAttributeGreaterThan(price.id, price.count);
    itemCount->SetText(Format("x{0}", amount->Amount()));
    itemNumber->SetText(Format("x{0}", int64_t{amount->Amount()} * Row().complementModCount));
    costCount->SetText(Format("<color={0}>x{1}</color>", canPay ? "#90F716" : "#FF0018", price.count));
}

void CommonHintPanel_MoneyDeficitGroup::OnConfirmBtnClick() {
    const Article price = Price();
    if (!PlayerModel::PlayerAttributeGreaterThan(price.id, price.count))
        return CommonHintUICtrl::ShowShortage(price);  // the dialog stays below
    const auto afterBuy = buyAction;
    CommonHintUICtrl::Close();
    BuySuppliesModel::BuySupplies(price, {{goodsId, int64_t{amount->Amount()} * Row().complementModCount}});
    if (afterBuy) afterBuy();
}

}
