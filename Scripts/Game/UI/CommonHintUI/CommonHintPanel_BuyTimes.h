/*
 * Offers refills of energy in a panel of the hint dialog, which calls SetCommonBuyTimesPanelShow
 * each time it opens it.
 */
#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class AmountField;
class PriceButton;

// Sells energy: some refills a day for banknotes, some for a look at an advert.
class CommonHintPanel_BuyTimes : public Engine::Component {
public:
    void OnCreated() override;
    void SetCommonBuyTimesPanelShow();

private:
    // Shared by the range of the amount, the state of the buy button and the text about what is
    // left, so that they agree.
    static int RemainCount();
    OrbFramework::Article Price() const;
    OrbFramework::Article Energy() const;
    void UpdateBuyTimes();
    void ShowCounts();
    void OnBuyBtnClick();
    void OnAdBtnClick();

    // Price and Energy read it on each call, so no stored total can fall behind it.
    Engine::Ref<AmountField> amount;  // refills
    Engine::Ref<Engine::Label> confirmText, remainText, vipBuyText, adBuyCountText;
    Engine::Ref<PriceButton> buyBtn;
    Engine::Ref<Engine::Button> adBtn;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_BuyTimes, (Engine::Component), (), (),
                         (amount, confirmText, remainText, vipBuyText, adBuyCountText, buyBtn, adBtn))
};

}
