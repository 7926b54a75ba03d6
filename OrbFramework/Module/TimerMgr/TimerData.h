#pragma once

#include <any>
#include <cstdint>
#include <functional>

namespace OrbFramework {

using TimerCallback = std::function<void(const std::any& parameter)>;

enum class TimerStatus {
    Running,
    Closing,     // its end has passed, its callback waits
    Triggering,  // its callback is being run
    Closed,
};

// One timer, as the manager keeps it until it has ended.
struct TimerData {
    int TimerID = 0;
    int64_t EndTimestampToMillsecond = 0;
    int64_t TotalTimeToMillSecond = 0;
    TimerStatus Status = TimerStatus::Closed;
    bool Pausing = false;
    bool compensation = false;  // the time of a pause doesn't count
    int64_t remainAtPause = 0;
    TimerCallback callback;
    std::any paraml;

    // Frozen while paused; 0 or less once the timer is due.
    int64_t RemainTimeToMillsecond() const;
    float RemainTimeToSecond() const { return static_cast<float>(RemainTimeToMillsecond()) * .001f; }
    float EndTimestampToSecond() const { return static_cast<float>(EndTimestampToMillsecond) * .001f; }
    float TotalTimeToSecond() const { return static_cast<float>(TotalTimeToMillSecond) * .001f; }
    float Progress() const { return 1 - RemainTimeToSecond() / TotalTimeToSecond(); }
    // Ends the timer now instead of later: its callback runs inside the call.
    void TriggerCallback();
};

}
