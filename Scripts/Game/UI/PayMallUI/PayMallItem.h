/*
 * Declares the cell for one diamond pack, which the mall's scroll view fills by position and table
 * row.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
struct PurchaseTableData;
}

namespace Game {

// A pack of diamonds in the mall.
class PayMallItem : public Engine::Component {
public:
    void OnCreated() override;
    void SetPayMallItem(int index, const OrbFramework::PurchaseTableData& row);

private:
    Engine::Ref<Engine::Image> diamondIcon;
    Engine::Ref<Engine::Label> diamondNumberTxt, presentTxt, buyBtnTxt;
    Engine::Ref<Engine::SceneObject> freeGift;
    Engine::Ref<Engine::Button> buyBtn;
    // Describes the widget references for reflection. purchaseId is not among them: it is 0 until
    // SetPayMallItem stores a row's id.
    BOOST_DESCRIBE_CLASS(PayMallItem, (Engine::Component), (), (),
                         (diamondIcon, diamondNumberTxt, presentTxt, buyBtnTxt, freeGift, buyBtn))
    int purchaseId = 0;
};

}
