/*
 * Checks the timers, the change of day, the limits of days, weeks and months, and the texts for
 * durations. The fixture closes old timers and sets TimerMgr to a clock that moves only when a
 * test steps it or runs frames, so every due time is exact. Callbacks append to `events`, which
 * shows both whether and in what order they ran. The tests at the end use Timer and TimeUtil
 * directly, without the fixture.
 */
#include "OrbFramework/Module/TimerMgr/Timer.h"

#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ModelMgr/CrossDayMgr.h"
#include "OrbFramework/Module/TimerMgr/TimeFormData.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/ToText.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;

class TimerTest : public EngineTest {
protected:
    TimerTest() {
        CreateManagers();
        TimerMgr::Close();
        TimerMgr::ResetSeverTimestamp(clock->UtcMilliseconds());
    }
    // The text is captured by value because the callback runs long after the argument is gone.
    TimerCallback Note(std::string text) {
        return [this, text](const std::any&) { events += text; };
    }
    std::string events;
};

TEST_F(TimerTest, EndsOnceAtTheFirstFrameAfterItsTime) {
    int id = TimerMgr::StartTimerWithTimeInterval(1.5f, Note("a"));
    RunFrame(1.25f);
    EXPECT_EQ(TimerMgr::GetTimerStatus(id), TimerStatus::Running);
    EXPECT_NEAR(TimerMgr::GetRemainTimeToSecond(id), .25f, .001f);
    // Now exactly 1.5 seconds have passed, and that is enough: a timer is due at its end, not only
    // after it.
    RunFrame(.25f);
    EXPECT_EQ(events, "a");
    EXPECT_EQ(TimerMgr::GetTimerStatus(id), TimerStatus::Closed);
    Run(3);
    EXPECT_EQ(events, "a");
}

TEST_F(TimerTest, RefusesEndsThatAreNotAhead) {
    int before = TimerMgr::StartTimerWithTimeInterval(1);
    // Zero, NaN and the present moment in seconds or milliseconds are all refused with the id 0
    // and a logged message. They use up no id, so the next timer gets before + 1, even for a
    // duration as huge as 1e30 seconds.
    EXPECT_EQ(TimerMgr::StartTimerWithTimeInterval(0), 0);
    EXPECT_EQ(TimerMgr::StartTimerWithTimeInterval(std::nanf("")), 0);
    EXPECT_EQ(TimerMgr::StartTimerWithTimestamp(TimerMgr::TimestampSecond()), 0);
    EXPECT_EQ(TimerMgr::StartTimerWithMillisecondTimestamp(TimerMgr::TimestampMillisecond()), 0);
    EXPECT_EQ(CountLogged("计时器的计时时间存在问题"), 4);
    EXPECT_EQ(TimerMgr::StartTimerWithTimeInterval(1e30f), before + 1);
}

TEST_F(TimerTest, APauseDelaysDurationsButNotMoments) {
    TimerMgr::StartTimerWithTimeInterval(5, Note("duration "));
    TimerMgr::StartTimerWithTimestamp(TimerMgr::TimestampSecond() + 5, Note("moment "));
    TimerMgr::Pause();
    // Ten seconds pass during the pause. The moment is over by then and is reported in the first
    // frame afterwards, while the duration still needs its full five seconds.
    Run(10, 1);
    EXPECT_EQ(events, "");
    TimerMgr::Continue();
    RunFrame();
    EXPECT_EQ(events, "moment ");
    Run(5);
    EXPECT_EQ(events, "moment duration ");
}

TEST_F(TimerTest, CallbacksOpenAndCloseTimersFreely) {
    // The ids are captured by reference, since the callback is created before either of them is
    // known.
    int own = 0, other = 0;
    own = TimerMgr::StartTimerWithTimeInterval(
        1,
        [&](const std::any& parameter) {
            events += std::any_cast<const char*>(parameter);
            TimerMgr::Close(own);
            TimerMgr::Close(other);
            // Even a timer this short waits for the next frame; it doesn't run in the frame whose
            // callback opened it.
            TimerMgr::StartTimerWithTimeInterval(.0001f, Note("next"));
        },
        "first ");
    other = TimerMgr::StartTimerWithTimeInterval(1, Note("withdrawn"));
    // Both timers are due in this frame, yet the second is closed by the first one's callback and
    // stays silent.
    RunFrame(2);
    EXPECT_EQ(events, "first ");
    EXPECT_EQ(CountLogged("在回调触发中关闭了计时器"), 1);
    RunFrame();
    EXPECT_EQ(events, "first next");
}

