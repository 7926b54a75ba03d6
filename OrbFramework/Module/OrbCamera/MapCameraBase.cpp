/*
 * Moves and zooms an orthographic camera over a map. Init sets the ranges; after that, positions
 * are kept inside the view range by ClampPosition, and sizes pass through CorrectScale. Longer
 * moves and zooms run as tweens, while drags and the glide after them jump a little in each frame.
 * Derived classes supply the camera, feed in the gestures and have to call Glide each frame for
 * the glide to run.
 */
#include "OrbFramework/Module/OrbCamera/MapCameraBase.h"

#include "Engine/Contacts/Outline.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Input/Input.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Util/Debug.h"

using namespace Engine;

namespace OrbFramework {

void MapCameraBase::Init(float minSize, float maxSize, Rect range) {
    // A size is half a height, so a range 20 high allows at most 10.
    if (maxSize == 0) maxSize = range.height / 2;
    // Keeps the rest range in order: a smallest size of 12 with a largest of 10 becomes 10.
    minOrthographicSize = std::min(minSize, maxSize);
    maxOrthographicSize = maxSize;
    viewRange = range;
    maxOrthographicSizeLimit = maxSize + manner.maxSizeExceed;
    minOrthographicSizeLimit = minSize - manner.minSizeExceed;
}

// ---- where it is ----

Vector2 MapCameraBase::Place() { return MapCamera().GetTransform().Position(); }

float MapCameraBase::PixelToOrthographicSizeRatio() {
    // World units per pixel, growing with the size so that a drag feels alike at each zoom. With
    // gain 2, size 5 and a screen of 1000 by 500 it is .02: 500 pixels cover the 10 units of the
    // view's height, and the map stays under the finger.
    return manner.dragGain * MapCamera().OrthographicSize() / std::min(Screen::Size().x, Screen::Size().y);
}

Vector2 MapCameraBase::HalfView() {
    float size = MapCamera().OrthographicSize();
    // Size 5 on a screen of 1000 by 500 gives {10, 5}.
    return {size * Screen::Size().x / Screen::Size().y, size};
}

static float ClampToRange(float value, float low, float high) {
    // The view is larger than the range on this axis, so it is centred. std::clamp also requires
    // that low isn't above high.
    if (low > high) low = high = (low + high) / 2;
    return std::clamp(value, low, high);
}

Vector2 MapCameraBase::ClampPosition(Vector2 position, float exceed) {
    // With a range from 0 to 100 and half a view of 10, the middle may lie between 10 and 90. With
    // a range from 0 to 16 the bounds cross at 10 and 6, and the middle rests at 8.
    Vector2 low = viewRange.Min() + HalfView() - Vector2{exceed, exceed};
    Vector2 high = viewRange.Max() - HalfView() + Vector2{exceed, exceed};
    return {ClampToRange(position.x, low.x, high.x), ClampToRange(position.y, low.y, high.y)};
}

bool MapCameraBase::IsGestureDisabled() const {
    if (IsCameraMoving()) return true;
    // Ranges in the wrong order would break the std::clamp calls on sizes, so gestures stay off
    // until they are corrected.
    bool isSound = maxOrthographicSize >= minOrthographicSize && maxOrthographicSizeLimit >= minOrthographicSizeLimit;
    if (!isSound) Debug::LogWarningFormat("Orthographic值设置错误");
    return !isSound;
}

// ---- moves ----

void MapCameraBase::MoveCameraInstant(Vector2 target) {
    MapCamera().GetTransform().SetPosition({ClampPosition(target, 0), cameraDepth});
}

void MapCameraBase::MoveCamera(Vector2 target, float moveTime, std::function<void()> endCallback, Ease easeType,
                               bool withViewRangeLimit) {
    if (HasLimits() && withViewRangeLimit) target = ClampPosition(target, 0);
    if (moveTime <= 0) return MoveCameraInstant(target);
    constexpr float shortestTime = .3f;
    float distance = (target - Place()).Length(), size = MapCamera().OrthographicSize();
    // Ways shorter than the size take a matching share of the time, but no less than .3 seconds.
    // At size 5 and one second, a way of 2 takes .4 seconds and a way of 1 takes .3.
    if (distance < size) moveTime = std::max(moveTime * distance / size, shortestTime);
    // Otherwise two tweens would pull at the same position.
    cameraMoveTween.Kill();
    isCameraMoving = true;
    cameraMoveTween = MoveTo(MapCamera().Owner(), {target, cameraDepth}, moveTime).SetEase(easeType);
    cameraMoveTween.OnComplete([this, endCallback] {
        // Cleared before the callback, which may start the next move; clearing it afterwards would
        // wipe out that move's flag.
        isCameraMoving = false;
        if (endCallback) endCallback();
    });
}

static Rect BoundsOf(const SpriteRenderer& sprite) {
    const Transform& transform = sprite.GetTransform();
    // Corners relative to the pivot: a size of 4 by 2 with its pivot in the middle runs from {-2,
    // -1} to {2, 1}. All four are turned into world places, since a rotated sprite needs more than
    // two of them for its bounds.
    Vector2 size = sprite.Size(), low = -(size * transform.Pivot()), high = low + size;
    return Outline{{transform.ToWorld(low), transform.ToWorld({high.x, low.y}), transform.ToWorld(high),
                    transform.ToWorld({low.x, high.y})}}
        .Bounds();
}

// How far the view has to go on one axis so that it reaches as far as the bounds do.
static float Overshoot(float distance, float halfBounds, float halfView) {
    // With half bounds of 2 and half a view of 5, a distance of 4 gives 1: the far side then just
    // touches the view's edge. A distance of 2 gives -1, cut to 0, so what is already visible
    // moves nothing. The sign of the distance gives the direction.
    return std::copysign(std::max(halfBounds - halfView + std::abs(distance), 0.f), distance);
}

void MapCameraBase::MoveCameraToIncludePosition(const SceneObject& target, float time,
                                                std::function<void()> endCallBack) {
    auto sprites = target.GetAllInChildren<SpriteRenderer>();
    // Without sprites there is no move, and the callback isn't called.
    if (sprites.empty()) return;
    Rect bounds = BoundsOf(*sprites.front());
    for (const SpriteRenderer* sprite : sprites) {
        Rect part = BoundsOf(*sprite);
        if (part.width != 0 && part.height != 0) bounds = bounds.Union(part);
    }
    Vector2 way = bounds.Center() - Place();
    MoveCamera(Place() + Vector2{Overshoot(way.x, bounds.width / 2, HalfView().x),
                                 Overshoot(way.y, bounds.height / 2, HalfView().y)},
               time, std::move(endCallBack));
}

bool MapCameraBase::IsAtEdge(Vector2 place) {
    constexpr float edge = .5f;
    // The edge starts half a unit inside the view: with half a view of {10, 5}, from 9.5 sideways
    // or 4.5 up and down.
    Vector2 way = place - Place(), inside = HalfView() - Vector2{edge, edge};
    return std::abs(way.x) >= inside.x || std::abs(way.y) >= inside.y;
}

void MapCameraBase::Follow(Vector2 place) {
    // Can be called in each frame: a step begins when the last one has ended and aims at half of
    // the remaining way, so 8 units away becomes 4, then 2.
    if (!IsCameraMoving()) MoveCamera(Lerp(Place(), place, .5f), .2f, {}, Ease::Linear);
}

void MapCameraBase::ReturnTo(Vector2 place) {
    // Leaves a running glide alone when there is nowhere to return to. Otherwise the glide has to
    // stop, as it would work against the tween.
    if (place == Place()) return;
    StopGlide();
    // Not kept in cameraMoveTween, so gestures stay enabled during the return.
    MoveTo(MapCamera().Owner(), {place, cameraDepth}, correctPosTime);
}

void MapCameraBase::ShakeCamera(float shakeTime, Vector2 strength, int vibrato, float random) {
    ShakePosition(MapCamera().Owner(), shakeTime, strength, vibrato, random);
}

// ---- size ----

float MapCameraBase::PinchedSize(float gapDelta) {
    float gain = pinchSpeed * (Input::IsDown(Key::LeftShift) ? 10.f : 1.f);
    // Fingers going apart make the size smaller, which zooms in. At size 5, speed .5 and .02 units
    // per pixel, 100 pixels give 4; with shift they give -5, so the result must be clamped before
    // use.
    return MapCamera().OrthographicSize() - gain * gapDelta * PixelToOrthographicSizeRatio();
}

float MapCameraBase::ClampToExceededRest(float size) const {
    return std::clamp(size, minOrthographicSize - manner.minSizeExceed, maxOrthographicSize + manner.maxSizeExceed);
}

float MapCameraBase::CorrectScale(float size) const {
    // The limits have the last word: with a rest range of 3 to 8, an excess of 1 and limits of 1
    // to 5, a size of 10 becomes 9 and then 5.
    return std::clamp(ClampToExceededRest(size), minOrthographicSizeLimit, maxOrthographicSizeLimit);
}

void MapCameraBase::SpringBack() {
    float size = MapCamera().OrthographicSize(), rest = std::clamp(size, minOrthographicSize, maxOrthographicSize);
    // Kept in a member so that StopSpringBack can end it. Inside the rest range nothing starts.
    if (size != rest) springBack = ScaleTo(rest, correctOrthographicSizeTime);
}

// Not a tween of the camera's object: a drag ends those.
Tween MapCameraBase::ScaleTo(float size, float seconds) {
    Ref<Camera> camera = &MapCamera();
    return AnimateValue(&Owner(), camera->OrthographicSize(), size, seconds,
                        [camera](float value) { camera->SetOrthographicSize(value); })
        .OnUpdate([this] { Event_OnPinch.Raise(); });
}

void MapCameraBase::ScaleCamera(float newOrthographicSize, float duration, std::function<void()> endCallback) {
    // While one scaling plays, another is dropped together with its callback.
    if (cameraScaleTween.IsPlaying()) return;
    cameraScaleTween = ScaleTo(CorrectScale(newOrthographicSize), duration).OnComplete(std::move(endCallback));
}

void MapCameraBase::ScaleCameraInstant(float newOrthographicSize) {
    MapCamera().SetOrthographicSize(CorrectScale(newOrthographicSize));
}

// ---- the glide after a drag ----

float MapCameraBase::SpringLerp(float strength, float deltaTime) {
    float milliseconds = std::nearbyint(std::min(deltaTime, 1.f) * 1000);
    float step = std::clamp(strength * .001f, 0.f, 1.f);
    // The share is applied once per millisecond, so the frame rate hardly matters: strength 5
    // covers .5% each, about 9.5% in one frame of 20 ms or in two of 10 ms. Time beyond one second
    // doesn't count.
    return 1 - std::pow(1 - step, milliseconds);
}

bool MapCameraBase::StartGlide(Vector2 delta) {
    dragEndDeltaMove = delta;
    // Assigns and returns: a drag of one pixel a frame or less starts no glide.
    return shouldMoveAfterDragEnd = delta.SquaredLength() > 1;
}

void MapCameraBase::StopGlide() {
    shouldMoveAfterDragEnd = false;
    dragEndDeltaMove = {};
}

bool MapCameraBase::Glide() {
    // A new touch takes hold of the map and ends the glide.
    if (Input::IsPointerDown() && Input::Pointer().phase == TouchPhase::Began) StopGlide();
    if (!shouldMoveAfterDragEnd) return false;
    // What the spring covers is taken off the speed: at the default strength, 10 pixels a frame
    // fall below 1 after about 460 ms.
    dragEndDeltaMove = dragEndDeltaMove * (1 - SpringLerp(dragEndMoveLerpStrength, Time::Delta()));
    // Minus, because the camera goes against the finger for the map to go with it.
    MoveCameraInstant(Place() - dragEndDeltaMove * PixelToOrthographicSizeRatio());
    if (dragEndDeltaMove.Length() < 1) StopGlide();
    return true;
}

}
