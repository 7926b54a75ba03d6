#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Input/Input.h"

namespace Engine {

enum class GesturePhase { Started, Updated, Ended };

// All places and lengths in screen pixels.
struct DragGesture {
    GesturePhase phase = GesturePhase::Started;
    Vector2 position;
    Vector2 delta;                // of this frame; at the end: how fast it was let go
    std::vector<Finger> fingers;  // at least one
};
struct PinchGesture {
    GesturePhase phase = GesturePhase::Started;
    float gapDelta = 0;  // how much further apart the two fingers are than in the last frame
    Vector2 centerDelta;
};
struct FingerGesture {
    int index;
    Vector2 position;
};
struct TapGesture {
    Vector2 position;
    std::vector<Finger> fingers;
};
struct SwipeGesture {
    Vector2 direction;  // left, right, up or down, length 1
    int fingerCount;
};

// Recognises what fingers draw on the screen, whatever lies under them: for the world behind the widgets. Without a
// finger on the screen the mouse is finger 0.
class Gestures {
public:
    static inline Event<const FingerGesture&> Event_FingerDown, Event_FingerUp, Event_LongPress;
    static inline Event<const DragGesture&> Event_Drag;    // one finger
    static inline Event<const PinchGesture&> Event_Pinch;  // two
    static inline Event<const TapGesture&> Event_Tap;
    static inline Event<const SwipeGesture&> Event_Swipe;

    // After the widgets, each frame.
    static void Run();

private:
    static void TakeFingers();
    static void FollowDrag();
    static void FollowPinch();
    static void FollowTravel();
    static void Finish();

    static inline std::vector<Finger> fingers, held;  // of this frame; held: those that stay on the screen
    static inline DragGesture drag;
    static inline Vector2 travel;  // how far the fingers went together since the first one touched
    static inline float gap = 0;
    static inline double startTime = 0;
    static inline size_t mostFingers = 0;
    static inline bool isTouching = false, hasMoved = false, isDragging = false, isPinching = false;
    static inline bool isLongPress = false, isSwipe = false;
};

}
