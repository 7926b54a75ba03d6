#pragma once

#include "Engine/Input/Key.h"
#include "Engine/Input/Pointer.h"

#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Graphic;

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

// A finger on the screen, or the mouse, as it is in this frame.
struct Finger {
    int index = 0;
    TouchPhase phase = TouchPhase::Stationary;
    Vector2 position{};       // screen pixels from the lower left
    Vector2 delta{};          // since the last frame
    bool isIndirect = false;  // on a pad or a remote, not on the screen itself
    bool IsEnding() const { return phase == TouchPhase::Ended || phase == TouchPhase::Canceled; }
};

// A key that went down, or a piece of text that was typed: then the key is None.
struct Keystroke {
    Key key = Key::None;
    std::string text{};
};

// What the player does. The host reports it at any time; it counts from the next frame on, and nothing gets lost: a tap
// that began and ended between two frames takes two. Widgets hear of it as PointerHandlers, through the InputModule.
class Input {
public:
    static constexpr int mouseIndex = -1;  // of the mouse among the fingers of pointer events

    // ---- for the host and for tests ----
    static void Touch(int finger, TouchPhase phase, Vector2 position);
    // Where the mouse is, and whether its main button is down. Widgets hear of it while no finger is on the screen.
    static void Mouse(Vector2 position, bool isDown);
    static void Wheel(Vector2 notches);  // y up: away from the player
    static void KeyDown(Key key);
    static void KeyUp(Key key);
    static void TextTyped(std::string_view text);
    static void SetFocus(bool value) { hasFocus = value; }
    // The first thing in a frame.
    static void Deliver();

    // ---- the state of this frame ----
    static const std::vector<Finger>& Fingers() { return fingers; }
    static bool HasFocus() { return hasFocus; }
    static bool HasMouse() { return hasMouse; }
    // The first finger; without one, the mouse.
    static const Finger& Pointer() { return fingers.empty() ? mouse : fingers.front(); }
    static bool IsPointerDown();
    static Vector2 WheelDelta() { return wheel; }
    static bool IsDown(Key key);
    static bool WentDown(Key key);
    static const std::vector<Keystroke>& Keystrokes() { return keystrokes; }

    // ---- widgets ----
    // All touchable graphics at this place of the screen, topmost first.
    static std::vector<Graphic*> AllHits(Vector2 position);
    // Tells the active handlers of this object alone; true when one of them used it.
    static bool Send(PointerKind kind, SceneObject* object, PointerEvent& event);
    // Tells the object, then its parents until one uses it; gives that one.
    static SceneObject* SendUpward(PointerKind kind, SceneObject* object, PointerEvent& event);
    // The widget that hears the keys; none when there is no such.
    static SceneObject* Selected() { return selected.Get(); }
    static void Select(SceneObject* object);

private:
    struct MouseReport {
        Vector2 position;
        bool isDown;
    };
    static void TakeTouches();
    static void TakeMouse();

    static inline std::vector<Finger> fingers, waitingTouches;
    static inline Finger mouse{mouseIndex};
    static inline bool isMouseDown = false, hasMouse = false, hasFocus = true;
    static inline std::vector<MouseReport> waitingMouse;
    static inline std::vector<Keystroke> keystrokes, waitingKeystrokes;
    static inline std::vector<Key> heldKeys;
    static inline Vector2 wheel, waitingWheel;
    static inline Ref<SceneObject> selected;
};

}
