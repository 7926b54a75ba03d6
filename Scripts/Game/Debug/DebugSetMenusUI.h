/*
 * Declares a component whose one toggle shows and sets whether the log gives output; it keeps no
 * state of its own.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Toggle;
}

namespace Game {

// The developers' page for the log.
class DebugSetMenusUI : public Engine::Component {
public:
    void OnCreated() override;

private:
    Engine::Ref<Engine::Toggle> highPerformanceToggle;
    BOOST_DESCRIBE_CLASS(DebugSetMenusUI, (Engine::Component), (), (), (highPerformanceToggle))
};

}
