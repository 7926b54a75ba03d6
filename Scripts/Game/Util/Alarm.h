#pragma once

#include <cstdint>
#include <functional>

namespace Game {

// Rings once at a time of day, for what a feature does next. A time that has passed rings with the next second, so that
// nothing stops because a frame came late. Set again, it forgets the time before.
class Alarm {
public:
    // A Unix time in seconds.
    void Set(int64_t time, std::function<void()> ring);

private:
    int timer = 0;
};

}
