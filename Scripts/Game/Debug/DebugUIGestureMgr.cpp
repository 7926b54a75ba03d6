/*
 * Turns a swipe or a key press into one event that says whether to open or close the menu; it
 * doesn't know the menu itself. OnStart also sets up the map camera through ScreenGestureTool.
 */
#include "Scripts/Game/Debug/DebugUIGestureMgr.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/InputField.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(DebugUIGestureMgr)

void DebugUIGestureMgr::OnCreated() {
    Instance = this;
    Gestures::Event_Swipe.Add(this, &DebugUIGestureMgr::OnSwipe);
}

void DebugUIGestureMgr::OnStart() {
    Camera& camera = ScreenGestureTool::Instance->MapCamera();
    camera.SetOrthographicSize(18);
    camera.GetTransform().SetPosition({0, 15, -10});
}

// A name may hold the letter, too.
static bool IsTyping() {
    // Nothing selected, or something without an input field, counts as not typing.
    const SceneObject* selected = Input::Selected();
    const auto* field = selected ? selected->Get<InputField>() : nullptr;
    return field && field->IsEditing();
}

void DebugUIGestureMgr::OnStep() {
    if (!Input::WentDown(Key::Z) || IsTyping()) return;
    // Goes from 0 to 1 and back, so the first press asks to open and the second to close.
    clickKeyCount = 1 - clickKeyCount;
    Event_OpenDebugUI.Raise(clickKeyCount == 1);
}

void DebugUIGestureMgr::OnSwipe(const SwipeGesture& gesture) {
    // A swipe straight to the side has no y and is ignored, as it says neither open nor close.
    if (gesture.fingerCount >= 3 && gesture.direction.y != 0) Event_OpenDebugUI.Raise(gesture.direction.y < 0);
}

}
