#pragma once

#include <cstdint>

namespace Game {

class DateTimeUtil {
public:
    // The midnights of the player's zone between two Unix times in seconds; below 0 when the end comes first.
    static int CountMidnightsBetween(int64_t start, int64_t end);
};

}
