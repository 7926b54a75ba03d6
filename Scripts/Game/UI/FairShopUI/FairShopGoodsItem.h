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

// A stall of the market: something for sale, or nothing yet.
class FairShopGoodsItem : public Engine::Component {
public:
    using Slot = gameNetworkData::FairShopGoodsData;

    void SetFairShopGoodsItemShow(const Slot& newSlot);
    void ShowEmpty();

    void OnCreated() override;

private:
    void OnBuyBtnClick();

    Engine::Ref<Engine::SceneObject> goods, mask, discount, soldOut;
    Engine::Ref<Engine::Label> goodsNameText, discountText;
    Engine::Ref<BaseItemUI> goodsItem;
    Engine::Ref<PriceButton> buyBtn;
    Engine::Ref<Engine::Button> maskBtn;
    BOOST_DESCRIBE_CLASS(FairShopGoodsItem, (Engine::Component), (), (),
                         (goods, mask, discount, soldOut, goodsNameText, discountText, goodsItem, buyBtn, maskBtn))
    Slot slot;  // as it is shown: the market's own may be drawn anew while the player decides
};

}
