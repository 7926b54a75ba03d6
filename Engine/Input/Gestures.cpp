/*
 * Turns each frame's fingers into finger downs and ups, drags, pinches, swipes, long presses and
 * taps. Run copies the fingers, lets the Follow methods update the shared statics and raise their
 * events, and calls Finish once no finger is held. A touch lasts from the first finger down until
 * then, so its travel, start time and flags outlive the lifting of a single finger. FollowTravel
 * must run before FollowDrag, which reads the hasMoved it sets.
 */
#include "Engine/Input/Gestures.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Time.h"

#include <algorithm>

namespace Engine {

constexpr float moveThreshold = 10;  // pixels that a resting finger may tremble
constexpr float swipeLength = 100;   // pixels
constexpr double swipeSeconds = .5;  // a slower one is but a drag
constexpr double longPressSeconds = .6;

// Record is deduced from the event alone, which lets callers write the record as a braced list.
template <class Record>
static void Tell(const Event<const Record&>& event, const Record& record) {
    if (!event.Empty()) Guarded("gesture", [&] { event.Raise(record); });
}

void Gestures::Run() {
    TakeFingers();
    // During a touch even a frame without fingers goes on, so that a drag or pinch still gets its
    // Ended.
    if (fingers.empty() && !isTouching) return;
    if (!std::exchange(isTouching, true)) {
        travel = {};
        startTime = Time::UnscaledNow();
        mostFingers = 0;
        hasMoved = isLongPress = isSwipe = false;
    }
    mostFingers = std::max(mostFingers, fingers.size());
    for (const Finger& finger : fingers)
        if (finger.phase == TouchPhase::Began) Tell(Event_FingerDown, {finger.index, finger.position});
    FollowTravel();
    FollowDrag();
    FollowPinch();
    for (const Finger& finger : fingers)
        if (finger.IsEnding()) Tell(Event_FingerUp, {finger.index, finger.position});
    if (held.empty()) Finish();
}

void Gestures::TakeFingers() {
    fingers = Input::Fingers();
    const Finger& pointer = Input::Pointer();
    bool isMouseUsed = pointer.index == Input::mouseIndex && (Input::IsPointerDown() || pointer.IsEnding());
    if (isMouseUsed) fingers.assign(1, pointer), fingers[0].index = 0;
    held.clear();
    std::copy_if(fingers.begin(), fingers.end(), std::back_inserter(held),
                 [](const Finger& finger) { return !finger.IsEnding(); });
}

void Gestures::FollowTravel() {
    // Adds the mean move: two fingers moving 20 pixels each in opposite directions add nothing,
    // side by side they add 20.
    for (const Finger& finger : fingers) travel += finger.delta / static_cast<float>(fingers.size());
    // Stays set when the finger comes back to its start, so such a touch can't end as a tap.
    hasMoved |= travel.Length() > moveThreshold;
    double seconds = Time::UnscaledNow() - startTime;
    if (!isSwipe && travel.Length() > swipeLength && seconds <= swipeSeconds) {
        isSwipe = true;
        // The longer axis decides: a travel of (120, -30) gives the direction (1, 0).
        bool isLevel = std::abs(travel.x) > std::abs(travel.y);
        Vector2 direction =
            isLevel ? Vector2{std::copysign(1.f, travel.x), 0} : Vector2{0, std::copysign(1.f, travel.y)};
        Tell(Event_Swipe, {direction, static_cast<int>(fingers.size())});
    }
    if (!isLongPress && !hasMoved && mostFingers == 1 && held.size() == 1 && seconds >= longPressSeconds) {
        isLongPress = true;
        Tell(Event_LongPress, {held[0].index, held[0].position});
    }
}

void Gestures::FollowDrag() {
    // A second finger ends the drag; when it leaves, the one that remains starts a new drag at
    // once if hasMoved is set.
    bool goesOn = held.size() == 1 && hasMoved;
    if (!goesOn && !isDragging) return;
    drag.phase = !goesOn ? GesturePhase::Ended : isDragging ? GesturePhase::Updated : GesturePhase::Started;
    isDragging = goesOn;
    if (!fingers.empty()) {
        drag.fingers = fingers;
        drag.position = fingers[0].position;
        // The frame in which a finger leaves seldom brings a move of its own.
        if (goesOn || fingers[0].delta != Vector2{}) drag.delta = fingers[0].delta;
    }
    Tell(Event_Drag, drag);
}

void Gestures::FollowPinch() {
    bool goesOn = held.size() == 2;
    if (!goesOn && !isPinching) return;
    PinchGesture pinch;
    pinch.phase = !goesOn ? GesturePhase::Ended : isPinching ? GesturePhase::Updated : GesturePhase::Started;
    if (goesOn) {
        float now = (held[0].position - held[1].position).Length();
        // The first frame has no earlier gap to compare with. Later, going from 200 to 230 pixels
        // gives 30.
        if (isPinching) pinch.gapDelta = now - gap;
        gap = now;
        pinch.centerDelta = (held[0].delta + held[1].delta) / 2;
    }
    isPinching = goesOn;
    Tell(Event_Pinch, pinch);
}

void Gestures::Finish() {
    isTouching = false;
    bool isCanceled = std::any_of(fingers.begin(), fingers.end(),
                                  [](const Finger& finger) { return finger.phase == TouchPhase::Canceled; });
    // A swipe needs no test of its own: it is longer than moveThreshold, so hasMoved is set too.
    if (fingers.empty() || isCanceled || hasMoved || isLongPress) return;
    Tell(Event_Tap, {fingers[0].position, fingers});
}

}
