#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class TwScrollView;

// The widgets of the tower's screen.
class TowerView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<TwScrollView> babelUIAPScrollView;  // the floors
    Engine::Ref<Engine::SceneObject> allCleared;    // says that none is left

    BOOST_DESCRIBE_CLASS(TowerView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, babelUIAPScrollView, allCleared), (), ())
};

}
