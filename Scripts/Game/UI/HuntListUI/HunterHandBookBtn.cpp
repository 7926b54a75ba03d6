/*
 * Shows the buttons that open the hunt list and keeps the model's data fresh while they are in
 * use. RequestData asks the server, the model raises its events when an answer is in, and Refresh
 * then sets the buttons, the dot and the shaking gift from the model.
 */
#include "Scripts/Game/UI/HuntListUI/HunterHandBookBtn.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/UI/HuntListUI/HuntListModel.h"
#include "Scripts/Game/UI/HuntListUI/HuntListUICtrl.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HunterHandBookBtn)

void HunterHandBookBtn::OnCreated() {
    for (const auto& button : {handbookButton, popBtn})
        button->Event_Clicked.Add(this, [] { UIMgr::ShowUI<HuntListUICtrl>(); });
    GameMgr::OnGameStateEnter.Add(this, &HunterHandBookBtn::RequestData);
    HuntListModel::Event_OnHuntListDataGet.Add(this, &HunterHandBookBtn::Refresh);
    HuntListModel::Event_OnGetRewardCallBack.Add(this, &HunterHandBookBtn::Refresh);
}

void HunterHandBookBtn::OnEnabled() {
    // Shows the model's present state at once instead of waiting for the reply to the request
    // below.
    Refresh();
    RequestData();
}

void HunterHandBookBtn::RequestData() {
    constexpr float interval = 30;
    HuntListModel::GetHuntListDataFromNet();
    // Comes before the check of the state, so that leaving the battle ends the timer and a
    // repeated call never leaves two running.
    TimerMgr::Stop(timerId);
    if (GameMgr::CurrentState() != GameState::AdventureScene) return;
    // By the time this fires the button may be gone or inactive, so both are checked. An inactive
    // one stops asking here, and OnEnabled starts it again.
    timerId = TimerMgr::StartTimerWithTimeInterval(interval, [button = Engine::Ref(this)](const std::any&) {
        if (button && button->Owner().IsActive()) button->RequestData();
    });
}

void HunterHandBookBtn::Refresh() {
    const bool hasReward = HuntListModel::JudgesRedDot();
    handbookButton->Owner().SetActive(HuntListModel::isCounted);
    handbookRedDot->CallbackHandler(hasReward);
    popBtn->Owner().SetActive(hasReward);
    // Refresh runs after every reply, so the old shake has to end before another starts. The angle
    // is reset because the shake can be stopped halfway.
    Engine::Tweens::KillAll(*giftBoxImg);
    giftBoxImg->transform.SetAngle(0);
    if (hasReward) Engine::ShakeRotation(*giftBoxImg, .8f, 30, 4, false).SetLoops(-1);
}

}
