/*
 * Brings the generator's 32-bit outputs into a range with both ends included, by scaling in
 * SimpleRandom and by remainder in OrbRandom.
 */
#include "OrbFramework/Util/SimpleRandom.h"

#include <algorithm>

namespace OrbFramework {

int SimpleRandom::Next(int minValue, int maxValue) {
    if (minValue == maxValue) return maxValue;
    // The share stays below 1, so for 1 to 6 the result is share * 6 + 1, cut to 1 through 6.
    double share = Next() / 4294967296.;
    return static_cast<int>(share * (double{1} + maxValue - minValue) + std::min(minValue, maxValue));
}

int OrbRandom::Next(int minValue, int maxValue) {
    if (minValue == maxValue) return maxValue;
    // In 64 bits, since the width of a large range doesn't fit an int.
    int64_t range = int64_t{1} + maxValue - minValue;
    return static_cast<int>(std::min(minValue, maxValue) + Next() % range);
}

}
