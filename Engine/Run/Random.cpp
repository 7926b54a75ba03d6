/*
 * Derives numbers, points included, from one 64-bit state, so the same seed and the same calls
 * give the same results.
 */
#include "Engine/Run/Random.h"

namespace Engine {

uint64_t Random::state = 0;  // the host seeds it

void Random::Seed(uint64_t seed) { state = seed; }

// The generator "splitmix64": 64 good bits from a counter.
uint64_t Random::Next() {
    uint64_t z = state += 0x9e3779b97f4a7c15;
    z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9;
    z = (z ^ z >> 27) * 0x94d049bb133111eb;
    return z ^ z >> 31;
}

int Random::Range(int low, int high) {
    if (high <= low) return low;
    auto span = static_cast<uint64_t>(int64_t{high} - low);
    // Scales the upper 32 bits to the span: from 0 to 10, 0x80000000 gives 5. The span is below
    // 2^32, so the product fits.
    return static_cast<int>(low + static_cast<int64_t>((Next() >> 32) * span >> 32));
}

float Random::Range(float low, float high) {
    constexpr float steps = 1 << 24;
    // The extra step makes high reachable; a float holds each count up to 2^24 exactly.
    return Lerp(low, high, static_cast<float>(Next() % ((1 << 24) + 1)) / steps);
}

Vector2 Random::InsideUnitCircle() {
    while (true) {
        Vector2 point{Range(-1.f, 1.f), Range(-1.f, 1.f)};
        if (point.SquaredLength() <= 1) return point;
    }
}

}
