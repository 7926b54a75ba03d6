/*
 * Writes the remaining time of the timer given to Show into the label in every step, until that
 * timer is closed.
 */
#include "Scripts/CommonComponent/Bars/TimerBar.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TimerBar)

void TimerBar::OnCreated() { timeCountText->SetText(""); }

void TimerBar::OnStep() {
    if (TimerMgr::GetTimerStatus(timer) == TimerStatus::Closed) return;
    timeCountText->SetText(TimeUtil::ConvertSecondsToDateTime_Colon(TimerMgr::GetRemainTimeToSecond(timer), true));
}

}
