/*
 * Holds the references for the first gift's screen, whose texts, picture and rewards
 * FirstGiftUICtrl sets on each show.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class SkeletonView;
}

namespace Game {

class BaseItemUI;

// The widgets of the first gift.
class FirstGiftView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Label> topHintText1, buyBtnText, originalPriceText, discountText;
    // closeBtn and maskBtn do the same: both hide the screen.
    Engine::Ref<Engine::Button> buyBtn, closeBtn, maskBtn;
    Engine::Ref<Engine::SkeletonView> heroPainting;
    // Filled from the gift's whole list of awards, the hero included.
    std::vector<Engine::Ref<BaseItemUI>> giftItem;

    BOOST_DESCRIBE_CLASS(FirstGiftView, (OrbFramework::BindableScriptlet),
                         (outLine, topHintText1, buyBtnText, originalPriceText, discountText, buyBtn, closeBtn, maskBtn,
                          heroPainting, giftItem),
                         (), ())
};

}
