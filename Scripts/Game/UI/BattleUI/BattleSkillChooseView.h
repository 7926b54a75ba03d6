/*
 * Holds the widgets of the card choice and describes them for reflection, without any logic of its
 * own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
}

namespace Game {

class BattleSkillItem;

// The widgets of the bonus card screen.
class BattleSkillChooseView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> refreshButton;
    // Their number is the size of a hand.
    std::vector<Engine::Ref<BattleSkillItem>> battleSkillItems;

    // A new widget has to be named here, too, or reflection won't know it.
    BOOST_DESCRIBE_CLASS(BattleSkillChooseView, (OrbFramework::BindableScriptlet),
                         (outLine, refreshButton, battleSkillItems), (), ())
};

}
