#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// The developers' page for the chain of tasks.
class DebugUI_ChapterSubInterface : public Engine::Component {
public:
    void OnCreated() override;

private:
    Engine::Ref<Engine::Button> taskUpdateButton;
    BOOST_DESCRIBE_CLASS(DebugUI_ChapterSubInterface, (Engine::Component), (), (), (taskUpdateButton))
};

}
