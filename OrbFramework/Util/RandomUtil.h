#pragma once

#include "Engine/Run/Random.h"

#include <optional>
#include <span>
#include <vector>

namespace OrbFramework {

class RandomUtil {
public:
    // An element of a list that isn't empty, each as likely as the others.
    template <class List>
    static const auto& OneOf(const List& list) {
        return list[static_cast<size_t>(Engine::Random::Range(0, static_cast<int>(list.size())))];
    }
    // An index by weight; 0 when no weight is above 0. Draws from a sequence of its own, which no seed reaches.
    static int RouletteAlogrithm(std::span<const int> weights);
    // Whether a number drawn from the range lies below the target.
    static bool Roll(int targetProb, int rangeBegin, int rangeEnd);
    // Different numbers of the range, both ends included, in the order drawn; none, with an error line, when it has too
    // few.
    static std::optional<std::vector<int>> GetRandomInRange(int rangeBegin, int rangeEnd, int targetCnt);
};

}
