#include "Scripts/Game/Adventure/ScreenGestureTool.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include <algorithm>
#include <cmath>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ScreenGestureTool)

static constexpr float MAX_SIZE_EXCEED = 1.5f, MIN_SIZE_EXCEED = .5f;  // so far a pinch goes beyond the rest range
static constexpr float MOVE_CAMERA_EXCEED = 1.5f;
static constexpr float cameraDepth = -10;

void ScreenGestureTool::OnCreated() {
    Instance = this;
    Gestures::Event_Drag.Add(this, &ScreenGestureTool::OnDrag);
    Gestures::Event_Pinch.Add(this, &ScreenGestureTool::OnPinch);
}

// ---- cameras ----

static Camera& FindCamera(Ref<Camera>& camera, std::string_view name) {
    if (!camera)
        if (SceneObject* object = Scene::Find(name)) camera = object->Get<Camera>();
    return *camera;
}

Camera& ScreenGestureTool::MapCamera() { return FindCamera(mapCamera, "MapCamera"); }
Camera& ScreenGestureTool::UICamera() { return FindCamera(uiCamera, "UICamera"); }
Camera& ScreenGestureTool::AdventureCamera() { return FindCamera(adventureCamara, "AdventureCamera"); }

Vector2 ScreenGestureTool::MapCameraPos() { return Instance->MapCamera().GetTransform().Position(); }

float ScreenGestureTool::PixelToOrthographicSizeRatio() {
    return MapCamera().OrthographicSize() / std::min(Screen::Size().x, Screen::Size().y);
}

Vector2 ScreenGestureTool::HalfView() {
    float size = MapCamera().OrthographicSize();
    return {size * Screen::Size().x / Screen::Size().y, size};
}

// ---- staying in range ----

static bool IsInMapEditor() { return GameMgr::CurrentState() == GameState::MapEditor; }

static float ClampToRange(float value, float low, float high) {
    if (low > high) low = high = (low + high) / 2;
    return std::clamp(value, low, high);
}

Vector2 ScreenGestureTool::ClampPosition(Vector2 position, float exceed) {
    Vector2 low = viewRange.Min() + HalfView() - Vector2{exceed, exceed};
    Vector2 high = viewRange.Max() - HalfView() + Vector2{exceed, exceed};
    return {ClampToRange(position.x, low.x, high.x), ClampToRange(position.y, low.y, high.y)};
}

// Where the range is smaller than the view, its lower left edges hold.
Vector2 ScreenGestureTool::KeepInRange(Vector2 position) {
    Vector2 low = viewRange.Min() + HalfView(), high = viewRange.Max() - HalfView();
    auto keep = [](float value, float from, float to) {
        return value < from ? from : std::min(value, std::max(from, to));
    };
    return {keep(position.x, low.x, high.x), keep(position.y, low.y, high.y)};
}

bool ScreenGestureTool::MoveCameraInstant(Vector2 target, bool flexible) {
    isCameraMoving = false;
    Transform& camera = MapCamera().GetTransform();
    Vector3 before = camera.Position();
    if (IsInMapEditor()) {
        camera.SetPosition({target, cameraDepth});
        return false;
    }
    bool isOutside = flexible && ClampPosition(target, 0) != ClampPosition(target, MOVE_CAMERA_EXCEED);
    camera.SetPosition({KeepInRange(target), cameraDepth});
    Event_CameraMove.Raise(camera.Position() - before);
    return isOutside;
}

void ScreenGestureTool::EnsureCameraInViewRangeElastic() {
    if (IsInMapEditor()) return;
    SceneObject& camera = MapCamera().Owner();
    Vector2 place = camera.transform.Position(), inside = KeepInRange(place);
    if (place == inside) return;
    StopGlide();
    MoveTo(camera, {inside, cameraDepth}, correctPosTime);
}

// ---- gestures ----

bool ScreenGestureTool::IsGestureDisabled() const {
    if (GameMgr::CurrentState() == GameState::AdventureScene || isCameraMoving) return true;
    bool isSound = maxOrthographicSize >= minOrthographicSize && maxOrthographicSizeLimit >= minOrthographicSizeLimit;
    if (!isSound) Debug::LogWarningFormat("Orthographic值设置错误");
    return !isSound;
}

void ScreenGestureTool::StopGlide() {
    shouldMoveAfterDragEnd = false;
    dragEndDeltaMove = {};
}

void ScreenGestureTool::OnDrag(const DragGesture& gesture) {
    if (IsGestureDisabled()) return;
    Tweens::KillAll(MapCamera().Owner());
    switch (gesture.phase) {
    case GesturePhase::Started: StopGlide(); return Event_DragStart.Raise();
    case GesturePhase::Updated:
        return Event_Dragging.Raise(
            MoveCameraInstant(MapCameraPos() - gesture.delta * PixelToOrthographicSizeRatio(), true));
    case GesturePhase::Ended:
        if (!Event_DragEnd.Raise()) {
            dragEndDeltaMove = gesture.delta;
            shouldMoveAfterDragEnd = gesture.delta.SquaredLength() > 1;
            if (shouldMoveAfterDragEnd)
                Debug::LogI("CameraDebug", "ScreenGestureTool:shouldMoveAfterDragEnd set to true");
        }
        EnsureCameraInViewRangeElastic();
    }
}

