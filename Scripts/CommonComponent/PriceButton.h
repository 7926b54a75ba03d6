#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// Sells for goods, on the template ButtonPrice, or on ButtonBuy with words. The amount is red while the player can't
// pay; a tap then leads to where more comes from. Offers that may cost money instead have it, too.
//     {"name": "buyBtn", "template": "ButtonPrice", "PriceButton": {}}
//     buyBtn->SetPrice({gameNetworkData::Banknote, 60});
//     buyBtn->Event_Buy.Add(this, &Offer::Buy);      takes the price
class PriceButton : public Engine::Component {
public:
    Engine::Event<> Event_Buy;
    Engine::Event<> Event_Short;  // before the way to more opens
    void SetPrice(const OrbFramework::Article& newPrice);
    // The text of a sum, on the plain button: the two kinds of paying never look alike.
    void SetMoneyPrice(int priceText);
    // Costs a look at an advert instead.
    void SetAdvert();
    // Nothing is left to buy: a tap only says so. 0 sells again.
    void SetSoldOut(int newReason) { soldOutReason = newReason; }

    void OnCreated() override;

private:
    void SetFace(const char* sprite, bool isOnInk = true);
    bool CanPay() const;
    void ShowAmount();
    void OnClick();

    Engine::Color payable{1, 1, 1};
    Engine::Ref<Engine::Image> well, icon;
    Engine::Ref<Engine::Label> label;
    BOOST_DESCRIBE_CLASS(PriceButton, (Engine::Component), (), (), (payable, well, icon, label))
    OrbFramework::Article price;
    int soldOutReason = 0;  // a text
};

}
