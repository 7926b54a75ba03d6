#pragma once

#include <cstdint>

namespace Engine {

// Names one state of something drawable: whoever changes how it looks takes a new one. None is given twice.
inline uint64_t NewVersion() {
    static uint64_t last = 0;
    return ++last;
}

}
