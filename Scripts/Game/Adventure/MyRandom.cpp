/*
 * Draws whole numbers and fractions from a range, repeatably for a seed; the fractions go through
 * the whole-number version.
 */
#include "Scripts/Game/Adventure/MyRandom.h"

#include "Engine/Core/Math.h"

#include <stdexcept>

namespace Game {

int MyRandom::Next(int low, int high) {
    if (low > high) throw std::invalid_argument("a random number can't lie between swapped bounds");
    // In 64 bits, since high - low may not fit an int. Equal bounds give 0 and so return low.
    int64_t range = int64_t{high} - low;
    // The generator's high bits: its low ones repeat soon.
    return static_cast<int>(low + ((random.Next() * static_cast<uint64_t>(range)) >> 32));
}

float MyRandom::Next(float low, float high) {
    constexpr float steps = 10000;
    int drawn = Next(Engine::Saturate<int>(low * steps), Engine::Saturate<int>(high * steps));
    return static_cast<float>(drawn) * .0001f;
}

}
