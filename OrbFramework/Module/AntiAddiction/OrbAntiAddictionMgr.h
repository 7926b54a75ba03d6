#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"

#include <boost/describe/enum.hpp>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// By age: below 8, 16, 18, and grown up.
enum class Generation { Child, Teens, Juvenile, Adults };
BOOST_DESCRIBE_ENUM(Generation, Child, Teens, Juvenile, Adults)

// What protects minors: they may play on holidays from 20:00 to 21:00, and have limits for what they spend.
class OrbAntiAddictionMgr {
public:
    // Whether play may begin now. The birthday is written "20100131"; without certification or with the checks skipped
    // it isn't looked at. In strict mode minors never play.
    static bool Initialize(bool isStrictMode, bool isCertified, bool skipCheck, std::string_view birthday);
    // Each frame: tells when a minor's hour is over.
    static void Update();
    // Play isn't allowed now.
    static inline Engine::Event<> Event_GameDisableTime;
    // A minor plays, and may.
    static inline Engine::Event<> Event_IsNotAdult;

    // Dates like "2026-01-01"; without them there is no holiday.
    static inline std::function<std::vector<std::string>()> HolidayProvider;
    // Without one, the device's time counts.
    static inline std::function<DateTime()> CurrentTimeProvider;

    static Generation GetGeneration() { return generation; }
    static bool IsNotAdult() { return generation != Generation::Adults; }
    static bool IsHoliday() { return isHoliday; }

    // In yuan; none for adults.
    struct RechargeLimit {
        int single = 0, monthly = 0;
    };
    static constexpr RechargeLimit RechargeLimit_Teens{50, 200}, RechargeLimit_Juvenile{100, 400};
    static constexpr int ExperienceTime = 3600;  // seconds that a guest may try the game

    // A resident's number with its check character, and a Chinese name.
    static bool VerifyIDCard(std::string_view number);
    static bool VerifyName(std::string_view name);

private:
    static void CheckGeneration(std::string_view birthday);
    static void CheckIsHoliday();
    static bool CheckIsGameDisableTime();

    static inline Generation generation = Generation::Child;
    static inline bool isHoliday = false;
    static inline bool checkIsDisableGameTime = false;  // a minor plays
};

}
