/*
 * Writes the stamina count, its bar and the countdown to the next point. Changes of stamina or its
 * limit arrive through OnChange, while OnStep keeps the countdown moving in between. The countdown
 * is read from the shared timer, so nothing is counted here but the time since the last refresh.
 */
#include "Scripts/Game/UI/MergeSceneUI/RecoverFatigue.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"
#include "Scripts/Game/PlayerData/FatigueModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

namespace Game {

using OrbFramework::TimerMgr;
using OrbFramework::TimerStatus;

REGISTER_COMPONENT(RecoverFatigue)

static bool IsRestoring() { return TimerMgr::GetTimerStatus(FatigueModel::timerId) == TimerStatus::Running; }

// After the currency's bar has begun to listen: what is written here goes over its plain count.
void RecoverFatigue::OnStart() {
    // Either value alters both the text and the bar's share.
    for (int type : {gameNetworkData::FatigueValue, gameNetworkData::tiredLimit})
        PlayerModel::AddTypeOfPlayerAttributeChangedListener(type, this, &RecoverFatigue::OnChange);
    UpdateCountText();
}

void RecoverFatigue::OnChange() {
    // Goes first, as it may stop or start the timer whose state UpdateText asks for.
    UpdateCountText();
    UpdateText();
}

void RecoverFatigue::UpdateCountText() {
    int64_t stamina = PlayerModel::GetPlayerAttribute(gameNetworkData::FatigueValue);
    int64_t limit = PlayerModel::GetPlayerAttribute(gameNetworkData::tiredLimit);
    // Stamina may exceed the limit: 120 of 100 reads "120/100" with a full bar. A limit of 0
    // counts as full too, so the division below is never by zero.
    bool isFull = stamina >= limit;
    currency110->txtCurrencyCount->SetText(OrbFramework::Format("{0}/{1}", stamina, limit));
    if (isFull) recoverText->Owner().SetActive(false);
    if (currency110->slider)
        currency110->slider->SetValueWithOutAnimation(isFull ? 1
                                                             : static_cast<float>(stamina) / static_cast<float>(limit));

    // The timer depends on maxFatigue, not on the limit shown. One that already runs is left
    // alone.
    if (stamina >= FatigueModel::maxFatigue)
        FatigueModel::StopTimerCount();
    else if (!IsRestoring())
        FatigueModel::CheckToStartTimerCount();
}

void RecoverFatigue::UpdateText() {
    if (!IsRestoring()) return recoverText->SetText("");
    recoverText->Owner().SetActive(true);
    // Rounded down to whole seconds: 59.8 left is shown as 59.
    float seconds = std::floor(TimerMgr::GetRemainTimeToSecond(FatigueModel::timerId));
    recoverText->SetText(ComUtil::ConvertSecondsToCountdown_Colon2(seconds));
}

void RecoverFatigue::OnStep() {
    time += Engine::Time::Delta();
    // Refreshes about once a second. What exceeds the second is dropped, which cannot make the
    // countdown wrong, as it is read anew each time.
    if (time <= 1) return;
    time = 0;
    UpdateText();
}

}
