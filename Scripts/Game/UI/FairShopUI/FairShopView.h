#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}

namespace Game {

class Countdown;
class FairShopGoodsItem;

// The widgets of the market.
class FairShopView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Countdown> timeText;
    Engine::Ref<Engine::Label> refreshPriceText;
    Engine::Ref<Engine::Button> helpBtn, closeBtn, refreshBtn;
    std::vector<Engine::Ref<FairShopGoodsItem>> goodsList;

    BOOST_DESCRIBE_CLASS(FairShopView, (OrbFramework::BindableScriptlet),
                         (outLine, timeText, refreshPriceText, helpBtn, closeBtn, refreshBtn, goodsList), (), ())
};

}