void ScreenGestureTool::OnPinch(const PinchGesture& gesture) {
    if (IsGestureDisabled()) return;
    Camera& camera = MapCamera();
    Tweens::KillAll(camera.Owner());
    if (gesture.phase == GesturePhase::Started) StopGlide();
    if (gesture.phase == GesturePhase::Updated) {
        float gain = pinchSpeed * (Input::IsDown(Key::LeftShift) ? 10.f : 1.f);
        float size = camera.OrthographicSize() - gain * gesture.gapDelta * PixelToOrthographicSizeRatio();
        camera.SetOrthographicSize(
            std::clamp(size, minOrthographicSize - MIN_SIZE_EXCEED, maxOrthographicSize + MAX_SIZE_EXCEED));
        MoveCameraInstant(MapCameraPos() - gesture.centerDelta * PixelToOrthographicSizeRatio(), true);
        Event_OnPinch.Raise();
    }
    if (gesture.phase == GesturePhase::Ended) {
        PinchEnd();
        EnsureCameraInViewRangeElastic();
    }
}

// A size beyond the rest range springs back.
void ScreenGestureTool::PinchEnd() {
    if (IsInMapEditor()) return;
    float size = MapCamera().OrthographicSize(), rest = std::clamp(size, minOrthographicSize, maxOrthographicSize);
    if (size != rest) ScaleTo(rest, correctOrthographicSizeTime);
}

float ScreenGestureTool::SpringLerp(float strength, float deltaTime) {
    float milliseconds = std::nearbyint(std::min(deltaTime, 1.f) * 1000);
    float step = std::clamp(strength * .001f, 0.f, 1.f);
    return 1 - std::pow(1 - step, milliseconds);
}

// The camera glides on after a drag.
void ScreenGestureTool::OnLateStep() {
    if (Input::IsPointerDown() && Input::Pointer().phase == TouchPhase::Began) StopGlide();
    if (!shouldMoveAfterDragEnd) return;
    dragEndDeltaMove = dragEndDeltaMove * (1 - SpringLerp(dragEndMoveLerpStrength, Time::Delta()));
    MoveCameraInstant(MapCameraPos() - dragEndDeltaMove * PixelToOrthographicSizeRatio(), false);
    if (dragEndDeltaMove.Length() < 1) StopGlide();
    Event_DragNoJuge.Raise();
}

// ---- moves that the game asks for ----

void ScreenGestureTool::MoveCamera(Vector2 target, float moveTime, std::function<void()> endCallback, Ease easeType,
                                   bool withViewRangeLimit) {
    if (!IsInMapEditor() && withViewRangeLimit) target = ClampPosition(target, 0);
    if (moveTime <= 0) return void(MoveCameraInstant(target, false));
    constexpr float shortestTime = .3f;
    float distance = (target - MapCameraPos()).Length(), size = MapCamera().OrthographicSize();
    if (distance < size) moveTime = std::max(moveTime * distance / size, shortestTime);
    mapCameraMoveTween.Kill();
    isCameraMoving = true;
    mapCameraMoveTween = MoveTo(MapCamera().Owner(), {target, cameraDepth}, moveTime).SetEase(easeType);
    mapCameraMoveTween.OnComplete([this, endCallback] {
        isCameraMoving = false;
        if (endCallback) endCallback();
    });
}

Tween ScreenGestureTool::ScaleTo(float size, float seconds) {
    Ref<Camera> camera = &MapCamera();
    return AnimateValue(&camera->Owner(), camera->OrthographicSize(), size, seconds,
                        [camera](float value) { camera->SetOrthographicSize(value); })
        .OnUpdate([this] { Event_OnPinch.Raise(); });
}

void ScreenGestureTool::ScaleCamera(float newOrthographicSize, float duration, std::function<void()> endCallback) {
    if (std::exchange(isCameraScaling, true)) return;
    ScaleTo(std::clamp(newOrthographicSize, minOrthographicSizeLimit, maxOrthographicSizeLimit), duration)
        .OnComplete([this, endCallback] {
            isCameraScaling = false;
            if (endCallback) endCallback();
        });
}

void ScreenGestureTool::ScaleCameraInstant(float newOrthographicSize) {
    MapCamera().SetOrthographicSize(
        std::clamp(newOrthographicSize, minOrthographicSizeLimit, maxOrthographicSizeLimit));
}

void ScreenGestureTool::ShakeCamera(float shakeTime, Vector2 strength, int vibrato, float random) {
    ShakePosition(MapCamera().Owner(), shakeTime, strength, vibrato, random);
}

void ScreenGestureTool::Init(float minSize, float maxSize, Rect range) {
    minOrthographicSize = std::min(minSize, maxSize);
    maxOrthographicSize = maxSize;
    viewRange = range;
    maxOrthographicSizeLimit = maxSize + MAX_SIZE_EXCEED;
    minOrthographicSizeLimit = minSize - MIN_SIZE_EXCEED;
}

}
