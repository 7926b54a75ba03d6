#pragma once

#include "Engine/Run/Clock.h"

#include <chrono>
#include <string>

namespace OrbFramework {

using DateTime = Engine::LocalTime;

// A zone, known by one offset.
struct TimeZone {
    std::string name;
    int offsetSeconds = 0;
    static TimeZone Local();  // as it is today
};

// A duration in whole parts, after rounding to milliseconds. Below 0 all parts are 0.
struct TimeSpan {
    explicit TimeSpan(float seconds);
    explicit TimeSpan(std::chrono::milliseconds duration);
    int64_t milliseconds = 0;
    int days = 0, hours = 0, minutes = 0, seconds = 0;
};

// Countdown texts, and the way between Unix time and calendar.
class TimeUtil {
public:
    // "05", "5"; what has more digits shows them all.
    static std::string Number(int value);

    // "01:02:05" without the days; with `trimZeroHour` "02:05" below one hour.
    static std::string ConvertSecondsToDateTime_Colon(float seconds, bool trimZeroHour = false);
    // "01d02h03m04s" from the first part that isn't 0; with `trimZero` "1d2h3m4s".
    static std::string ConvertSecondsToDateTimeString_DHMS(float seconds, bool trimZero = false);

    // Days of the device's calendar since 1970, each from midnight to midnight: an hour longer or shorter when the
    // clocks change.
    static int64_t LocalDay(int64_t timeStamp);
    static int64_t StartOfLocalDay(int64_t day);

    static DateTime ConvertTimestampToDateTime(int64_t timeStamp, const TimeZone& timeZone);
    static int64_t ConverDateTimeToTimestamp_Second(const DateTime& date, const TimeZone& timeZone);
    static int64_t ConverDateTimeToTimestamp_Millsecond(const DateTime& date, const TimeZone& timeZone) {
        return ConverDateTimeToTimestamp_Second(date, timeZone) * 1000;
    }
};

}
