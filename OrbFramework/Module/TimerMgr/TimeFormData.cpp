/*
 * Turns a countdown into timers of TimerMgr: one for the end and, with a period, one for each beat
 * before it. Init sets the end that StartTiming counts towards, so it has to come first.
 */
#include "OrbFramework/Module/TimerMgr/TimeFormData.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

#include <algorithm>

namespace OrbFramework {

void TimeFormData::Init(float time) {
    overTimeStamp = TimerMgr::TimestampMillisecond() + (time < 0 ? 500 : static_cast<int64_t>(time * 1000));
}

bool TimeFormData::IsOpen() const { return TimerMgr::GetTimerStatus(needTimer) == TimerStatus::Running; }

float TimeFormData::RemainTime() const {
    return std::max(0.f, static_cast<float>(overTimeStamp - TimerMgr::TimestampMillisecond()) / 1000);
}

bool TimeFormData::TimeArrive() const { return TimerMgr::TimestampMillisecond() >= overTimeStamp; }

void TimeFormData::StartTiming(int64_t timePeriod, const TimerCallback& callBack) {
    // Without this a second start would leave the earlier timers calling back as well.
    StopTiming();
    int64_t now = TimerMgr::TimestampMillisecond();
    // An end that has passed still gets a timer, 100 ms ahead, because TimerMgr refuses one that
    // isn't in the future.
    int64_t remain = overTimeStamp - now < 1 ? 100 : overTimeStamp - now;
    int periods = timePeriod > 0 ? static_cast<int>(remain / timePeriod) : 0;
    // With 10500 ms left and a period of 3000 there are three beats, after 1500, 4500 and 7500 ms,
    // which pass 3, 2 and 1. With 9000 left the beat for 3 would fall on this very moment and is
    // left out.
    for (int i = 1; i <= periods; i++)
        if (i * timePeriod != remain)
            needTimerList.push_back(
                TimerMgr::StartTimerWithMillisecondTimestamp(now + remain - i * timePeriod, callBack, i));
    needTimer = TimerMgr::StartTimerWithMillisecondTimestamp(now + remain, callBack, 0);
}

void TimeFormData::StopTiming() {
    TimerMgr::Close(needTimer);
    for (int timer : needTimerList) TimerMgr::Close(timer);
    needTimer = -1;
    needTimerList.clear();
}

void TimeFormData::Clear() {
    StopTiming();
    actionType = 0;
    overTimeStamp = 0;
}

}
