/*
 * Turns the input of a frame into pointer and key events for scene objects. Keys go to the
 * selected object. Each finger, or the mouse when there is none, has a Pointer record that lasts
 * across frames: Track updates its place, hit object and hover, then Press, Drag and Release
 * follow from the phase. Track must come first, because the others read the position and hit it
 * stores.
 */
#include "Engine/Input/InputModule.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Graphic.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(InputModule)

// So far a finger may tremble before a press becomes a drag, in screen pixels.
constexpr float dragThreshold = 10;

InputModule& InputModule::Current() {
    // Made on first use and never deleted, so it can be used until the program ends.
    static InputModule& standard = *new InputModule;
    return active && active->IsActive() ? *active : standard;
}

void InputModule::Process() {
    // Stops at the first event that is used: a widget that uses UpdateSelected gets neither arrows
    // nor Enter and Escape.
    if (!SendUpdate() && !SendMove()) SendSubmitOrCancel();
    for (const Finger& finger : Input::Fingers()) ProcessFinger(finger);
    // Without HasMouse, a mouse that was never reported would hover over whatever lies at its
    // default position.
    if (Input::Fingers().empty() && Input::HasMouse()) ProcessMouse();
}

// ---- keys ----

bool InputModule::SendUpdate() {
    PointerEvent event;
    return Input::Send(PointerKind::UpdateSelected, Input::Selected(), event);
}

bool InputModule::SendMove() {
    PointerEvent event;
    // Opposite keys cancel out; Right with Up gives (1, 1).
    event.delta.x = static_cast<float>(Input::WentDown(Key::Right) - Input::WentDown(Key::Left));
    event.delta.y = static_cast<float>(Input::WentDown(Key::Up) - Input::WentDown(Key::Down));
    return event.delta != Vector2{} && Input::Send(PointerKind::Move, Input::Selected(), event);
}

bool InputModule::SendSubmitOrCancel() {
    PointerEvent event;
    if (Input::WentDown(Key::Enter)) return Input::Send(PointerKind::Submit, Input::Selected(), event);
    if (Input::WentDown(Key::Escape)) return Input::Send(PointerKind::Cancel, Input::Selected(), event);
    return false;
}

// ---- fingers and the mouse ----

void InputModule::ProcessFinger(const Finger& finger) {
    Pointer& pointer = Track(finger);
    if (finger.phase == TouchPhase::Began) Press(pointer);
    // Comes before the release, so a last move still reaches the dragged object ahead of EndDrag.
    if (pointer.isPressed && finger.delta != Vector2{}) Drag(pointer);
    if (!finger.IsEnding()) return;
    Release(pointer, finger.phase == TouchPhase::Canceled);
    // A lifted finger is no longer over anything, while the mouse stays where it is.
    if (finger.index != Input::mouseIndex) LeaveAll(finger.index);
}

void InputModule::ProcessMouse() {
    ProcessFinger(Input::Pointer());
    if (Input::WheelDelta() == Vector2{}) return;
    PointerEvent& event = pointers[Input::mouseIndex].event;
    event.scroll = Input::WheelDelta();
    Input::SendUpward(PointerKind::Scroll, event.hit.Get(), event);
    // The record is used again for later events, which must not carry the old scroll.
    event.scroll = {};
}

InputModule::Pointer& InputModule::Track(const Finger& finger) {
    Pointer& pointer = pointers[finger.index];
    pointer.event.finger = finger.index;
    pointer.event.position = finger.position;
    pointer.event.delta = finger.delta;
    // A resting pointer keeps its last hit and saves the search. A turning wheel needs a fresh
    // one, since the scroll goes to the hit object.
    if (finger.phase == TouchPhase::Stationary && Input::WheelDelta() == Vector2{}) return pointer;
    auto hits = Input::AllHits(finger.position);
    pointer.event.hit = hits.empty() ? nullptr : &hits.front()->Owner();
    Hover(pointer);
    return pointer;
}

