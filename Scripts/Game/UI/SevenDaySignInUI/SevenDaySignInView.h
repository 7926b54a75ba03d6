/*
 * Holds the widgets that the controller reads and drives, and has no logic of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
}

namespace Game {

class SignInRewardItem;

// The widgets of the sign-in.
class SevenDaySignInView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, maskBtn;
    // The position is the day from 0, and the controller hands it to the model as such.
    std::vector<Engine::Ref<SignInRewardItem>> rewardList;

    BOOST_DESCRIBE_CLASS(SevenDaySignInView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, maskBtn, rewardList), (), ())
};

}