TEST_F(TimerTest, AStoppedTimerIsForgotten) {
    int own = 0, due = 0;
    own = TimerMgr::StartTimerWithTimeInterval(1, [&](const std::any&) {
        // Unlike Close, Stop also sets the caller's id to 0, and stopping a timer from its own
        // callback logs nothing.
        TimerMgr::Stop(own);
        TimerMgr::Stop(due);
    });
    due = TimerMgr::StartTimerWithTimeInterval(1, Note("due"));
    RunFrame(2);
    EXPECT_EQ(events, "");
    EXPECT_EQ(own + due, 0);
    EXPECT_EQ(CountLogged("在回调触发中关闭了计时器"), 0);
}

TEST_F(TimerTest, ADueTimerClosedDuringAPauseNeverCallsBack) {
    int due = 0;
    // The first callback pauses while two more timers are due in the same frame, so they have to
    // wait. Continue then delivers the one that is left at once, without another frame.
    TimerMgr::StartTimerWithTimeInterval(1, [](const std::any&) { TimerMgr::Pause(); });
    due = TimerMgr::StartTimerWithTimeInterval(1, Note("gone"));
    TimerMgr::StartTimerWithTimeInterval(1, Note("kept"));
    RunFrame(1);
    TimerMgr::Close(due);
    TimerMgr::Continue();
    EXPECT_EQ(events, "kept");
}

TEST_F(TimerTest, AFailingCallbackLosesNoOther) {
    ExpectError("broken");
    int id = TimerMgr::StartTimerWithTimeInterval(1, [](const std::any&) { throw std::runtime_error("broken"); });
    TimerMgr::StartTimerWithTimeInterval(1, Note("ok"));
    // The exception is reported, the other due timer still runs in the same frame, and the failing
    // one counts as closed.
    RunFrame(1);
    EXPECT_EQ(events, "ok");
    EXPECT_EQ(TimerMgr::GetTimerStatus(id), TimerStatus::Closed);
}

TEST_F(TimerTest, ANewDayIsToldBeforeItsTimers) {
    struct Listener : ICrossDay {
        void OnCrossDay() override { *events += "day "; }
        std::string* events;
    };
    static Listener listener;  // registries keep what they are given
    listener.events = &events;
    CrossDayMgr::Register(&listener);
    // The second registration is only logged; the listener is still told once a day.
    CrossDayMgr::Register(&listener);
    EXPECT_EQ(CountLogged("重复注册ICrossDay接口"), 1);

    int64_t midnight = TimerMgr::EndOfDayTimestampSecond();
    // The test clock starts at noon, so midnight is 12 hours ahead.
    EXPECT_EQ(midnight - TimerMgr::TimestampSecond(), 12 * 3600);
    TimerMgr::StartTimerWithTimestamp(midnight, [&](const std::any&) {
        // The day has already changed when the timer calls back, so the old day's end is now the
        // new day's start.
        events += TimerMgr::StartOfDayTimestampSecond() == midnight ? "timer" : "old day";
    });
    clock->Step(12 * 3600);
    RunFrame();
    EXPECT_EQ(events, "day timer");

    clock->Step(24 * 3600);
    // Setting the time anew must not swallow the change of day: the next frame still has to report
    // it.
    TimerMgr::ResetSeverTimestamp(clock->UtcMilliseconds());  // before the next frame looks at the clock
    RunFrame();
    EXPECT_EQ(events, "day timerday ");
}

TEST_F(TimerTest, KnowsTheEndsOfWeekAndMonth) {
    auto at = [](int month, int day) {
        TimerMgr::ResetSeverTimestamp(
            TimeUtil::ConverDateTimeToTimestamp_Millsecond({2026, month, day, 23, 59, 59}, TimeZone::Local()));
    };
    auto weekEnd = [] {
        return TimeUtil::ConvertTimestampToDateTime(TimerMgr::EndOfWeekTimestampSecond(), TimerMgr::CurrentTimeZone());
    };
    at(3, 1);  // a Sunday
    // A week ends at Monday 00:00, so Sunday the 1st gives the 2nd, and Monday the 2nd gives the
    // 9th.
    EXPECT_EQ(weekEnd().day, 2);
    at(3, 2);
    EXPECT_EQ(weekEnd().day, 9);
    at(12, 31);
    DateTime month =
        TimeUtil::ConvertTimestampToDateTime(TimerMgr::EndOfMonthTimestampSecond(), TimerMgr::CurrentTimeZone());
    // Packs the date into one number: 2027 * 10000 + 1 * 100 + 1. The end of December is the first
    // day of the next year.
    EXPECT_EQ(month.year * 10000 + month.month * 100 + month.day, 20270101);
}

