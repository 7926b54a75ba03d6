/*
 * Gives other code typed references to the widgets of one screen and has no behaviour of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Image;
class SkeletonView;
}

namespace Game {

class TwScrollView;

// The widgets of the list of offers.
class RecommendGiftView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, heroStage;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::Image> heroImg;
    Engine::Ref<Engine::SkeletonView> heroPainting;
    Engine::Ref<TwScrollView> categoryScrollView, giftItemScrollView, cumulativeRechargeRewardsScrollView;

    // The Boost.Describe list is kept by hand, so a new reference added above has to be named here
    // too, among the public members.
    BOOST_DESCRIBE_CLASS(RecommendGiftView, (OrbFramework::BindableScriptlet),
                         (outLine, heroStage, heroImg, heroPainting, closeBtn, categoryScrollView, giftItemScrollView,
                          cumulativeRechargeRewardsScrollView),
                         (), ())
};

}
