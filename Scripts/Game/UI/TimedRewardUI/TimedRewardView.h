/*
 * Holds references to the widgets of the timed gift screen; the controller fills them and listens
 * to their events.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class FatigueReward;

// The widgets of the gifts of the hour.
class TimedRewardView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Label> countTipValue;
    Engine::Ref<Engine::Button> closeButton;
    // In the order of the table: the first shows row 0, the second row 1.
    Engine::Ref<FatigueReward> fatigueReward, fatigueReward1;

    BOOST_DESCRIBE_CLASS(TimedRewardView, (OrbFramework::BindableScriptlet),
                         (outLine, countTipValue, closeButton, fatigueReward, fatigueReward1), (), ())
};

}
