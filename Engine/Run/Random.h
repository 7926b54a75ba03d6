#pragma once

#include "Engine/Core/Math.h"

#include <cstdint>

namespace Engine {

// The game's one source of chance; a seed makes a run repeatable.
class Random {
public:
    static void Seed(uint64_t seed);
    // From low to high without high; low when there is nothing between.
    static int Range(int low, int high);
    // From low to high with both ends.
    static float Range(float low, float high);
    // Anywhere in the circle of radius 1.
    static Vector2 InsideUnitCircle();

private:
    static uint64_t Next();
    static uint64_t state;
};

}
