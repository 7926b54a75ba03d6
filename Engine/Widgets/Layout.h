#pragma once

#include "Engine/Scene/SceneObject.h"

#include <optional>

namespace Engine {

// The part of a place or a size that lies along an axis (0: x, 1: y).
inline float Along(const Vector2& value, int axis) { return axis == 0 ? value.x : value.y; }
inline float& Along(Vector2& value, int axis) { return axis == 0 ? value.x : value.y; }

// What an object would like to measure along an axis.
struct LayoutSize {
    float min = 0;
    float preferred = 0;
    float flexible = 0;  // its claim to what is left over, beside those of its siblings
};

// Places and sizes objects by the layout components that they carry: Row, Column, Grid, FitContent. Runs once a frame,
// and only when something in the scene has changed.
class Layout {
public:
    static void Run();
    // At once, for whoever needs sizes in the same frame: this object and all below it.
    static void Rebuild(const SceneObject& object);
    // What the object's layout element, its own layout, its text or its picture ask for; none when it has none of them.
    static std::optional<LayoutSize> Measure(const SceneObject& object, int axis);
};

}
