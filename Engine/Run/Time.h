#pragma once

#include <cstdint>

namespace Engine {

// The frame's clocks. Scaled time is the game's: it stands still at scale 0. Unscaled time is the player's.
class Time {
public:
    // Seconds since the last frame; inside a fixed step the length of that step.
    static float Delta() { return delta; }
    static float UnscaledDelta() { return unscaledDelta; }
    static float FixedDelta() { return .02f; }
    // Scaled seconds since the start.
    static double Now() { return now; }
    static double UnscaledNow() { return unscaledNow; }
    static int64_t FrameCount() { return frameCount; }

    static float Scale() { return scale; }
    // Throws for a negative scale.
    static void SetScale(float value);

private:
    friend class Frame;
    static inline float delta = 0, unscaledDelta = 0, scale = 1;
    static inline double now = 0, unscaledNow = 0;
    static inline int64_t frameCount = 0;
};

}
