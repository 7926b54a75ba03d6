#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Camera;
}

namespace OrbFramework {

// What moves and zooms a camera over a map: it keeps inside a view range and rests at sizes of a range. Sizes are half
// the height of what a camera shows, in units of the world.
class MapCameraBase : public Engine::Component {
public:
    virtual Engine::Camera& MapCamera() = 0;
    Engine::Event<> Event_OnPinch;  // the size has changed

    // Without a largest size: as much as the range holds.
    void Init(float minSize, float maxSize, Engine::Rect range);
    void SetViewRange(float x, float y, float w, float h) { viewRange = {x, y, w, h}; }
    Engine::Rect ViewRange() const { return viewRange; }

    // Short ways take less time. Without time the camera jumps, and the callback doesn't come.
    void MoveCamera(Engine::Vector2 target, float moveTime, std::function<void()> endCallback = {},
                    Engine::Ease easeType = Engine::Ease::OutQuad, bool withViewRangeLimit = true);
    // As far as it takes to see the sprites of this object whole.
    void MoveCameraToIncludePosition(const Engine::SceneObject& target, float time,
                                     std::function<void()> endCallBack = {});
    void ScaleCamera(float newOrthographicSize, float duration, std::function<void()> endCallback = {});
    void ScaleCameraInstant(float newOrthographicSize);
    void ShakeCamera(float shakeTime, Engine::Vector2 strength, int vibrato, float random);

    // The view's middle, kept so far inside the view range; `exceed` gives more room.
    Engine::Vector2 ClampPosition(Engine::Vector2 position, float exceed);
    // The share of the way that a spring covers in this time.
    static float SpringLerp(float strength, float deltaTime);

    // The range in which the size rests, and what the scale functions allow.
    float minOrthographicSize, maxOrthographicSize;
    float minOrthographicSizeLimit = 1, maxOrthographicSizeLimit = 5;

protected:
    static constexpr float cameraDepth = -10;

    // How one kind of camera differs from the other.
    struct Manner {
        float minSize, maxSize;              // the first rest range
        float minSizeExceed, maxSizeExceed;  // so far a pinch goes beyond it
        float dragGain;                      // how fast the map follows the fingers
    };
    explicit MapCameraBase(Manner manner)
        : minOrthographicSize(manner.minSize), maxOrthographicSize(manner.maxSize), manner(manner) {}

    virtual bool HasLimits() const { return true; }
    virtual bool IsGestureDisabled() const;
    virtual void MoveCameraInstant(Engine::Vector2 target);
    // What the scale functions make of a size.
    virtual float CorrectScale(float size) const;

    Engine::Vector2 Place();
    Engine::Vector2 HalfView();
    float PixelToOrthographicSizeRatio();
    // The size after two fingers went apart by so many pixels.
    float PinchedSize(float gapDelta);
    float ClampToExceededRest(float size) const;
    // A size beyond the rest range springs back, unless fingers take hold of it again.
    void SpringBack();
    void StopSpringBack() { springBack.Kill(); }
    Engine::Tween ScaleTo(float size, float seconds);
    void ReturnTo(Engine::Vector2 place);

    // Lets the camera run on after a quick drag; `delta` is that of the drag's last frame, in pixels.
    bool StartGlide(Engine::Vector2 delta);
    void StopGlide();
    // In each frame; whether it still runs.
    bool Glide();

    // Follows what is held at the edge of the view.
    bool IsAtEdge(Engine::Vector2 place);
    void Follow(Engine::Vector2 place);

    bool isCameraMoving = false;  // until a jump, whatever the tween does then

private:
    bool IsCameraMoving() const { return isCameraMoving && cameraMoveTween.IsPlaying(); }

    Manner manner;
    Engine::Rect viewRange;  // what of the world the map camera may show
    float pinchSpeed = .5f;
    float correctOrthographicSizeTime = .25f, correctPosTime = .3f;
    float dragEndMoveLerpStrength = 5;
    BOOST_DESCRIBE_CLASS(MapCameraBase, (Engine::Component),
                         (minOrthographicSize, maxOrthographicSize, minOrthographicSizeLimit, maxOrthographicSizeLimit),
                         (),
                         (viewRange, pinchSpeed, correctOrthographicSizeTime, correctPosTime, dragEndMoveLerpStrength))

    bool shouldMoveAfterDragEnd = false;
    Engine::Vector2 dragEndDeltaMove;  // pixels a frame
    Engine::Tween cameraMoveTween, cameraScaleTween, springBack;
};

}
