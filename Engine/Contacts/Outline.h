#pragma once

#include "Engine/Core/Math.h"

#include <vector>

namespace Engine {

// A shape in the plane: points joined in their order, the last with the first, and a rim around them. One point with
// a rim is a circle, two are a capsule.
struct Outline {
    std::vector<Vector2> points;
    float rim = 0;

    bool Contains(Vector2 point) const;
    bool Touches(const Outline& other) const;
    Rect Bounds() const;
};

}
