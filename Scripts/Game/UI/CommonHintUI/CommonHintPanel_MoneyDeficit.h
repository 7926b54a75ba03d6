#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <cstdint>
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

// Sells a resource that the player is short of, in groups for banknotes: as many as are missing. The panels that build
// on it let the player choose; the template says which of them the dialog has.
class CommonHintPanel_MoneyDeficit : public Engine::Component {
public:
    using Article = OrbFramework::Article;

    void OnCreated() override;
    // The goods' count is what the player has less what is needed. The action runs after a purchase.
    void SetCommonMoneyDeficitPanelShow(const Article& goods, std::function<void()> afterBuy);

protected:
    virtual void Offer(int64_t missingGroups) { SetBuyNumber(missingGroups); }
    void SetBuyNumber(int64_t groups);
    const OrbFramework::VariableTableData& Row() const;

private:
    Article Price() const;
    Article Goods() const;
    void ShowCost();
    void OnConfirmBtnClick();

    Engine::Ref<Engine::Label> itemNumber, costCount;
    Engine::Ref<Engine::Image> itemImg;
    Engine::Ref<Engine::Button> cancel, confirm;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_MoneyDeficit, (Engine::Component), (), (),
                         (itemNumber, costCount, itemImg, cancel, confirm))
    int goodsId = 0;
    int64_t groupNum = 1;
    std::function<void()> buyAction;
};

}
