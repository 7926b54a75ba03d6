#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/SceneObject.h"

#include <boost/describe/enum.hpp>

namespace Engine {

enum class PointerKind {
    Enter,
    Exit,
    Down,
    Up,
    Click,
    PotentialDrag,  // with each press, before anybody knows whether it becomes a drag
    BeginDrag,
    Drag,
    EndDrag,
    Scroll,
    // To the selected object alone:
    Select,
    Deselect,
    UpdateSelected,  // every frame; who uses it keeps the keys to itself
    Move,            // an arrow key: delta says where to
    Submit,
    Cancel
};
BOOST_DESCRIBE_ENUM(PointerKind, Enter, Exit, Down, Up, Click, PotentialDrag, BeginDrag, Drag, EndDrag, Scroll, Select,
                    Deselect, UpdateSelected, Move, Submit, Cancel)

// One finger, or the mouse.
struct PointerEvent {
    int finger = 0;
    Vector2 position;  // screen pixels from the lower left
    Vector2 delta;     // since the last event
    Vector2 pressPosition;
    Vector2 scroll;
    Ref<SceneObject> hit;      // the topmost object under the pointer
    Ref<SceneObject> pressed;  // the object that took the press
    Ref<SceneObject> dragged;
};

// For components that hear the pointer: derive from Component and from this.
class PointerHandler {
public:
    virtual ~PointerHandler() = default;
    // True: this was meant for me, the object's parents don't hear of it.
    virtual bool OnPointer(PointerKind kind, PointerEvent& event) = 0;
};

}
