/*
 * Holds the widget references that the controller of the adventures' screen works through: the
 * frame it animates, the close button and the list it fills.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class TwScrollView;

// The widgets of the adventures' screen.
class AdventureSelectView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<TwScrollView> selectAPScrollView;

    BOOST_DESCRIBE_CLASS(AdventureSelectView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, selectAPScrollView), (), ())
};

}
