#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Camera;
}

namespace Game {

// Holds the main scene's cameras, and lets drags and pinches move and zoom the one that shows the map. Sizes are half
// the height of what a camera shows, in units of the world.
class ScreenGestureTool : public Engine::Component {
public:
    static inline Engine::Ref<ScreenGestureTool> Instance;

    // Found by the names of their objects when they are first asked for; throw when there is no such.
    Engine::Camera& MapCamera();
    Engine::Camera& UICamera();
    Engine::Camera& AdventureCamera();
    static Engine::Vector2 MapCameraPos();

    Engine::Event<Engine::Vector3> Event_CameraMove;  // by how much
    Engine::Event<> Event_DragStart, Event_DragNoJuge, Event_OnPinch;
    Engine::Event<bool> Event_Dragging;    // whether the finger pulls beyond the edge
    Engine::Question<bool> Event_DragEnd;  // true: the camera doesn't glide on

    void OnDrag(const Engine::DragGesture& gesture);
    void OnPinch(const Engine::PinchGesture& gesture);

    // Short ways take less time. Without time the camera jumps, and the callback doesn't come.
    void MoveCamera(Engine::Vector2 target, float moveTime, std::function<void()> endCallback = {},
                    Engine::Ease easeType = Engine::Ease::OutQuad, bool withViewRangeLimit = true);
    void ScaleCamera(float newOrthographicSize, float duration, std::function<void()> endCallback = {});
    void ScaleCameraInstant(float newOrthographicSize);
    void ShakeCamera(float shakeTime, Engine::Vector2 strength, int vibrato, float random);
    void Init(float minSize, float maxSize, Engine::Rect range);
    void SetViewRange(float x, float y, float w, float h) { viewRange = {x, y, w, h}; }
    Engine::Rect ViewRange() const { return viewRange; }

    // The view's middle, kept so far inside the view range; `exceed` gives more room.
    Engine::Vector2 ClampPosition(Engine::Vector2 position, float exceed);
    // The share of the way that a spring covers in this time.
    static float SpringLerp(float strength, float deltaTime);

    // The range in which the size rests, and what the scale functions allow.
    float minOrthographicSize = 7, maxOrthographicSize = 15;
    float minOrthographicSizeLimit = 1, maxOrthographicSizeLimit = 5;

    void OnCreated() override;
    void OnLateStep() override;

private:
    bool IsGestureDisabled() const;
    float PixelToOrthographicSizeRatio();
    Engine::Vector2 HalfView();
    // True when a flexible move would leave the view range; the camera itself never does.
    bool MoveCameraInstant(Engine::Vector2 target, bool flexible);
    Engine::Vector2 KeepInRange(Engine::Vector2 position);
    void StopGlide();
    void EnsureCameraInViewRangeElastic();
    void PinchEnd();
    Engine::Tween ScaleTo(float size, float seconds);

    Engine::Ref<Engine::Camera> mapCamera, uiCamera, adventureCamara;
    Engine::Rect viewRange;  // what of the world the map camera may show
    float pinchSpeed = .5f;
    float correctOrthographicSizeTime = .25f, correctPosTime = .3f;
    float dragEndMoveLerpStrength = 5;
    BOOST_DESCRIBE_CLASS(ScreenGestureTool, (Engine::Component),
                         (minOrthographicSize, maxOrthographicSize, minOrthographicSizeLimit, maxOrthographicSizeLimit),
                         (),
                         (mapCamera, uiCamera, adventureCamara, viewRange, pinchSpeed, correctOrthographicSizeTime,
                          correctPosTime, dragEndMoveLerpStrength))

    bool shouldMoveAfterDragEnd = false;
    Engine::Vector2 dragEndDeltaMove;  // pixels a frame
    bool isCameraMoving = false, isCameraScaling = false;
    Engine::Tween mapCameraMoveTween;
};

}
