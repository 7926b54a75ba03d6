#pragma once

#include "Engine/Input/Input.h"
#include "Engine/Scene/Component.h"

#include <map>

namespace Engine {

// Turns fingers, the mouse and keys into events for the widgets, once a frame. A scene may carry a module of its own,
// derived from this one: while that is active it stands in for the standard one.
class InputModule : public Component {
public:
    static InputModule& Current();
    virtual void Process();
    void OnEnabled() override { active = this; }

protected:
    // Keys go to the selected widget; true when it used them.
    static bool SendUpdate();
    static bool SendMove();
    static bool SendSubmitOrCancel();
    // Press, hover, drag and release of one finger.
    static void ProcessFinger(const Finger& finger);
    static void ProcessMouse();
    // The pointer leaves all that it was over.
    static void LeaveAll(int finger);

private:
    struct Pointer {
        PointerEvent event;
        Ref<SceneObject> pressHit;              // topmost when the press began
        std::vector<Ref<SceneObject>> entered;  // the hit object and its parents
        bool isPressed = false;
        bool canClick = false;
        bool isDragging = false;  // beyond the threshold, whether anybody takes the drag or not
    };
    static Pointer& Track(const Finger& finger);
    static void Hover(Pointer& pointer);
    static void Press(Pointer& pointer);
    static void Drag(Pointer& pointer);
    static void Release(Pointer& pointer, bool isCanceled);

    static inline std::map<int, Pointer> pointers;
    static inline Ref<InputModule> active;
    BOOST_DESCRIBE_CLASS(InputModule, (Component), (), (), ())
};

}