void InputModule::Hover(Pointer& pointer) {
    std::vector<Ref<SceneObject>> now;
    for (SceneObject* object = pointer.event.hit.Get(); object; object = object->Parent()) now.push_back(object);
    if (now == pointer.entered) return;
    auto before = std::exchange(pointer.entered, now);
    auto isIn = [](const auto& list, const auto& object) {
        return std::find(list.begin(), list.end(), object) != list.end();
    };
    // Only the difference is told. From one button to another in the same panel, the first hears
    // Exit, the second Enter and the panel nothing.
    for (const auto& object : before)
        if (!isIn(now, object)) Input::Send(PointerKind::Exit, object.Get(), pointer.event);
    for (const auto& object : now)
        if (!isIn(before, object)) Input::Send(PointerKind::Enter, object.Get(), pointer.event);
}

void InputModule::LeaveAll(int finger) {
    Pointer& pointer = pointers[finger];
    // An empty hit gives an empty chain, so Hover sends Exit to all that was entered.
    pointer.event.hit = nullptr;
    Hover(pointer);
}

static bool IsWithin(SceneObject* object, SceneObject* ancestor) {
    return object && ancestor && (object == ancestor || object->IsChildOf(*ancestor));
}

void InputModule::Press(Pointer& pointer) {
    PointerEvent& event = pointer.event;
    pointer.pressHit = event.hit;
    pointer.isPressed = pointer.canClick = true;
    pointer.isDragging = false;
    event.pressPosition = event.position;
    event.pressed = event.dragged = nullptr;
    // Comes before Down, so that a handler of Down can select its own object and keep it selected.
    // A press inside the selected object leaves the selection alone.
    if (!IsWithin(event.hit.Get(), Input::Selected())) Input::Select(nullptr);
    event.pressed = Input::SendUpward(PointerKind::Down, event.hit.Get(), event);
    Input::SendUpward(PointerKind::PotentialDrag, pointer.pressHit.Get(), event);
}

// The drag belongs to the first that uses it, seen from the object under the press. If that isn't the one that took the
// press, the press is over without a click: a finger that scrolls a list clicks none of its buttons.
void InputModule::Drag(Pointer& pointer) {
    PointerEvent& event = pointer.event;
    if (event.dragged) return void(Input::Send(PointerKind::Drag, event.dragged.Get(), event));
    if (!pointer.isDragging) {
        // Measured from the press, not from the last frame: after 6 pixels nothing happens, at 12
        // the drag begins.
        if ((event.position - event.pressPosition).Length() < dragThreshold) return;
        // Set even if nobody takes the drag, so BeginDrag is offered once per press; after that
        // each move offers Drag to the parents until one uses it.
        pointer.isDragging = true;
        event.dragged = Input::SendUpward(PointerKind::BeginDrag, pointer.pressHit.Get(), event);
    }
    if (event.dragged)
        Input::Send(PointerKind::Drag, event.dragged.Get(), event);
    else
        event.dragged = Input::SendUpward(PointerKind::Drag, pointer.pressHit.Get(), event);
    if (!event.dragged || event.dragged == event.pressed) return;
    // The object that took the press gets its Up now. Clearing pressed keeps Release from sending
    // it a second one.
    Input::Send(PointerKind::Up, event.pressed.Get(), event);
    event.pressed = nullptr;
    pointer.canClick = false;
}

// A click needs the release over the very object of the press, or at least inside the one that took the press.
void InputModule::Release(Pointer& pointer, bool isCanceled) {
    PointerEvent& event = pointer.event;
    if (!pointer.isPressed) return;
    pointer.isPressed = false;
    Input::Send(PointerKind::Up, event.pressed.Get(), event);
    // Pressing a button's label and letting go over its icon still clicks, if the button took the
    // press: the icon lies within it.
    bool isSame = event.hit && (event.hit == pointer.pressHit || IsWithin(event.hit.Get(), event.pressed.Get()));
    if (isSame && pointer.canClick && !isCanceled) Input::SendUpward(PointerKind::Click, event.hit.Get(), event);
    Input::Send(PointerKind::EndDrag, event.dragged.Get(), event);
    event.pressed = event.dragged = nullptr;
}

}
