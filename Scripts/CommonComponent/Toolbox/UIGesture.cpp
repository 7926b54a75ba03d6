/*
 * Moves one object by drags and scales another by fingers or wheel. OnPointer moves it during a
 * drag and leaves the last offset behind, with which OnLateStep lets it glide on after the
 * release. Both moves go through SetPosition, which clamps to the bounds kept by UpdateBoundary; a
 * change of scale works these out anew.
 */
#include "Scripts/CommonComponent/Toolbox/UIGesture.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Input/Input.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/OrbCamera/MapCameraBase.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(UIGesture)

void UIGesture::UpdateBoundary() {
    Vector2 low = leftBottom->transform.Position(), high = rightTop->transform.Position();
    float growth = scaleTransform->transform.LocalScale().x - 1;
    // At scale 1 the bounds are the markers themselves. At scale 2 each side gains a quarter of
    // their distance, so markers 8 apart give 2 more on either side; at .7 each side loses a
    // tenth.
    growth = growth > 0 ? growth / 4 : growth / 3;
    Vector2 room = Vector2{std::abs(high.x - low.x), std::abs(high.y - low.y)} * growth;
    bounary_LeftBottom = low - room;
    bounary_RightTop = high + room;
}

void UIGesture::SetPosition(Vector3 offsetPosition) {
    Vector3 place = dragTransform->transform.Position() + offsetPosition;
    // std::clamp needs low <= high. Should the bounds cross, the low one wins.
    auto keep = [](float value, float low, float high) { return std::clamp(value, low, std::max(low, high)); };
    place.x = keep(place.x, bounary_LeftBottom.x, bounary_RightTop.x);
    place.y = keep(place.y, bounary_LeftBottom.y, bounary_RightTop.y);
    dragTransform->transform.SetPosition(place);
}

bool UIGesture::OnPointer(PointerKind kind, PointerEvent& event) {
    bool isDrag = kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag;
    if (!isDrag) return false;
    draging = kind != PointerKind::EndDrag;
    shouldMoveAfterDrag = !draging;
    Vector3 pointer = CameraOf(Owner())->ScreenToWorld(event.position);
    if (kind == PointerKind::Drag && canDrag) {
        // BeginDrag has stored the first position, so the first Drag measures from there and does
        // not jump.
        offset = pointer - lastPosition;
        SetPosition(offset);
    }
    if (draging) lastPosition = pointer;
    return true;
}

void UIGesture::OnLateStep() {
    if (!canDrag) return;
    Glide();
    Spread();
    constexpr float scalePerNotch = .1f;
    // The wheel has to wait while two fingers scale, so that only one of them changes the scale in
    // a frame.
    if (!isSpreading) ScaleBy(Input::WheelDelta().y * scalePerNotch);
}

void UIGesture::Glide() {
    if (!useInertia || !shouldMoveAfterDrag) return;
    float share = OrbFramework::MapCameraBase::SpringLerp(intertiaValue, Time::Delta());
    // The offset shrinks by a share each frame: with a share of .1 a move of 1 is followed by .9
    // and .81. Vector2 drops the depth.
    offset = Vector2(offset) * (1 - share);
    SetPosition(offset);
    constexpr float standstill = .001f;
    shouldMoveAfterDrag = offset.Length() > standstill;
}

// The scale changes as long as a finger moves: the further they are apart, the faster.
void UIGesture::Spread() {
    const auto& fingers = Input::Fingers();
    bool isMoving = std::any_of(fingers.begin(), fingers.end(),
                                [](const Finger& finger) { return finger.phase == TouchPhase::Moved; });
    bool wasSpreading = std::exchange(isSpreading, fingers.size() == 2 && isMoving);
    if (!isSpreading) return;
    float distance = (fingers[0].position - fingers[1].position).Length();
    // The distance is compared with that at the start of the spread, not with the last frame: 80
    // pixels further apart at a speed of 800 add .1 in each such frame. A frame without movement
    // ends the spread, and the next one measures from a new start.
    if (wasSpreading)
        ScaleBy((distance - lastDistance) / speed);
    else
        lastDistance = distance;
}

void UIGesture::ScaleBy(float change) {
    Transform& scaled = scaleTransform->transform;
    float scale = std::clamp(scaled.LocalScale().x + change, scaleRange.min, scaleRange.max);
    // At the end of the range nothing changes, so the bounds need no update either.
    if (change == 0 || scale == scaled.LocalScale().x) return;
    scaled.SetLocalScale({scale, scale, scale});
    UpdateBoundary();
}

}
