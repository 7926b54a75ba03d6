/*
 * Bundles the widget references of the long text screen and describes them for reflection, without
 * behaviour of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
class ScrollRect;
}

namespace Game {

// The widgets of the screen for long texts.
class SimpelView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, tipBgBtn;
    Engine::Ref<Engine::Label> titleText, contentText;
    Engine::Ref<Engine::ScrollRect> scrollRect;

    // A widget added above must be named here as well, or reflection won't see it.
    BOOST_DESCRIBE_CLASS(SimpelView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, tipBgBtn, titleText, contentText, scrollRect), (), ())
};

}
