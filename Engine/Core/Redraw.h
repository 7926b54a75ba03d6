#pragma once

#include <cstdint>

namespace Engine {

// Whoever changes what can be seen asks for a new picture; the window draws only then.
class Redraw {
public:
    static void Request() {
        isNeeded = true;
        requests++;
    }
    // All so far: who keeps the number sees whether anything has changed since.
    static uint64_t Requests() { return requests; }
    // Whether a picture is due; asking settles it.
    static bool Take() {
        bool wasNeeded = isNeeded;
        isNeeded = false;
        return wasNeeded;
    }

private:
    static inline bool isNeeded = true;
    static inline uint64_t requests = 1;
};

}
