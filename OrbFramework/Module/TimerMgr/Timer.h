#pragma once

#include <cstdint>
#include <functional>

namespace OrbFramework {

enum class TimerEnum { ERunning, EStop };

// The home board's own time: seconds that the board adds up frame by frame. An instance is a stopwatch in that time.
class Timer {
public:
    static inline double s_currentTime = 0;  // stays exact after weeks
    static int64_t millisecondNow() { return static_cast<int64_t>(s_currentTime * 1000); }
    static double GetRealTimeSinceStartUp() { return s_currentTime; }

    static void AddDelayFunc(float time, std::function<void()> action);
    // Runs the first action that is due; never more than one a frame.
    static void Update();

    void Play() { m_startTime = millisecondNow(); }
    void Stop() { m_startTime = -1; }
    int64_t GetTime() const { return millisecondNow() - m_startTime; }
    TimerEnum GetState() const { return m_startTime == -1 ? TimerEnum::EStop : TimerEnum::ERunning; }
    void Adjust(int64_t val) { m_startTime -= val; }

private:
    int64_t m_startTime = -1;
};

}
