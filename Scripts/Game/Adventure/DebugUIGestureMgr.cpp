/*
 * Raises the event for the debug interface from a key or a swipe, and sets the map camera's first
 * view.
 */
#include "Scripts/Game/Adventure/DebugUIGestureMgr.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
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

void DebugUIGestureMgr::OnStep() {
    if (!Input::WentDown(Key::Z)) return;
    // Flips between 0 and 1, so presses raise true and false in turn. Swipes do not change it.
    clickKeyCount = 1 - clickKeyCount;
    Event_OpenDebugUI.Raise(clickKeyCount == 1);
}

void DebugUIGestureMgr::OnSwipe(const SwipeGesture& gesture) {
    // A negative y raises true, a positive one false; a purely sideways swipe raises nothing.
    if (gesture.fingerCount >= 3 && gesture.direction.y != 0) Event_OpenDebugUI.Raise(gesture.direction.y < 0);
}

}
