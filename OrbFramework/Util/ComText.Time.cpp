/*
 * Splits a duration into days, hours, minutes and seconds with TimeSpan and picks the text by its
 * largest parts. The tests run from long to short and the first match returns, so their order is
 * part of the result. Worded texts come from L10Mgr, while the colon forms are built here with
 * Clock. The functions at the end start from clock readings instead of a given duration.
 */
#include "OrbFramework/Util/ComText.h"

#include "Engine/Run/Clock.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

#include <fmt/format.h>

// Durations and moments.
namespace OrbFramework {

// Leaves out the days, so callers must put them in front: 26 hours would read "02:00:00".
static std::string Clock(const TimeSpan& span) {
    return fmt::format("{:02}:{:02}:{:02}", span.hours, span.minutes, span.seconds);
}

std::string ComText::ConvertSecondsToCountdown_Colon(float seconds) {
    TimeSpan span(seconds);
    if (span.days > 0) return TimeUtil::Number(span.days) + ":" + Clock(span);
    return span.hours > 0 ? Clock(span) : fmt::format("{:02}:{:02}", span.minutes, span.seconds);
}

std::string ComText::ConvertSecondsToCountdown_Colon2(float seconds) {
    TimeSpan span(seconds);
    if (span.days == 0) return ConvertSecondsToCountdown_Colon(seconds);
    return L10Mgr::GetText(Texts::clockDays, TimeUtil::Number(span.days)) + " " + Clock(span);
}

std::string ComText::ConvertSencondsToCountdown_LongTime(float seconds) {
    TimeSpan span(seconds);
    if (span.days > 0) return L10Mgr::GetText(Texts::fullDays, span.days, span.hours, span.minutes, span.seconds);
    if (span.hours > 0) return L10Mgr::GetText(Texts::fullHours, span.hours, span.minutes, span.seconds);
    if (span.minutes > 0) return L10Mgr::GetText(Texts::fullMinutes, span.minutes, span.seconds);
    return L10Mgr::GetText(Texts::fullSeconds, span.seconds);
}

std::string ComText::ConvertSecondsToCountdown_ShortTime(float seconds) {
    TimeSpan span(seconds);
    // Days fold into hours below 72: 53 hours 10 minutes shows 53 and 10. From there on the hours
    // are dropped, so 95 hours shows 3 days.
    int totalHours = span.days * 24 + span.hours;
    if (totalHours >= 72) return L10Mgr::GetText(Texts::shortDays, span.days);
    if (totalHours >= 1) return L10Mgr::GetText(Texts::shortHours, totalHours, span.minutes);
    if (span.minutes >= 1) return L10Mgr::GetText(Texts::shortMinutes, span.minutes, span.seconds);
    return L10Mgr::GetText(Texts::shortSeconds, span.seconds);
}

std::string ComText::ConvertSencondsToString_TimeInterval(float seconds) {
    TimeSpan span(seconds);
    // The one-part text needs every smaller part to be 0: 86400 seconds gives days alone, 90000
    // gives 1 day and 1 hour.
    bool hasRest = span.minutes != 0 || span.seconds != 0;
    if (span.days > 0)
        return span.hours != 0 || hasRest ? L10Mgr::GetText(Texts::intervalDaysHours, span.days, span.hours)
                                          : L10Mgr::GetText(Texts::intervalDays, span.days);
    if (span.hours > 0)
        return hasRest ? L10Mgr::GetText(Texts::intervalHoursMinutes, span.hours, span.minutes)
                       : L10Mgr::GetText(Texts::intervalHours, span.hours);
    if (span.minutes == 0) return L10Mgr::GetText(Texts::intervalSeconds, span.seconds);
    return span.seconds == 0 ? L10Mgr::GetText(Texts::intervalMinutes, span.minutes)
                             : L10Mgr::GetText(Texts::intervalMinutesSeconds, span.minutes, span.seconds);
}

std::string ComText::ConvertSecondsToString_TimeSince(float seconds) {
    TimeSpan span(seconds);
    if (span.days >= 2) return L10Mgr::GetText(Texts::daysAgo, span.days);
    if (span.hours >= 2) return L10Mgr::GetText(Texts::hoursAgo, span.hours);
    // The minute steps begin one past the number in the text's name: 30 minutes still gets the
    // text for over 10.
    if (span.minutes >= 31) return L10Mgr::GetText(Texts::over30MinutesAgo, span.minutes);
    if (span.minutes >= 11) return L10Mgr::GetText(Texts::over10MinutesAgo, span.minutes);
    if (span.minutes >= 6) return L10Mgr::GetText(Texts::over5MinutesAgo, span.minutes);
    return L10Mgr::GetText(Texts::justNow);
}

std::string ComText::ConvertPastTimeToString_TimeSince(int64_t timestamp) {
    // Subtracts as integers and only then converts: a float has 24 significant bits, so
    // present-day timestamps in seconds would round to steps of 128.
    return ConvertSecondsToString_TimeSince(static_cast<float>(TimerMgr::TimestampSecond() - timestamp));
}

TimeSpan ComText::GetDayEndRemianTime() {
    return TimeSpan(
        std::chrono::milliseconds(TimerMgr::EndOfDayTimestampMillsecond() - TimerMgr::TimestampMillisecond()));
}

// Reads the engine's clock, not TimerMgr as the two functions above do, so don't mix their values.
int64_t ComText::GetTimeStampInMilliseconds() { return Engine::Clock::UtcMilliseconds(); }

}
