/*
 * Pushes a panel about and lets it glide. OnPointer turns a drag into a move and a speed, OnStep
 * uses up that speed after the drag has ended, and both go through Move, which holds the panel
 * within the limit from UpdateBounds.
 */
#include "Scripts/CommonComponent/Toolbox/Draggable.h"

#include "Engine/Input/ScreenPoint.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

#include <algorithm>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(Draggable)

void Draggable::UpdateBounds() {
    // A panel 1000 wide in a parent of 600 may go 200 to each side; a smaller one gets 0 and stays
    // in the middle.
    Vector2 room = (GetTransform().Size() - Owner().Parent()->transform.Size()) / 2;
    limit = {std::max(room.x, 0.f), std::max(room.y, 0.f)};
}

Vector2 Draggable::Clamp(Vector2 position) const {
    return {std::clamp(position.x, -limit.x, limit.x), std::clamp(position.y, -limit.y, limit.y)};
}

void Draggable::Move(Vector2 way) {
    GetTransform().SetAnchoredPosition(Clamp(GetTransform().AnchoredPosition() + way));
}
// To bring the point at x = 50 to the middle, the panel goes to -50.
void Draggable::MoveTo(float x, float y) { GetTransform().SetAnchoredPosition(-Clamp({x, y})); }

bool Draggable::OnPointer(PointerKind kind, PointerEvent& event) {
    if (kind == PointerKind::EndDrag) _isDragging = false;
    if (kind == PointerKind::Drag && !_lock) {
        const SceneObject& parent = *Owner().Parent();
        Vector2 way = ScreenToLocal(parent, event.position) - ScreenToLocal(parent, event.position - event.delta);
        _isDragging = true;
        Move(way);
        _velocity = Time::Delta() > 0 ? way / Time::Delta() : Vector2{};  // while the game stands still
    }
    return kind == PointerKind::BeginDrag || kind == PointerKind::Drag || kind == PointerKind::EndDrag;
}

void Draggable::OnStep() {
    if (_isDragging || _velocity == Vector2{}) return;
    Move(_velocity * Time::Delta());
    // At rate 4 a step of 0.02 s keeps 92 percent of the speed; the max stops a step over 0.25 s
    // from reversing it.
    _velocity = _velocity * std::max(1 - decelerationRate * Time::Delta(), 0.f);
    if (_velocity.Length() < .01f) _velocity = {};
}

}
