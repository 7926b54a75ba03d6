#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class ButtonChooseItem;
class TwScrollView;

// The widgets of the choice of a server.
class ServerSelectView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> clostBtn;
    Engine::Ref<ButtonChooseItem> btnHistory, btnRecommend;
    Engine::Ref<TwScrollView> serverListScrollView, serviceListScrollView;  // areas, and the servers of one

    BOOST_DESCRIBE_CLASS(ServerSelectView, (OrbFramework::BindableScriptlet),
                         (outLine, clostBtn, btnHistory, btnRecommend, serverListScrollView, serviceListScrollView), (),
                         ())
};

}
