#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// A panel for trying things on the home screen. Its hidden button draws the next chest's piece without a chest.
class CommonMainSceneObjectCtrl : public Engine::Component {
public:
    void OnCreated() override;

private:
    void GetNewEquipClickHandler();
    void OnTaskButtonHandler() {}  // free for whatever is being tried

    Engine::Ref<Engine::Button> taskButton, GetNewEquipButton;
    Engine::Maybe<Engine::Button> taskDescribeButton;
    Engine::Maybe<Engine::SceneObject> taskPanel;
    BOOST_DESCRIBE_CLASS(CommonMainSceneObjectCtrl, (Engine::Component), (), (),
                         (taskButton, GetNewEquipButton, taskDescribeButton, taskPanel))
};

}
