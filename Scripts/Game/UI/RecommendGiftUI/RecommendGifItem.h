/*
 * Declares the list item for one pushed gift. It shares the gift with the model through
 * RecommendedGiftRef, so a tap acts on the same gift that is shown.
 */
#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class Countdown;
class TwScrollView;

// A pushed gift in the list of offers. A tap beside the button shows it large.
class RecommendGifItem : public Engine::Component {
public:
    void OnCreated() override;
    // Comes before any tap, since both buttons use the gift set here.
    void SetRecommendGiftItemInfo(const RecommendedGiftRef& newGift);

private:
    // Reads the gift, which must be set first.
    void ShowDiscount();

    Engine::Ref<Engine::Label> giftTitle, giftBuyLimit, discountPriceText;
    // These are switched as a whole: the first for gifts that expire, the second for those with a
    // discount.
    Engine::Ref<Engine::SceneObject> giftShowTimeGo, discountPriceGo;
    Engine::Ref<Countdown> giftShowTime;
    Engine::Ref<Engine::Button> selfBtn;
    Engine::Ref<PriceButton> buyBtn;
    Engine::Ref<TwScrollView> rewardItemList;
    BOOST_DESCRIBE_CLASS(RecommendGifItem, (Engine::Component), (), (),
                         (giftTitle, giftBuyLimit, discountPriceText, giftShowTimeGo, discountPriceGo, giftShowTime,
                          selfBtn, buyBtn, rewardItemList))
    RecommendedGiftRef gift;
};

}
