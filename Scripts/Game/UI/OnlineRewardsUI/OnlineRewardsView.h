/*
 * Holds the widget references that the online gifts' controller fills and listens to.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}

namespace Game {

class BaseItemUI;

// The widgets of the online gifts.
class OnlineRewardsView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Label> nextTimeText;
    Engine::Ref<Engine::Button> closeBtn, maskBtn, getBtn;
    std::vector<Engine::Ref<BaseItemUI>> rewardList;

    // A widget that isn't named in this list is unknown to Boost.Describe, even if it is declared
    // above.
    BOOST_DESCRIBE_CLASS(OnlineRewardsView, (OrbFramework::BindableScriptlet),
                         (outLine, nextTimeText, closeBtn, maskBtn, getBtn, rewardList), (), ())
};

}
