#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <functional>

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct VariableTableData;
}

namespace Game {

class AmountField;
class CurrencyItemUICtrl;

// Sells a resource that the player is short of, in groups for banknotes.
class CommonHintPanel_MoneyDeficitGroup : public Engine::Component {
public:
    using Article = OrbFramework::Article;

    void OnCreated() override;
    // The goods' count is what the player has less what is needed. The action runs after a purchase.
    void SetCommonMoneyDeficitPanelShow(const Article& goods, std::function<void()> afterBuy);

private:
    const OrbFramework::VariableTableData& Row() const;
    Article Price() const;
    void ShowCost();
    void OnConfirmBtnClick();

    Engine::Ref<CurrencyItemUICtrl> currencyItemUICtrl;
    Engine::Ref<AmountField> amount;  // groups
    Engine::Ref<Engine::Label> currentBuyGroupNum, itemNumber, itemCount, costCount;
    Engine::Ref<Engine::Image> itemImg;
    Engine::Ref<Engine::Button> cancel, confirm;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_MoneyDeficitGroup, (Engine::Component), (), (),
                         (currencyItemUICtrl, amount, currentBuyGroupNum, itemNumber, itemCount, costCount, itemImg,
                          cancel, confirm))
    int goodsId = 0;
    std::function<void()> buyAction;
};

}
