/*
 * Widens unsigned 16-bit numbers to signed 32-bit ones, so 65535 stays 65535 instead of turning
 * negative.
 */
#pragma once

#include <cstdint>
#include <vector>

namespace OrbFramework {

class IntegerExtend {
public:
    static int32_t Int16ToInt32(uint16_t value) { return value; }
    static std::vector<int32_t> ToInt32Array(const std::vector<uint16_t>& list) { return {list.begin(), list.end()}; }
};

}
