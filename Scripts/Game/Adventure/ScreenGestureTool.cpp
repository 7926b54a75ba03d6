/*
 * Turns drags and pinches into moves and zooms of the map camera. OnCreated subscribes to the
 * gesture events; Pan turns their pixels into a target, and MoveCameraInstant holds that target in
 * range and raises the way travelled. When a gesture ends, the camera may glide on, and it is sent
 * back to a place within the view range. The state of the game matters throughout: gestures are
 * ignored in some states, and the map editor has no limits. The same class also lets the camera
 * follow something that is dragged over the map.
 */
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Adventure/BoundaryLimit.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ScreenGestureTool)

void ScreenGestureTool::OnCreated() {
    Instance = this;
    Gestures::Event_Drag.Add(this, &ScreenGestureTool::OnDrag);
    Gestures::Event_Pinch.Add(this, &ScreenGestureTool::OnPinch);
}

// ---- cameras ----

static Camera& FindCamera(Ref<Camera>& camera, std::string_view name) {
    // A reference that is already set skips the search, so the scene is only looked through while
    // it is empty.
    if (!camera)
        if (SceneObject* object = Scene::Find(name)) camera = object->Get<Camera>();
    return *camera;
}

Camera& ScreenGestureTool::MapCamera() { return FindCamera(mapCamera, "MapCamera"); }
Camera& ScreenGestureTool::UICamera() { return FindCamera(uiCamera, "UICamera"); }
Camera& ScreenGestureTool::AdventureCamera() { return FindCamera(adventureCamara, "AdventureCamera"); }

// ---- staying in range ----

// The map editor's camera goes wherever it likes.
bool ScreenGestureTool::HasLimits() const { return GameMgr::CurrentState() != GameState::MapEditor; }

// Where the range is smaller than the view, its lower left edges hold.
Vector2 ScreenGestureTool::KeepInRange(Vector2 position) {
    // The middle of the view has to stay half a view away from each edge: a range from -20 to 20
    // with half a view of 8 leaves -12 to 12.
    Vector2 low = ViewRange().Min() + HalfView(), high = ViewRange().Max() - HalfView();
    auto keep = [](float value, float from, float to) {
        // With a range from -5 to 5 and the same 8, from is 3 and to is -3. The inner max lifts to
        // up to 3, so every value ends at 3. A plain std::clamp must not be given bounds that are
        // the wrong way round.
        return value < from ? from : std::min(value, std::max(from, to));
    };
    return {keep(position.x, low.x, high.x), keep(position.y, low.y, high.y)};
}

float ScreenGestureTool::CorrectScale(float size) const {
    return std::clamp(size, minOrthographicSizeLimit, maxOrthographicSizeLimit);
}

void ScreenGestureTool::MoveCameraInstant(Vector2 target) {
    isCameraMoving = false;
    Transform& camera = MapCamera().GetTransform();
    if (!HasLimits()) return camera.SetPosition({target, cameraDepth});
    // Taken before the move, so that listeners learn the way really travelled, which is shorter
    // than the one asked for when the range cuts it off.
    Vector3 before = camera.Position();
    camera.SetPosition({KeepInRange(target), cameraDepth});
    Event_CameraMove.Raise(camera.Position() - before);
}

void ScreenGestureTool::EnsureCameraInViewRangeElastic() {
    if (HasLimits()) ReturnTo(KeepInRange(Place()));
}

// ---- gestures ----

bool ScreenGestureTool::IsGestureDisabled() const {
    return GameMgr::CurrentState() == GameState::AdventureScene || AnimMgr::IsPlayingSceneSwitchAnimation() ||
           MapCameraBase::IsGestureDisabled();
}

bool ScreenGestureTool::Pan(Vector2 delta) {
    constexpr float MOVE_CAMERA_EXCEED = 1.5f;
    // Subtracted, because the camera must go against the finger for the map to go with it.
    Vector2 target = Place() - delta * PixelToOrthographicSizeRatio();
    MoveCameraInstant(target);
    // Tests the target that was asked for, since the camera itself has already been held in range
    // by now.
    return HasLimits() && ClampPosition(target, 0) != ClampPosition(target, MOVE_CAMERA_EXCEED);
}

void ScreenGestureTool::OnDrag(const DragGesture& gesture) {
    if (IsGestureDisabled()) return;
    Tweens::KillAll(MapCamera().Owner());
    switch (gesture.phase) {
    case GesturePhase::Started: StopGlide(); return Event_DragStart.Raise();
    case GesturePhase::Updated: return Event_Dragging.Raise(Pan(gesture.delta));
    case GesturePhase::Ended:
        // The listeners are asked first: if the answer is true, StartGlide isn't even called. The
        // return into the range below happens either way.
        if (!Event_DragEnd.Raise() && StartGlide(gesture.delta))
            Debug::LogI("CameraDebug", "ScreenGestureTool:shouldMoveAfterDragEnd set to true");
        EnsureCameraInViewRangeElastic();
    }
}

void ScreenGestureTool::OnPinch(const PinchGesture& gesture) {
    if (IsGestureDisabled()) return;
    Tweens::KillAll(MapCamera().Owner());
    if (gesture.phase == GesturePhase::Started) {
        StopGlide();
        StopSpringBack();
    }
    if (gesture.phase == GesturePhase::Updated) {
        // The size is set before Pan, so that the pan already runs with the new zoom. Pan's result
        // is dropped, as a pinch doesn't raise Event_Dragging.
        MapCamera().SetOrthographicSize(ClampToExceededRest(PinchedSize(gesture.gapDelta)));
        Pan(gesture.centerDelta);
        Event_OnPinch.Raise();
    }
    if (gesture.phase == GesturePhase::Ended) {
        if (HasLimits()) SpringBack();
        EnsureCameraInViewRangeElastic();
    }
}

void ScreenGestureTool::OnLateStep() {
    // The order of the test matters: during a scene switch Glide isn't called at all, so the glide
    // doesn't advance.
    if (!AnimMgr::IsPlayingSceneSwitchAnimation() && Glide()) Event_DragNoJuge.Raise();
}

// ---- following what is dragged ----

void ScreenGestureTool::MoveCameraToIncludePosition(Vector2 position) {
    // The strip comes before the edge test and replaces the position. It is a place in the UI
    // camera's world, so it goes through the screen to become one in the map camera's world.
    if (auto strip = BoundaryLimit::CheckCanMoveCamer())
        Follow(MapCamera().ScreenToWorld(UICamera().WorldToScreen(*strip)));
    else if (IsAtEdge(position))
        Follow(position);
}

void ScreenGestureTool::MoveCameraWhenDraggingOnScreenEdge() {
    MoveCameraToIncludePosition(MapCamera().ScreenToWorld(Input::Pointer().position));
}

}
