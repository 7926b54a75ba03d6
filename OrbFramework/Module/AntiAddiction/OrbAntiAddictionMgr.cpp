/*
 * Decides whether a player may play now and, for a minor who may, watches for the end of the
 * allowed hour. Initialize works out age group and holiday, then answers; Update repeats the time
 * check until it fails and raises the event once. The state is static, so there is one player at a
 * time. The checks of number and name stand apart and touch none of it.
 */
#include "OrbFramework/Module/AntiAddiction/OrbAntiAddictionMgr.h"

#include "Engine/Core/Utf8.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/ParseText.h"
#include "Protocol/LogText.h"

#include <algorithm>

namespace OrbFramework {

static const Debug debugger("实名认证防沉迷");

bool OrbAntiAddictionMgr::Initialize(bool isStrictMode, bool isCertified, bool skipCheck, std::string_view birthday) {
    // The birthday itself isn't logged; a mask goes in its place.
    debugger.D([&] {
        return Format("AntiAddictionMgr初始化 strictMode:{0}, certified:{1}, skipCheck:{2}, birthday:{3}", isStrictMode,
                      isCertified, skipCheck, Protocol::maskedSecret);
    });
    // Ends a watch left from an earlier call.
    checkIsDisableGameTime = false;
    // Leaves the generation as it was, which is Child at first.
    if (!isCertified || skipCheck) return true;
    CheckGeneration(birthday);
    // Must come before CheckIsGameDisableTime, which reads isHoliday.
    CheckIsHoliday();
    if (!IsNotAdult()) return true;
    if (isStrictMode || CheckIsGameDisableTime()) {
        Event_GameDisableTime.Raise();
        return false;
    }
    checkIsDisableGameTime = true;
    Event_IsNotAdult.Raise();
    return true;
}

void OrbAntiAddictionMgr::Update() {
    if (!checkIsDisableGameTime || Engine::Time::FrameCount() % 30 != 0) return;
    CheckIsHoliday();  // who paused on Sunday may go on on Monday
    if (!CheckIsGameDisableTime()) return;
    debugger.D("现在是禁止游戏时间");
    // Cleared before the event, so a listener that calls Initialize keeps the watch that it
    // starts.
    checkIsDisableGameTime = false;
    Event_GameDisableTime.Raise();
}

bool OrbAntiAddictionMgr::CheckIsGameDisableTime() {
    DateTime now = CurrentTimeProvider ? CurrentTimeProvider() : Engine::Clock::LocalNow();
    // Hour 20 lasts from 20:00 to 20:59; at 21:00 play is over.
    return !isHoliday || now.hour != 20;
}

void OrbAntiAddictionMgr::CheckGeneration(std::string_view birthday) {
    auto date = birthday.size() < 8 ? std::nullopt : ParseNumber<int>(birthday.substr(0, 8));
    if (!date) debugger.E("the birthday is no date: counts as a child's");
    DateTime today = Engine::Clock::LocalNow();
    // Dates as eight-digit numbers give full years: on 20260130 somebody born on 20100131 gets
    // 159999 / 10000 = 15, a day later 16. An unreadable birthday gives a negative age and so
    // Child.
    int age = (today.year * 10000 + today.month * 100 + today.day - date.value_or(99999999)) / 10000;
    generation = age < 8    ? Generation::Child
                 : age < 16 ? Generation::Teens
                 : age < 18 ? Generation::Juvenile
                            : Generation::Adults;
    debugger.D([] { return Format("当前用户身份:{0}", generation); });
}

void OrbAntiAddictionMgr::CheckIsHoliday() {
    DateTime now = TimerMgr::GetBeiJingDateTime();
    // Padded to two digits, because the provider's dates are compared as text.
    std::string today = Format("{0}-{1:D2}-{2:D2}", now.year, now.month, now.day);
    const bool wasHoliday = std::exchange(isHoliday, HolidayProvider && std::ranges::count(HolidayProvider(), today));
    if (isHoliday != wasHoliday)
        debugger.D([&] { return "今天：" + today + (isHoliday ? " 是节假日" : " 不是节假日"); });
}

// ---- who somebody is ----

static bool IsDigit(char character) { return character >= '0' && character <= '9'; }

// The last character checks the others: ISO 7064, MOD 11-2.
bool OrbAntiAddictionMgr::VerifyIDCard(std::string_view number) {
    // The last character is left out here, since it may be an X.
    if (number.size() != 18 || !std::all_of(number.begin(), number.end() - 1, IsDigit)) return false;
    int sum = 0;
    // Adding and doubling modulo 11 keeps the sum from 0 to 10, so it always finds its place in
    // the table below. Digits 1 and 1 give 2, then (2 + 1) * 2 = 6.
    for (char digit : number.substr(0, 17)) sum = (sum + digit - '0') * 2 % 11;
    char expected = "10X98765432"[sum];
    return number.back() == expected || (expected == 'X' && number.back() == 'x');
}

// Chinese characters, in one part or in several with "·" between them.
bool OrbAntiAddictionMgr::VerifyName(std::string_view name) {
    // Starts as true, so an empty name, a dot at either end and two dots in a row all fail.
    bool isPartEmpty = true;
    for (size_t place = 0; place < name.size(); place = Engine::Utf8::Next(name, place)) {
        char32_t character = Engine::Utf8::At(name, place);
        bool isDot = character == U'·';
        if (isDot ? isPartEmpty : character < U'一' || character > U'龥') return false;
        isPartEmpty = isDot;
    }
    return !isPartEmpty;
}

}
