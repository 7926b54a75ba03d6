#pragma once

#include <cstdint>

namespace Game {

// A Unix time that was saved and can't lie after `latest`, unless the clock was ahead then. By up to a day it stays:
// what came early doesn't come twice. One further off gives way, or nothing would come for a long time.
inline int64_t UnlessFarAhead(int64_t saved, int64_t latest) {
    constexpr int64_t day = 24 * 3600;
    return saved > latest + day ? latest : saved;
}

}
