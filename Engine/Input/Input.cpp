/*
 * Gathers what the host reports in waiting lists and turns it into the state of one frame. Deliver
 * takes touches, mouse, keystrokes and wheel first, because the InputModule and then the Gestures
 * read that state. The exception is heldKeys, which changes as soon as a key is reported. Send,
 * SendUpward and Select carry the resulting events to the components of scene objects.
 */
#include "Engine/Input/Input.h"

#include "Engine/Core/Log.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Input/InputModule.h"

#include <algorithm>

namespace Engine {

void Input::Touch(int finger, TouchPhase phase, Vector2 position) {
    waitingTouches.push_back({finger, phase, position});
}

void Input::Mouse(Vector2 position, bool isDown) { waitingMouse.push_back({position, isDown}); }

void Input::Wheel(Vector2 notches) { waitingWheel += notches; }

void Input::KeyDown(Key key) {
    waitingKeystrokes.push_back({key});
    // A repeated report of a held key adds a keystroke, so WentDown is true again, but no second
    // entry here.
    if (!IsDown(key)) heldKeys.push_back(key);
}

void Input::KeyUp(Key key) { std::erase(heldKeys, key); }

void Input::TextTyped(std::string_view text) { waitingKeystrokes.push_back({Key::None, std::string(text)}); }

void Input::Deliver() {
    TakeTouches();
    TakeMouse();
    // Cleared before the swap, or last frame's keystrokes would land in the waiting list and come
    // back.
    keystrokes.clear();
    keystrokes.swap(waitingKeystrokes);
    wheel = std::exchange(waitingWheel, {});
    Guarded("InputModule", [] { InputModule::Current().Process(); });
    Gestures::Run();
}

// A finger begins or ends at most once a frame; whatever it did after that waits for the next one.
void Input::TakeTouches() {
    // An ended finger stays in the list for one frame, so that everybody can see its end.
    std::erase_if(fingers, [](const Finger& finger) { return finger.IsEnding(); });
    for (Finger& finger : fingers) finger.phase = TouchPhase::Stationary, finger.delta = {};

    std::vector<int> settled;
    // Uses up the reports in the order they came: true removes one, false leaves it for the next
    // frame. Began and Ended of one finger between two frames thus become Began now and Ended in
    // the next.
    std::erase_if(waitingTouches, [&](const Finger& report) {
        if (std::find(settled.begin(), settled.end(), report.index) != settled.end()) return false;
        auto known = std::find_if(fingers.begin(), fingers.end(),
                                  [&](const Finger& finger) { return finger.index == report.index; });
        bool isNew = known == fingers.end();
        if (isNew && report.phase != TouchPhase::Began) return true;  // it began before the program listened
        if (isNew) known = fingers.insert(fingers.end(), report);
        // Adds up over several reports: from x 10 to 14 to 19 gives 9. For a new finger it is
        // zero, since the report's position was just copied.
        known->delta += report.position - known->position;
        known->position = report.position;
        if (report.phase != TouchPhase::Stationary) known->phase = isNew ? TouchPhase::Began : report.phase;
        if (isNew || known->IsEnding()) settled.push_back(report.index);
        return true;
    });
}

void Input::TakeMouse() {
    mouse.phase = TouchPhase::Stationary;
    mouse.delta = {};
    size_t taken = 0;
    // Takes moves up to and including the first change of the button. With move, down, up waiting,
    // this frame takes two and shows Began; the next takes the last and shows Ended.
    for (bool isSettled = false; taken < waitingMouse.size() && !isSettled; taken++) {
        const MouseReport& report = waitingMouse[taken];
        // The first report has no earlier place to measure from, so it brings no delta.
        if (hasMouse) mouse.delta += report.position - mouse.position;
        mouse.position = report.position;
        mouse.phase = TouchPhase::Moved;
        hasMouse = true;
        if (report.isDown == isMouseDown) continue;
        isMouseDown = report.isDown;
        mouse.phase = isMouseDown ? TouchPhase::Began : TouchPhase::Ended;
        isSettled = true;
    }
    waitingMouse.erase(waitingMouse.begin(), waitingMouse.begin() + static_cast<ptrdiff_t>(taken));
}

bool Input::IsPointerDown() { return fingers.empty() ? isMouseDown : !fingers.front().IsEnding(); }

bool Input::IsDown(Key key) { return std::find(heldKeys.begin(), heldKeys.end(), key) != heldKeys.end(); }

bool Input::WentDown(Key key) {
    return std::any_of(keystrokes.begin(), keystrokes.end(), [key](const Keystroke& each) { return each.key == key; });
}

// ---- widgets ----

bool Input::Send(PointerKind kind, SceneObject* object, PointerEvent& event) {
    bool isUsed = false;
    Ref<SceneObject> target = object;  // a handler may destroy it
    // Goes by index and checks the target anew each time, because a handler may change the
    // components or switch the object off. All active handlers hear the event, even after one has
    // used it.
    for (size_t i = 0; target && target->IsActive() && i < target->Components().size(); i++) {
        Component* component = target->Components()[i];
        auto* handler = component->IsActive() ? dynamic_cast<PointerHandler*>(component) : nullptr;
        if (handler) Guarded("OnPointer", [&] { isUsed |= handler->OnPointer(kind, event); });
    }
    return isUsed;
}

SceneObject* Input::SendUpward(PointerKind kind, SceneObject* object, PointerEvent& event) {
    for (Ref<SceneObject> target = object; target; target = target->Parent()) {
        if (Send(kind, target.Get(), event)) return target.Get();
        // A handler that destroyed the target leaves no parent to go on to.
        if (!target) break;
    }
    return nullptr;
}

void Input::Select(SceneObject* object) {
    if (selected == object) return;
    Ref<SceneObject> before = selected;
    // Set before Deselect is sent, so handlers already see the new selection. If one of them
    // selects something else, the check below drops the outdated Select.
    selected = object;
    PointerEvent event;
    Send(PointerKind::Deselect, before.Get(), event);
    if (selected == object) Send(PointerKind::Select, object, event);
}

}
