#pragma once

#include "Engine/Core/Math.h"

namespace Game {

// Where a step of this length leads. It ends at the goal, and however much slows it, it doesn't lead backwards.
inline Engine::Vector2 StepToward(Engine::Vector2 from, Engine::Vector2 goal, float length) {
    const Engine::Vector2 way = goal - from;
    const float distance = way.Length(), reach = std::max(length, 0.f);
    return distance <= reach ? goal : from + way * (reach / distance);
}

}
