#pragma once

#include "Engine/Run/Random.h"

#include <algorithm>
#include <functional>

namespace Game {

// Draws one of the rows; the end of the list when there are none. The last one is a little rarer than its weight says.
template <class Rows, class Weight>
auto DrawByWeight(Rows& rows, Weight weight) {
    int total = 0, reached = 1;
    for (const auto* row : rows) total += std::invoke(weight, row);
    const int drawn = Engine::Random::Range(1, total);
    return std::ranges::find_if(rows, [&](const auto* row) { return (reached += std::invoke(weight, row)) >= drawn; });
}

}
