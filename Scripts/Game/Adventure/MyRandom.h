#pragma once

#include "OrbFramework/Util/SimpleRandom.h"

#include <cstdint>

namespace Game {

// Chance that a seed repeats: the same seed, or its negative, gives the same draws.
class MyRandom {
public:
    explicit MyRandom(int seed) : random(seed < 0 ? 0u - static_cast<uint32_t>(seed) : static_cast<uint32_t>(seed)) {}

    // From 0, below 2147483647.
    int Next() { return static_cast<int>(random.Next() % 2147483647u); }
    // From low to high without high; throws when low is above high.
    int Next(int low, int high);
    // In steps of 0.0001.
    float Next(float low, float high);

private:
    OrbFramework::SimpleRandom random;
};

}
