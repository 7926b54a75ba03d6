#include "Scripts/CommonComponent/Countdown.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

#include <algorithm>

using OrbFramework::TimerMgr;

namespace Game {

REGISTER_COMPONENT(Countdown)

void Countdown::Run(int64_t newEnd, Format newFormat) {
    end = newEnd;
    format = newFormat ? std::move(newFormat)
                       : [](float seconds) { return OrbFramework::TimeUtil::ConvertSecondsToDateTime_Colon(seconds); };
    shown = -1;
    OnStep();
}

void Countdown::Stop() {
    format = nullptr;
    Owner().Get<Engine::Label>()->SetText("");
}

void Countdown::OnStep() {
    const int64_t left = std::max<int64_t>(end - TimerMgr::TimestampSecond(), 0);
    if (!format || left == shown) return;
    shown = left;
    Owner().Get<Engine::Label>()->SetText(format(static_cast<float>(left)));
}

}
