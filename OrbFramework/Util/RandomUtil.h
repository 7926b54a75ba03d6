#pragma once

#include <optional>
#include <span>
#include <vector>

namespace OrbFramework {

class RandomUtil {
public:
    // An index by weight; 0 when no weight is above 0.
    static int RouletteAlogrithm(std::span<const int> weights);
    // Whether a number drawn from the range lies below the target.
    static bool Roll(int targetProb, int rangeBegin, int rangeEnd);
    // Different numbers of the range, both ends included, in the order drawn; none, with an error line, when it has too
    // few.
    static std::optional<std::vector<int>> GetRandomInRange(int rangeBegin, int rangeEnd, int targetCnt);
};

}
