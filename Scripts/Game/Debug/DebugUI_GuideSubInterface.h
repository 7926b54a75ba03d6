#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// The developers' page for the tutorial: ends it.
class DebugUI_GuideSubInterface : public Engine::Component {
public:
    void OnCreated() override;

private:
    Engine::Ref<Engine::Button> skipGuideButtton;
    BOOST_DESCRIBE_CLASS(DebugUI_GuideSubInterface, (Engine::Component), (), (), (skipGuideButtton))
};

}
