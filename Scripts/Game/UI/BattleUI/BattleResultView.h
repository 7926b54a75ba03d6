/*
 * Holds the widget references of the result screen for its controller, which hooks up the close
 * button, the rewards' next button and the four advice buttons when it is created.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
}

namespace Game {

class BattleRewards;

// The widgets of the result screen.
class BattleResultView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<BattleRewards> rewards;
    Engine::Ref<Engine::Button> feedHeroes, openChests, learnTalents, recruitHeroes;  // after a defeat

    BOOST_DESCRIBE_CLASS(BattleResultView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, rewards, feedHeroes, openChests, learnTalents, recruitHeroes), (), ())
};

}
