/*
 * Holds the widget references that PassScreen and its derived screens draw into, with no behaviour
 * of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class TwScrollView;

// The widgets that both passes have.
class PassView : public OrbFramework::BindableScriptlet {
public:
    // The widgets ending in 1 belong to Column::First, those ending in 2 to Column::Second.
    Engine::Ref<Engine::SceneObject> outLine, priceImage1, priceImage2, quickGetDot;
    Engine::Ref<Engine::Label> expendText, priceText1, priceText2, priceBtnText1, priceBtnText2;
    Engine::Ref<Engine::Button> priceBtn1, priceBtn2, backBtn, quickGetBtn;
    Engine::Ref<TwScrollView> rewardScrollView;

    // Reflection sees just the members named here, so a new widget has to be added to this list
    // too.
    BOOST_DESCRIBE_CLASS(PassView, (OrbFramework::BindableScriptlet),
                         (outLine, priceImage1, priceImage2, quickGetDot, expendText, priceText1, priceText2,
                          priceBtnText1, priceBtnText2, priceBtn1, priceBtn2, backBtn, quickGetBtn, rewardScrollView),
                         (), ())
};

}
