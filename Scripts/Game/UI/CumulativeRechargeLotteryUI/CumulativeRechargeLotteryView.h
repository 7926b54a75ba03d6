/*
 * Gathers the scene objects, buttons, labels and item widgets that the prize wheel works with, as
 * plain references without any logic. Most widget types are only declared ahead here, so code that
 * calls one must include that widget's own header.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class SkeletonView;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

class BaseItemUI;
class Countdown;

// The widgets of the wheel.
class CumulativeRechargeLotteryView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, time, rechargeSliderVfx, lotterArrowImage;
    Engine::Ref<Engine::Button> closeBtn, lotteryBtn;
    Engine::Ref<Engine::Label> leftCount, rechargeText;
    Engine::Ref<Countdown> timeLeft;
    Engine::Ref<OrbFramework::TwSlider> rechargeSlider;
    Engine::Ref<Engine::SkeletonView> heroSkeletal;
    std::vector<Engine::Ref<BaseItemUI>> rewardItems;
    std::vector<Engine::Ref<Engine::SceneObject>> rewardFlg;  // light up the sectors

    // Boost.Describe knows just the members listed here, so a new widget has to go into this list
    // as well as above.
    BOOST_DESCRIBE_CLASS(CumulativeRechargeLotteryView, (OrbFramework::BindableScriptlet),
                         (outLine, time, rechargeSliderVfx, lotterArrowImage, closeBtn, lotteryBtn, leftCount,
                          rechargeText, timeLeft, rechargeSlider, heroSkeletal, rewardItems, rewardFlg),
                         (), ())
};

}
