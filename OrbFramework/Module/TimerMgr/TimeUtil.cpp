/*
 * Splits durations into parts for countdown texts and converts between Unix seconds and calendar
 * days. The day functions ask the device for its offset at the moment in question, while the
 * DateTime conversions use the one offset of the zone they are given.
 */
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"

#include "Engine/Core/Math.h"

#include <cmath>
#include <fmt/format.h>

namespace OrbFramework {

constexpr int64_t daySeconds = 24 * 3600;

TimeZone TimeZone::Local() { return {"", Engine::Clock::ZoneOffsetSeconds(Engine::Clock::UtcMilliseconds() / 1000)}; }

// Rounds before splitting, so 59.9996 s becomes 60000 ms and shows as one minute, not as 59
// seconds.
TimeSpan::TimeSpan(float total)
    : TimeSpan(std::chrono::milliseconds(Engine::Saturate<int64_t>(std::round(static_cast<double>(total) * 1000)))) {}

TimeSpan::TimeSpan(std::chrono::milliseconds duration) : milliseconds(std::max<int64_t>(duration.count(), 0)) {
    int64_t rest = milliseconds / 1000;
    seconds = static_cast<int>(rest % 60);
    minutes = static_cast<int>(rest / 60 % 60);
    hours = static_cast<int>(rest / 3600 % 24);
    days = Engine::Saturate<int>(static_cast<double>(rest / 86400));
}

std::string TimeUtil::Number(int value) { return fmt::format("{:02}", value); }

std::string TimeUtil::ConvertSecondsToDateTime_Colon(float seconds, bool trimZeroHour) {
    TimeSpan span(seconds);
    if (trimZeroHour && span.hours == 0) return fmt::format("{:02}:{:02}", span.minutes, span.seconds);
    return fmt::format("{:02}:{:02}:{:02}", span.hours, span.minutes, span.seconds);
}

std::string TimeUtil::ConvertSecondsToDateTimeString_DHMS(float seconds, bool trimZero) {
    TimeSpan span(seconds);
    int width = trimZero ? 1 : 2;
    std::string text;
    // Once a part is written, the later ones follow even at 0, and seconds always show: 3600 gives
    // "01h00m00s" and 0 gives "00s".
    for (auto [value, unit] : {std::pair(span.days, 'd'), {span.hours, 'h'}, {span.minutes, 'm'}, {span.seconds, 's'}})
        if (!text.empty() || value > 0 || unit == 's') text += fmt::format("{:0{}}{}", value, width, unit);
    return text;
}

// By the offset of the noon before: some clocks change at midnight.
int64_t TimeUtil::StartOfLocalDay(int64_t day) {
    const int64_t midnight = day * daySeconds, noon = midnight - daySeconds / 2;
    // The inner call reads noon as if it were UTC to get a first offset; the outer one asks again
    // at the moment this gives. At 8 hours ahead, day 1 starts at 86400 - 28800 = 57600.
    return midnight - Engine::Clock::ZoneOffsetSeconds(noon - Engine::Clock::ZoneOffsetSeconds(noon));
}

int64_t TimeUtil::LocalDay(int64_t timeStamp) {
    const int64_t day = (timeStamp + Engine::Clock::ZoneOffsetSeconds(timeStamp)) / daySeconds;
    // The first guess can be a day off where the offset changes near midnight, or before 1970,
    // where the division rounds towards 0. Checking against both ends keeps it in step with
    // StartOfLocalDay.
    if (timeStamp < StartOfLocalDay(day)) return day - 1;
    return timeStamp < StartOfLocalDay(day + 1) ? day : day + 1;
}

DateTime TimeUtil::ConvertTimestampToDateTime(int64_t timeStamp, const TimeZone& timeZone) {
    return DateTime::FromSeconds(timeStamp + timeZone.offsetSeconds);
}

int64_t TimeUtil::ConverDateTimeToTimestamp_Second(const DateTime& date, const TimeZone& timeZone) {
    return date.Seconds() - timeZone.offsetSeconds;
}

}