// Its clocks were an hour ahead all through 1970, and are so each summer.
class LondonClock : public Engine::SteppedClock {
public:
    explicit LondonClock(DateTime utc) : SteppedClock(utc.Seconds() * 1000) {}
    // An offset read at timestamp 0 would be 3600 even for a winter day of 2026, so the limits of
    // a day come out right only with the offset of their own time.
    int ZoneOffsetSeconds(int64_t utc) const override {
        const bool isSummer = utc > DateTime{2026, 3, 29, 1}.Seconds() && utc < DateTime{2026, 10, 25, 1}.Seconds();
        return isSummer || utc < DateTime{1971, 10, 31, 2}.Seconds() ? 3600 : 0;
    }
};

TEST_F(TimerTest, ADayOfTheGameLastsFromMidnightToMidnight) {
    // In July, 23:30 UTC is already 00:30 of the next local day, which began at 23:00 UTC. The
    // days on which the clocks change last 23 hours in March and 25 in October.
    const struct {
        DateTime now, start, end;  // in UTC
    } days[] = {{{2026, 1, 7, 23, 30}, {2026, 1, 7}, {2026, 1, 8}},
                {{2026, 7, 7, 23, 30}, {2026, 7, 7, 23}, {2026, 7, 8, 23}},
                {{2026, 3, 29, 0, 30}, {2026, 3, 29}, {2026, 3, 29, 23}},
                {{2026, 10, 25, 12}, {2026, 10, 24, 23}, {2026, 10, 26}}};
    for (const auto& day : days) {
        auto london = std::make_unique<LondonClock>(day.now);
        // Install takes over the ownership, so the plain pointer has to be saved before the move.
        clock = london.get();
        Engine::Clock::Install(std::move(london));
        TimerMgr::ResetSeverTimestamp(clock->UtcMilliseconds());
        EXPECT_EQ(TimerMgr::StartOfDayTimestampSecond(), day.start.Seconds()) << day.now.month;
        EXPECT_EQ(TimerMgr::EndOfDayTimestampSecond(), day.end.Seconds()) << day.now.month;
    }
}

TEST_F(TimerTest, CountdownBeatsUntilItsEnd) {
    TimeFormData countdown;
    countdown.Init(5);
    countdown.StartTiming(1000, [&](const std::any& parameter) { events += ToText(std::any_cast<int>(parameter)); });
    Run(6);
    // One beat a second with the seconds that are left: the first comes after a second with 4, the
    // last with 0, and the sixth second adds nothing.
    EXPECT_EQ(events, "43210");
}

TEST(Timer, RunsOneDueActionAFrame) {
    int count = 0;
    Timer::s_currentTime = 0;
    for (int i = 0; i < 2; i++) Timer::AddDelayFunc(1, [&] { count++; });
    Timer::Update();
    EXPECT_EQ(count, 0);
    // Both actions are due at 1, but each Update runs just one of them.
    Timer::s_currentTime = 1.5f;
    Timer::Update();
    EXPECT_EQ(count, 1);
}

TEST(TimeUtil, WritesDurations) {
    EXPECT_EQ(TimeUtil::ConvertSecondsToDateTime_Colon(3725), "01:02:05");
    EXPECT_EQ(TimeUtil::ConvertSecondsToDateTime_Colon(125, true), "02:05");
    EXPECT_EQ(TimeUtil::ConvertSecondsToDateTime_Colon(-5), "00:00:00");
    struct {
        float seconds;
        const char* padded;
        const char* trimmed;
    } cases[] = {{90061, "01d01h01m01s", "1d1h1m1s"},
                 {3600, "01h00m00s", "1h0m0s"},
                 {59.9996f, "01m00s", "1m0s"},
                 {.4f, "00s", "0s"},
                 {-3, "00s", "0s"},
                 {8640000, "100d00h00m00s", "100d0h0m0s"}};
    for (const auto& c : cases) {
        EXPECT_EQ(TimeUtil::ConvertSecondsToDateTimeString_DHMS(c.seconds), c.padded);
        EXPECT_EQ(TimeUtil::ConvertSecondsToDateTimeString_DHMS(c.seconds, true), c.trimmed);
    }
}
