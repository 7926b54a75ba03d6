/*
 * Holds references to the widgets of the avatar screen, which its controller wires and fills.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class TwScrollView;

// The widgets of the choice of avatars.
class HeadIconChooseView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    // Both buttons do the same: they hide the screen.
    Engine::Ref<Engine::Button> closeBtn, buttonConfirm;
    Engine::Ref<TwScrollView> aPScrollView;

    BOOST_DESCRIBE_CLASS(HeadIconChooseView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, buttonConfirm, aPScrollView), (), ())
};

}
