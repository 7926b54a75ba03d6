#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class TwScrollView;

// The widgets of the list of offers.
class RecommendGiftView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<TwScrollView> categoryScrollView, giftItemScrollView, cumulativeRechargeRewardsScrollView;

    BOOST_DESCRIBE_CLASS(RecommendGiftView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, categoryScrollView, giftItemScrollView,
                          cumulativeRechargeRewardsScrollView),
                         (), ())
};

}
