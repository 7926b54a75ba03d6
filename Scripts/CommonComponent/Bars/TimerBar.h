#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Label;
}

namespace Game {

// How long a timer still runs. Its last text stays.
class TimerBar : public OrbFramework::BindableScriptlet {
public:
    void Show(int newTimer) { timer = newTimer; }

    void OnCreated() override;
    void OnStep() override;

private:
    Engine::Ref<Engine::Label> timeCountText;
    BOOST_DESCRIBE_CLASS(TimerBar, (OrbFramework::BindableScriptlet), (), (), (timeCountText))
    int timer = 0;
};

}
