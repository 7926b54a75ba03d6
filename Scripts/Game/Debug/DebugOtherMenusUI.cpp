/*
 * Shows the map camera's place and size at each step and lets its limits be edited. ShowCamera
 * copies the present limits from ScreenGestureTool into six input fields and opens the panel;
 * ChangeCamera parses them all, writes them back to the tool and closes it. The page keeps no copy
 * of the limits.
 */
#include "Scripts/Game/Debug/DebugOtherMenusUI.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(DebugOtherMenusUI)

void DebugOtherMenusUI::OnCreated() {
    setCameraButton->Event_Clicked.Add(this, &DebugOtherMenusUI::ShowCamera);
    changeCameraButton->Event_Clicked.Add(this, &DebugOtherMenusUI::ChangeCamera);
}

void DebugOtherMenusUI::OnStep() {
    // Taken from the tool at each step, so ScreenGestureTool::Instance must exist while this page
    // is active.
    const Engine::Camera& camera = ScreenGestureTool::Instance->MapCamera();
    Engine::Vector3 place = camera.GetTransform().Position();
    currentText->SetText(Format("Postion:({0:0.00}, {1:0.00}, {2:0.00}) orthographicSize:{3:0.00}", place.x, place.y,
                                place.z, camera.OrthographicSize()));
}

void DebugOtherMenusUI::ShowCamera() {
    const ScreenGestureTool& tool = *ScreenGestureTool::Instance;
    Engine::Rect range = tool.ViewRange();
    inputFieldX->SetText(ToText(range.x));
    inputFieldY->SetText(ToText(range.y));
    inputFieldW->SetText(ToText(range.width));
    inputFieldH->SetText(ToText(range.height));
    inputFieldMin->SetText(ToText(tool.minOrthographicSize));
    inputFieldMax->SetText(ToText(tool.maxOrthographicSize));
    cameraObjectInfo->SetActive(true);
}

// What isn't a number leaves everything as it is.
void DebugOtherMenusUI::ChangeCamera() {
    float values[6];
    // The order fixes what each index means below: 0 to 3 are the view range, 4 and 5 the sizes.
    const Input inputs[] = {inputFieldX, inputFieldY, inputFieldW, inputFieldH, inputFieldMin, inputFieldMax};
    for (size_t i = 0; i < std::size(inputs); i++) {
        auto value = ParseNumber<float>(inputs[i]->Text());
        // Nothing has been applied yet, so one bad field can't leave half the settings changed,
        // and the panel stays open to correct it.
        if (!value) return;
        values[i] = *value;
    }
    ScreenGestureTool& tool = *ScreenGestureTool::Instance;
    tool.SetViewRange(values[0], values[1], values[2], values[3]);
    // The size and its limit are set to the same number, here and for the maximum.
    tool.minOrthographicSize = tool.minOrthographicSizeLimit = values[4];
    tool.maxOrthographicSize = tool.maxOrthographicSizeLimit = values[5];
    cameraObjectInfo->SetActive(false);
}

}
