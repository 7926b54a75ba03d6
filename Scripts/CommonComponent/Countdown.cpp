/*
 * Run sets the end and shows the time left at once; after that each step derives it from the clock
 * afresh, and the label is written only when the second changes.
 */
#include "Scripts/CommonComponent/Countdown.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/ComText.h"

#include <utility>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(Countdown)

static std::string Clock(float seconds) {
    constexpr float day = 24 * 60 * 60;
    return seconds < day ? TimeUtil::ConvertSecondsToDateTime_Colon(seconds)
                         : ComText::ConvertSencondsToCountdown_LongTime(seconds);
}

void Countdown::Run(int64_t newEnd, Format newFormat) {
    end = newEnd;
    format = newFormat ? std::move(newFormat) : &Clock;
    // The time left is never -1, so the label is written even if the same second was shown before.
    shown = -1;
    isOver = false;
    Show();
}

void Countdown::OnStep() {
    if (!format) return;
    Show();
    // Raised once per Run; for an end already past, on the next step.
    if (shown == 0 && !std::exchange(isOver, true)) Event_Over.Raise();
}

void Countdown::Show() {
    const int64_t now = TimerMgr::TimestampSecond(), left = end > now ? end - now : 0;
    if (left == shown) return;
    shown = left;
    Owner().Get<Engine::Label>()->SetText(format(static_cast<float>(left)));
}

}
