#pragma once

#include "OrbFramework/Module/TimerMgr/TimerData.h"

#include <vector>

namespace OrbFramework {

// A countdown to a moment of the game's clock, with beats on the way.
class TimeFormData {
public:
    void Init(float time);  // seconds; below 0: half a second
    bool IsOpen() const;
    float RemainTime() const;  // seconds, never below 0
    bool TimeArrive() const;

    // The callback gets 0 at the end and, with a period in milliseconds, before that the number of periods to go.
    void StartTiming(const TimerCallback& callBack) { StartTiming(0, callBack); }
    void StartTiming(int64_t timePeriod, const TimerCallback& callBack);
    void RecoverTiming(const TimerCallback& callBack) { StartTiming(callBack); }
    void StopTiming();
    void Clear();

    int actionType = 0;  // for the owner
    int64_t overTimeStamp = 0;
    int needTimer = 0;
    std::vector<int> needTimerList;
};

}
