#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerData.h"
#include "OrbFramework/Util/StepOrder.h"

namespace OrbFramework {

// The game's clock and its timers. The clock counts from the moment it was last given, whatever the device's clock
// does; until the first time it reads 0 and stands still. A timer ends once; who wants a beat starts the next from its
// callback. Ids are never used twice, 0 names no timer. Main thread only.
class TimerMgr : public Engine::Component {
public:
    static constexpr int stepOrder = StepOrder::timers;
    void OnStep() override { Step(); }

    // Unix time.
    static int64_t TimestampMillisecond();
    static int64_t TimestampSecond() { return TimestampMillisecond() / 1000; }
    // Tells of a new day that it leads to. The day boundaries follow the device's zone; the offset is not used.
    static void ResetSeverTimestamp(int64_t serverTimestamp, int64_t offset = 0);
    static bool Initialized();
    static DateTime GetBeiJingDateTime();

    static const TimeZone& CurrentTimeZone();
    static int64_t StartOfDayTimestampMillSeconds();
    static int64_t EndOfDayTimestampMillsecond();
    static int64_t EndOfWeekTimestampMillsecond();  // the coming Monday
    static int64_t EndOfMonthTimestampMillisecond();
    static int64_t StartOfDayTimestampSecond() { return StartOfDayTimestampMillSeconds() / 1000; }
    static int64_t EndOfDayTimestampSecond() { return EndOfDayTimestampMillsecond() / 1000; }
    static int64_t EndOfWeekTimestampSecond() { return EndOfWeekTimestampMillsecond() / 1000; }
    static int64_t EndOfMonthTimestampSecond() { return EndOfMonthTimestampMillisecond() / 1000; }

    // Each gives the timer's id, or 0, with an error line, when the end isn't ahead. Seconds from now; a pause of all
    // timers doesn't count.
    static int StartTimerWithTimeInterval(float period, TimerCallback callback = {}, std::any paraml = {});
    // A Unix time in seconds, at least one ahead.
    static int StartTimerWithTimestamp(int64_t timeStamp, TimerCallback callback = {}, std::any paraml = {});
    static int StartTimerWithMillisecondTimestamp(int64_t timeStamp, TimerCallback callback = {}, std::any paraml = {});

    // `Closed` for an id that isn't registered (any more).
    static TimerStatus GetTimerStatus(int timerID);
    static TimerData* GetTimerData(int timerID);
    // 0, with an error line, when there is no such timer; the millisecond forms ask for a running one.
    static float GetRemainTimeToSecond(int timerID);
    static int64_t GetRemainTimeToMillsecond(int timerID);
    static int64_t GetEndTimeToMillsecond(int timerID);
    static float GetEndTimeToSecond(int timerID);

    // Ends a timer, or all, without the callback.
    static void Close(int timerID);
    static void Close();
    // The same for who keeps the id: forgets it. Does no harm when the timer has ended, or calls this itself.
    static void Stop(int& timerID);
    static void Pause();
    // Timers that became due before the pause run inside the call.
    static void Continue();

private:
    friend struct TimerData;
    static void Step();
    static void RenewBoundaries();
    static void TellNewDay();
    static void CollectDue();
    static void RunDue();
    static void Trigger(TimerData& timer);
    static void Recycle(TimerData& timer);
    static int Start(int64_t end, bool compensation, TimerCallback callback, std::any paraml);
    static int Refuse(const std::string& argument);

    BOOST_DESCRIBE_CLASS(TimerMgr, (Engine::Component), (), (), ())
};

}
