/*
 * Keeps a clock that is set from a server timestamp, and runs timers against it. One State holds
 * the timers by id, a schedule sorted by end, and queues of those whose end has passed. Step
 * announces a new day, moves ended timers from the schedule to the queue and runs them; Trigger
 * makes the call and Recycle hands the object back to the pool. Pause empties schedule and queue,
 * and Continue fills them again.
 */
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Clock.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/ModelMgr/CrossDayMgr.h"
#include "OrbFramework/Module/ObjectPool/GenericPool.h"
#include "OrbFramework/Util/Debug.h"

#include <algorithm>
#include <deque>
#include <set>
#include <unordered_map>
#include <utility>

namespace OrbFramework {

REGISTER_COMPONENT(TimerMgr)

namespace {

struct State {
    bool isInitialized = false;
    int64_t reference = 0;  // the clock's reading when it was last set,
    int64_t setAt = 0;      // and the stopwatch's then
    TimeZone zone;
    int64_t startOfDay = 0, endOfDay = 0, endOfWeek = 0, endOfMonth = 0;

    // Raised before use, so the first timer gets 2 and 0 stays free to mean no timer.
    int lastId = 1;
    GenericPool<TimerData> pool;
    std::unordered_map<int, TimerData*> timers;
    // Timers with the same end sort by id and so run in the order in which they were started.
    std::set<std::pair<int64_t, int>> schedule;  // end and id of all that run: a frame looks at the first only
    std::deque<int> due;
    std::deque<int> dueBeforePause;
};

State& Get() {
    static State& state = *new State;  // views close their timers while the program ends
    return state;
}

}

int64_t TimerData::RemainTimeToMillsecond() const {
    return Pausing ? remainAtPause : EndTimestampToMillsecond - TimerMgr::TimestampMillisecond();
}

void TimerData::TriggerCallback() {
    // Keeps a callback that triggers its own timer from calling itself without end.
    if (Status != TimerStatus::Triggering) TimerMgr::Trigger(*this);
}

int64_t TimerMgr::TimestampMillisecond() {
    const State& state = Get();
    // Only the monotonic clock moves the time on, so changing the device's clock has no effect.
    // Set to 1000000 at a reading of 5000, it gives 1003000 at 8000. Before the first setting it
    // is 0.
    return state.isInitialized ? state.reference + Engine::Clock::MonotonicMilliseconds() - state.setAt : 0;
}

void TimerMgr::ResetSeverTimestamp(int64_t serverTimestamp, int64_t) {
    State& state = Get();
    // Compared before the boundaries are renewed, as the old end of day is lost then. The first
    // setting announces no new day.
    const bool isNewDay = state.isInitialized && serverTimestamp >= state.endOfDay;
    state.reference = serverTimestamp;
    state.setAt = Engine::Clock::MonotonicMilliseconds();
    state.isInitialized = true;
    RenewBoundaries();
    if (isNewDay) TellNewDay();
}

bool TimerMgr::Initialized() { return Get().isInitialized; }
const TimeZone& TimerMgr::CurrentTimeZone() { return Get().zone; }
int64_t TimerMgr::StartOfDayTimestampMillSeconds() { return Get().startOfDay; }
int64_t TimerMgr::EndOfDayTimestampMillsecond() { return Get().endOfDay; }
int64_t TimerMgr::EndOfWeekTimestampMillsecond() { return Get().endOfWeek; }
int64_t TimerMgr::EndOfMonthTimestampMillisecond() { return Get().endOfMonth; }

DateTime TimerMgr::GetBeiJingDateTime() {
    return TimeUtil::ConvertTimestampToDateTime(TimestampSecond(), {"北京时区", 8 * 3600});
}

void TimerMgr::RenewBoundaries() {
    State& state = Get();
    constexpr int64_t day = 24 * 3600;
    const auto start = [](int64_t localDay) { return TimeUtil::StartOfLocalDay(localDay) * 1000; };
    const int64_t today = TimeUtil::LocalDay(TimestampSecond());
    const DateTime date = DateTime::FromSeconds(today * day);
    // With Sunday as 0, Sunday gives 6 and the week ends tomorrow; Monday gives 0 and it ends in
    // seven days.
    const int daysSinceMonday = (date.dayOfWeek + 6) % 7;
    // December gives 12 / 12 = 1 more year and month 12 % 12 + 1 = 1; November stays in its year
    // and gives 12.
    const DateTime nextMonth{date.year + date.month / 12, date.month % 12 + 1, 1};
    state.zone = TimeZone::Local();
    state.startOfDay = start(today);
    state.endOfDay = start(today + 1);
    state.endOfWeek = start(today + 7 - daysSinceMonday);
    state.endOfMonth = start(nextMonth.Seconds() / day);
}

void TimerMgr::TellNewDay() {
    Engine::Guarded("CrossDay", [] { CrossDayMgr::CrossDay(); });
}

int TimerMgr::StartTimerWithTimeInterval(float period, TimerCallback callback, std::any paraml) {
    // Written as a negation so that NaN is refused too.
    if (!(period > 0)) return Refuse(ToText(period));
    // The cap keeps the cast within range for a huge or infinite period.
    auto duration = static_cast<int64_t>(std::min(period * 1000, 1e15f));
    // An interval is made up for after a pause; the starts with a timestamp pass false, as their
    // end is a fixed moment.
    return Start(TimestampMillisecond() + duration, true, std::move(callback), std::move(paraml));
}

int TimerMgr::StartTimerWithTimestamp(int64_t timeStamp, TimerCallback callback, std::any paraml) {
    if (timeStamp - TimestampSecond() < 1) return Refuse(ToText(timeStamp));
    return Start(timeStamp * 1000, false, std::move(callback), std::move(paraml));
}

int TimerMgr::StartTimerWithMillisecondTimestamp(int64_t timeStamp, TimerCallback callback, std::any paraml) {
    if (timeStamp - TimestampMillisecond() < 1) return Refuse(ToText(timeStamp));
    return Start(timeStamp, false, std::move(callback), std::move(paraml));
}

int TimerMgr::Refuse(const std::string& argument) {
    Debug::LogE("计时器的计时时间存在问题，建议开启计时器之前先判断一下是否有必要开启计时器：" + argument);
    return 0;
}

int TimerMgr::Start(int64_t end, bool compensation, TimerCallback callback, std::any paraml) {
    State& state = Get();
    // Pausing and remainAtPause aren't set below: Recycle has put a used object back to its
    // defaults.
    TimerData& timer = *state.pool.GetInstance();
    timer.TimerID = ++state.lastId;
    timer.EndTimestampToMillsecond = end;
    timer.TotalTimeToMillSecond = end - TimestampMillisecond();
    timer.Status = TimerStatus::Running;
    timer.compensation = compensation;
    timer.callback = std::move(callback);
    timer.paraml = std::move(paraml);
    state.timers[timer.TimerID] = &timer;
    state.schedule.emplace(end, timer.TimerID);
    return timer.TimerID;
}

void TimerMgr::Step() {
    // The new day is announced before any timer's callback of this frame, which may already read the new boundaries.
    if (Initialized() && TimestampMillisecond() >= EndOfDayTimestampMillsecond()) {
        // Moves the end of the day past the present, so the next frame doesn't announce the same
        // day again.
        RenewBoundaries();
        TellNewDay();
    }
    CollectDue();
    RunDue();
}

void TimerMgr::CollectDue() {
    State& state = Get();
    int64_t now = TimestampMillisecond();
    // All that are due are collected before any callback runs, so a timer that a callback starts
    // waits for a later frame at the earliest.
    while (!state.schedule.empty() && state.schedule.begin()->first <= now) {
        int id = state.schedule.begin()->second;
        state.schedule.erase(state.schedule.begin());
        state.timers[id]->Status = TimerStatus::Closing;
        state.due.push_back(id);
    }
}

void TimerMgr::RunDue() {
    State& state = Get();
    // The queue is read afresh each round, because a callback may close timers in it or pause them
    // all, which empties it.
    while (!state.due.empty()) {
        TimerData* timer = GetTimerData(state.due.front());
        state.due.pop_front();
        // Null when TriggerCallback has already ended this timer while its id was still queued.
        if (timer) Trigger(*timer);
    }
}

void TimerMgr::Trigger(TimerData& timer) {
    State& state = Get();
    // Takes effect when the timer is ended early; one that comes from the queue has left the
    // schedule already.
    state.schedule.erase({timer.EndTimestampToMillsecond, timer.TimerID});
    // This status makes Close keep its hands off the timer, whose callback would otherwise be
    // destroyed while it runs.
    timer.Status = TimerStatus::Triggering;
    if (timer.callback) Engine::Guarded("timer", [&] { timer.callback(timer.paraml); });
    Recycle(timer);
}

void TimerMgr::Recycle(TimerData& timer) {
    State& state = Get();
    state.timers.erase(timer.TimerID);
    // Drops the callback and its parameter with all they hold. The reset also clears TimerID, so
    // the map entry has to go first.
    timer = TimerData();
    state.pool.RecycleInstance(&timer);
}

TimerData* TimerMgr::GetTimerData(int timerID) {
    auto found = Get().timers.find(timerID);
    return found == Get().timers.end() ? nullptr : found->second;
}

TimerStatus TimerMgr::GetTimerStatus(int timerID) {
    const TimerData* timer = GetTimerData(timerID);
    return timer ? timer->Status : TimerStatus::Closed;
}

// The timer, if it is there and, where asked for, running; else an error line tells which of the two is wrong.
static const TimerData* Ask(int timerID, bool mustRun, std::string_view ifAbsent, std::string_view ifNotRunning) {
    const TimerData* timer = TimerMgr::GetTimerData(timerID);
    bool isUsable = timer && (!mustRun || timer->Status == TimerStatus::Running);
    if (!isUsable) Debug::LogE(timer ? ifNotRunning : ifAbsent);
    return isUsable ? timer : nullptr;
}

float TimerMgr::GetRemainTimeToSecond(int timerID) {
    auto* timer = Ask(timerID, false, "获取计时器的剩余时间，，此计时器不存在", "");
    return timer ? timer->RemainTimeToSecond() : 0;
}

int64_t TimerMgr::GetRemainTimeToMillsecond(int timerID) {
    // A paused timer still has the status Running and gives its frozen rest. One that waits for
    // its callback logs an error and gives 0.
    auto* timer =
        Ask(timerID, true, "获取计时器的剩余时间，，此计时器不从在", "获取计时器的剩余时间，，此计时器已关闭或暂停");
    return timer ? timer->RemainTimeToMillsecond() : 0;
}

int64_t TimerMgr::GetEndTimeToMillsecond(int timerID) {
    auto* timer =
        Ask(timerID, true, "获取计时器的剩余时间，，此计时器不从在", "获取计时器的结束时间，，此计时器已关闭或暂停");
    return timer ? timer->EndTimestampToMillsecond : 0;
}

float TimerMgr::GetEndTimeToSecond(int timerID) {
    auto* timer = Ask(timerID, false, "获取计时器的剩余时间，，此计时器不从在", "");
    return timer ? timer->EndTimestampToSecond() : 0;
}

void TimerMgr::Close(int timerID) {
    State& state = Get();
    TimerData* timer = GetTimerData(timerID);
    if (!timer) return;
    if (timer->Status == TimerStatus::Triggering) return Debug::LogE("错误的计时器调用,在回调触发中关闭了计时器");
    state.schedule.erase({timer->EndTimestampToMillsecond, timerID});
    // A timer waits in the schedule or in one of the two queues, so all three are cleared of it
    // before its object is reused.
    std::erase(state.due, timerID);
    std::erase(state.dueBeforePause, timerID);
    Recycle(*timer);
}

void TimerMgr::Close() {
    State& state = Get();
    state.schedule.clear();
    state.due.clear();
    state.dueBeforePause.clear();
    // Gathered first, because Recycle erases from the map that the loop walks. Timers in their
    // callback are left to Trigger, which recycles them afterwards.
    std::vector<TimerData*> closing;
    for (const auto& [id, timer] : state.timers)
        if (timer->Status != TimerStatus::Triggering) closing.push_back(timer);
    for (TimerData* timer : closing) Recycle(*timer);
}

void TimerMgr::Stop(int& timerID) {
    const int ending = std::exchange(timerID, 0);
    // Lets a callback stop its own timer without the error line of Close; Trigger recycles it
    // anyway.
    if (GetTimerStatus(ending) != TimerStatus::Triggering) Close(ending);
}

void TimerMgr::Pause() {
    State& state = Get();
    for (const auto& [end, id] : state.schedule) {
        TimerData& timer = *state.timers[id];
        // Read before Pausing is set, as from then on the call returns remainAtPause itself.
        timer.remainAtPause = timer.RemainTimeToMillsecond();
        timer.Pausing = true;
    }
    state.schedule.clear();
    // Appended, so a second pause keeps what the first one set aside. Timers started during a
    // pause go on the schedule as usual and run.
    state.dueBeforePause.insert(state.dueBeforePause.end(), state.due.begin(), state.due.end());
    state.due.clear();
}

void TimerMgr::Continue() {
    State& state = Get();
    for (const auto& [id, timer] : state.timers) {
        if (!timer->Pausing) continue;
        // With an end at 10000, paused at 4000 and continued at 9000, an interval timer now ends
        // at 15000. One with a timestamp keeps 10000, and if that has passed meanwhile, it is due
        // in the next step.
        if (timer->compensation) timer->EndTimestampToMillsecond = TimestampMillisecond() + timer->remainAtPause;
        timer->Pausing = false;
        state.schedule.emplace(timer->EndTimestampToMillsecond, id);
    }
    state.due.insert(state.due.end(), state.dueBeforePause.begin(), state.dueBeforePause.end());
    state.dueBeforePause.clear();
    // Those that were already due before the pause call back inside this call, not in the next
    // frame.
    RunDue();
}

}
