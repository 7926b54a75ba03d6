#pragma once

#include <functional>

namespace Engine {

// One frame: the order in which everything happens is written here, and only here (see Frame.cpp).
class Frame {
public:
    // Seconds of the real clock since the last frame.
    static void Run(float seconds);
    // How long every frame takes, whatever the clock says; 0: as long as it took. For pictures of what moves.
    static inline float fixedSeconds = 0;
    // Draws what is on screen; set by the host, which decides whether a picture is due.
    static inline std::function<void()> draw;

private:
    static void RunOwedFixedSteps();
    static inline double owedSeconds = 0;
};

}
