/*
 * Declares a page with two buttons, a panel of six input fields and a label; the buttons' handlers
 * are private, as OnCreated connects them.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class InputField;
class Label;
}

namespace Game {

// The developers' page for the map camera: where it is, and how far it may go.
class DebugOtherMenusUI : public Engine::Component {
public:
    void OnCreated() override;
    void OnStep() override;

private:
    void ShowCamera();
    void ChangeCamera();

    using Input = Engine::Ref<Engine::InputField>;
    Engine::Ref<Engine::Button> setCameraButton, changeCameraButton;
    // Holds the panel that ShowCamera opens and ChangeCamera closes once all six numbers parse.
    Engine::Ref<Engine::SceneObject> cameraObjectInfo;
    Input inputFieldX, inputFieldY, inputFieldW, inputFieldH, inputFieldMin, inputFieldMax;
    // Rewritten at each step, whether the panel is open or not.
    Engine::Ref<Engine::Label> currentText;
    BOOST_DESCRIBE_CLASS(DebugOtherMenusUI, (Engine::Component), (), (),
                         (setCameraButton, changeCameraButton, cameraObjectInfo, inputFieldX, inputFieldY, inputFieldW,
                          inputFieldH, inputFieldMin, inputFieldMax, currentText))
};

}
