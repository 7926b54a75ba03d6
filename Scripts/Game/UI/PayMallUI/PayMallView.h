/*
 * Holds the mall's widget references, which PayMallUICtrl wires up and switches between the two
 * pages.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Toggle;
}

namespace Game {

class TwScrollView;

// The widgets of the mall.
class PayMallView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, vipPrivilege, hintText;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::Toggle> payToggle, privilegeToggle;
    Engine::Ref<TwScrollView> diamondScrollView;

    // A widget added to the class must be named here as well, or reflection will not see it.
    BOOST_DESCRIBE_CLASS(PayMallView, (OrbFramework::BindableScriptlet),
                         (outLine, vipPrivilege, hintText, closeBtn, payToggle, privilegeToggle, diamondScrollView), (),
                         ())
};

}
