#pragma once

#include "Engine/Core/Math.h"

namespace Game {

// The way after a turn by so many degrees, from x toward y.
inline Engine::Vector2 Turned(Engine::Vector2 way, float degrees) {
    float cosine = std::cos(degrees * Engine::degreesToRadians), sine = std::sin(degrees * Engine::degreesToRadians);
    return {way.x * cosine - way.y * sine, way.x * sine + way.y * cosine};
}

}
