#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace Game {

// A speech bubble on the screen that goes by itself. From its pool:
//     PoolMgr_MessageDialogueWindow::Get()->InitUpAndDown(position, 1, text, 200, true);
class MessageDialogueWindow : public Engine::Component {
public:
    using Vector3 = Engine::Vector3;

    Engine::Event<MessageDialogueWindow&> Event_Over;

    // Above the point, or below it with direction -1. Goes back to its pool afterwards, or is only hidden.
    void InitUpAndDown(Vector3 position, int direction, std::string_view message, float maxWidth, bool recycle);
    // To the right of the point, or to its left with direction -1; as large as the text needs.
    void InitLeftAndRight(Vector3 position, int direction, std::string_view message, float maxWidth, bool recycle);

    void OnStep() override;

private:
    void Show(Engine::SceneObject& panel, Engine::SceneObject& other, Vector3 position, bool recycle);

    Engine::Ref<Engine::SceneObject> dialoguePanelUpAndDown, dialoguePanelLeftAndRight;
    Engine::Ref<Engine::Label> dialogueUpAndDownText, dialogueLeftAndRightText;
    bool autoHide = true, playAnimation = true;
    int minHight = 80, minWidth = 0;
    BOOST_DESCRIBE_CLASS(MessageDialogueWindow, (Engine::Component), (), (),
                         (dialoguePanelUpAndDown, dialoguePanelLeftAndRight, dialogueUpAndDownText,
                          dialogueLeftAndRightText, autoHide, playAnimation, minHight, minWidth))
    bool autoHideRecycle = true;
    float waitTime = 2;  // seconds
};

}
