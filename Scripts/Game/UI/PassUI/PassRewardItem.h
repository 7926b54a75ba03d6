#pragma once

#include "Engine/Scene/Component.h"

#include <string>
#include <vector>

namespace Engine {
class Image;
class Label;
}

namespace Game {

class BaseItemUI;
struct PassStep;

// A step of a pass with its three gifts. Steps out of reach are dark.
class PassRewardItem : public Engine::Component {
public:
    void SetPassRewardItemShow(const PassStep& step);

private:
    std::string background;  // a sprite, without "Light" or "Dark"
    Engine::Ref<Engine::Image> backBg, leveBackBg;
    Engine::Ref<Engine::Label> conditionText, conditionCountText;
    Engine::Ref<Engine::SceneObject> sliderFront;
    std::vector<Engine::Ref<BaseItemUI>> rewardItem;
    BOOST_DESCRIBE_CLASS(PassRewardItem, (Engine::Component), (), (),
                         (background, backBg, leveBackBg, conditionText, conditionCountText, sliderFront, rewardItem))
};

}
