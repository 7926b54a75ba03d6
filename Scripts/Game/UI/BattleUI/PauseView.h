/*
 * Holds the widgets of the pause screen and describes them for reflection.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
}

namespace Game {

class BaseItemUI;
class TwScrollView;

// The widgets of the pause screen.
class PauseView : public OrbFramework::BindableScriptlet {
public:
    // The drops object is shown only if the battle has brought something.
    Engine::Ref<Engine::SceneObject> outLine, drops;
    // Close and continue do the same; only buttonGoHome leaves the battle.
    Engine::Ref<Engine::Button> buttonClose, buttonGoHome, buttonContinue;
    std::vector<Engine::Ref<BaseItemUI>> items;
    Engine::Ref<TwScrollView> aPScrollView;  // for more drops than those

    BOOST_DESCRIBE_CLASS(PauseView, (OrbFramework::BindableScriptlet),
                         (outLine, drops, buttonClose, buttonGoHome, buttonContinue, items, aPScrollView), (), ())
};

}
