/*
 * Holds the references that FairShopUICtrl fills and listens to.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
}

namespace Game {

class Countdown;
class FairShopGoodsItem;
class PriceButton;

// The widgets of the market.
class FairShopView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Countdown> timeText;
    Engine::Ref<Engine::Button> helpBtn, closeBtn;
    Engine::Ref<PriceButton> refreshBtn;
    // In the order of the slots' fields, starting with field 1. The model draws up to nine groups,
    // so nine stalls are needed.
    std::vector<Engine::Ref<FairShopGoodsItem>> goodsList;

    BOOST_DESCRIBE_CLASS(FairShopView, (OrbFramework::BindableScriptlet),
                         (outLine, timeText, helpBtn, closeBtn, refreshBtn, goodsList), (), ())
};

}
