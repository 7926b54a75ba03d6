/*
 * Reads the system's clocks in milliseconds and converts between seconds and calendar fields.
 * ToLocal shifts UTC by the zone's offset first, so LocalTime itself only does plain calendar
 * arithmetic. SteppedClock moves by the steps it is given instead.
 */
#include "Engine/Run/Clock.h"

#include <chrono>
#include <ctime>

namespace Engine {

namespace {

class SystemClock : public ClockSource {
public:
    int64_t UtcMilliseconds() const override { return Read(CLOCK_REALTIME); }
    // Goes on while the machine sleeps: the game wakes up on the right day.
    int64_t MonotonicMilliseconds() const override { return Read(CLOCK_BOOTTIME); }
    // The offset holds for the given moment, daylight saving included, in seconds east of UTC.
    int ZoneOffsetSeconds(int64_t utcSeconds) const override {
        std::time_t time = utcSeconds;
        std::tm local{};
        localtime_r(&time, &local);
        return static_cast<int>(local.tm_gmtoff);
    }

private:
    static int64_t Read(clockid_t clock) {
        std::timespec now{};
        clock_gettime(clock, &now);
        return int64_t{now.tv_sec} * 1000 + now.tv_nsec / 1'000'000;
    }
};

// Rounds down where plain division rounds toward zero: -1 by 1000 gives -1, not 0. The divisor
// must be positive.
int64_t FloorDivide(int64_t value, int64_t by) { return value / by - (value % by < 0); }

}

std::unique_ptr<ClockSource> Clock::source = std::make_unique<SystemClock>();

LocalTime Clock::ToLocal(int64_t utcMilliseconds) {
    int64_t seconds = FloorDivide(utcMilliseconds, 1000);
    return LocalTime::FromSeconds(seconds + ZoneOffsetSeconds(seconds));
}

int64_t LocalTime::Seconds() const {
    using namespace std::chrono;
    sys_days date = std::chrono::year(year) / month / day;
    // Days since 1970 plus the time of day, without any zone: 1970-01-02 01:00:00 gives 90000.
    return date.time_since_epoch().count() * int64_t{86400} + hour * 3600 + minute * 60 + second;
}

LocalTime LocalTime::FromSeconds(int64_t seconds) {
    using namespace std::chrono;
    // Rounding down keeps inDay from 0 to 86399 before 1970 too: -1 becomes day -1 and 23:59:59.
    int64_t days = FloorDivide(seconds, 86400);
    auto inDay = static_cast<int>(seconds - days * 86400);
    sys_days date{std::chrono::days{days}};
    year_month_day ymd{date};
    return {int{ymd.year()},
            static_cast<int>(unsigned{ymd.month()}),
            static_cast<int>(unsigned{ymd.day()}),
            inDay / 3600,
            inDay / 60 % 60,
            inDay % 60,
            static_cast<int>(weekday{date}.c_encoding())};
}

void SteppedClock::Step(double seconds) {
    double milliseconds = seconds * 1000 + rest;
    auto whole = static_cast<int64_t>(milliseconds);
    // Carries the fraction over, so short steps lose no time: two steps of 1/60 second add 16,
    // then 17.
    rest = milliseconds - static_cast<double>(whole);
    utc += whole;
    monotonic += whole;
}

}
