#pragma once

#include "Engine/Scene/Component.h"

#include <gameNetworkData.pb.h>

namespace Engine {
class Button;
class Label;
}

namespace Game {

class BaseItemUI;
class PriceButton;

// Something for sale for points: how much, how often still, and its price.
class ScoreShopItem : public Engine::Component {
public:
    using Offer = gameNetworkData::BonusShopItemData;

    void SetScoreShopIemInfo(const Offer& newOffer);

    void OnCreated() override;

private:
    void OnBuyItemHandler();

    Engine::Ref<PriceButton> btnClickItem;
    Engine::Ref<BaseItemUI> baseItem;
    Engine::Ref<Engine::SceneObject> count;  // the pill around the text
    Engine::Ref<Engine::Label> buyCountText;
    Engine::Ref<Engine::Button> mask;  // over what is sold out
    BOOST_DESCRIBE_CLASS(ScoreShopItem, (Engine::Component), (), (),
                         (btnClickItem, baseItem, count, buyCountText, mask))
    Offer offer;  // as it is shown: the shop's own may be drawn anew while the player decides
};

}
