/*
 * Shows the wheel with its prizes, the turns left and the progress to the next turn, and plays the
 * spin. What it shows comes from the model, whose events refresh the screen, hide it or start a
 * spin. With turns left, a click only sends a request; the prize in the answer sets resultIndex,
 * and from then on OnFixedStep turns the hand until Settle ends the spin. Celebrations are held
 * back in between, so whatever ends a spin must go through Settle.
 */
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Core/Log.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryView.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <algorithm>
#include <cmath>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CumulativeRechargeLotteryView)
REGISTER_COMPONENT(CumulativeRechargeLotteryUICtrl)

using Model = CumulativeRechargeLotteryModel;

// In degrees: 360 / 45 makes eight sectors, and their index falls as the angle grows.
static constexpr float fullTurn = 360, sector = 45;

void CumulativeRechargeLotteryUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->timeLeft->Event_Over.Add(this, &UIBase::HideThisUI);
    view->lotteryBtn->Event_Clicked.Add(this, &CumulativeRechargeLotteryUICtrl::OnLotteryBtnClick);
    // Prize ids begin at 1 and widgets at 0, so widget 0 shows prize 1. The table needs a reward
    // for each widget, since at throws on an empty list.
    for (size_t i = 0; i < view->rewardItems.size(); i++)
        view->rewardItems[i]->SetCommonItemInfo_New(Model::PrizeOf(static_cast<int>(i) + 1).at(0));
    Model::OnStatesReceived.Add(this, &CumulativeRechargeLotteryUICtrl::Refresh);
    // The model also asks by itself when the activities arrive, so the refusal can come while the
    // screen is closed.
    Model::OnNotOpen.Add(this, [this] {
        if (IsActive()) HideThisUI();
    });
    Model::OnBuySuccess.Add(this, &CumulativeRechargeLotteryUICtrl::OnBuySuccess);
}

void CumulativeRechargeLotteryUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    view->heroSkeletal->Play(0, "attack", false);
    view->heroSkeletal->Queue(0, "idle", true, 0);
    // Draws what the model already holds; the answer to the request then draws it again through
    // OnStatesReceived.
    Refresh();
    Model::RequestStates();
}

// What was won is shown, whoever hides the screen.
void CumulativeRechargeLotteryUICtrl::OnHide() {
    // A spin that is cut short must still let the celebrations go on and clear resultIndex, which
    // would turn the next prize away.
    if (resultIndex != none) Settle();
    UIBase::OnHide();
}

// ---- what the server knows ----

void CumulativeRechargeLotteryUICtrl::Refresh() {
    view->time->SetActive(Model::EndTime > TimerMgr::TimestampSecond());
    view->timeLeft->Run(Model::EndTime, [](float seconds) {
        return Format("{0}<color=#A5E280>{1}</color>", L10Mgr::GetText(Texts::spinsEndIn),
                      ComUtil::ConvertSencondsToString_TimeInterval(seconds));
    });
    ShowRechargeProgress();
    ShowPrizes();
}

// The table begins with the highest sum: the next one is the last that is still ahead.
void CumulativeRechargeLotteryUICtrl::ShowRechargeProgress() {
    // With rows of 300, 200 and 100 and a count of 150, first 300 and then 200 pass the test, so
    // 200 is next: 50 are lacking and the slider stands at 0.75. If no row is ahead, next stays 0
    // and the slider is full.
    const int count = Model::CumulativeRechargeCount;
    int next = 0;
    for (const auto* row : TableDataMgr::GetAll<AccumulateSpinningTableData>())
        if (row->consume > count) next = row->consume;
    view->rechargeText->SetText(next == 0 ? L10Mgr::GetText(Texts::allSpinsEarned)
                                          : Format("{0}{1}{2}", L10Mgr::GetText(Texts::nextSpinNeeds), next - count,
                                                   L10Mgr::GetText(Texts::topUpUnit)));
    view->rechargeSlider->SetValue(next == 0 ? 1 : static_cast<float>(count) / static_cast<float>(next));
}

// The hand tells first what it will stop at.
void CumulativeRechargeLotteryUICtrl::ShowPrizes() {
    view->leftCount->SetText(Format("{0}{1}", L10Mgr::GetText(Texts::spinsLeft), Model::RemainCount));
    for (size_t i = 0; i < view->rewardItems.size(); i++) {
        const bool isDrawn =
            static_cast<int>(i) != resultIndex && std::ranges::count(Model::BeenDrawnIds, static_cast<int>(i) + 1) > 0;
        view->rewardItems[i]->SetMaskShow_new(isDrawn ? ItemState::StateReceived : ItemState::StateNull);
    }
}

void CumulativeRechargeLotteryUICtrl::OnLotteryBtnClick() {
    Model::RemainCount > 0 ? Model::RequestBuy() : HeroLooks::Flash(*view->rechargeSliderVfx, 2);
}

// ---- a spin ----

void CumulativeRechargeLotteryUICtrl::OnBuySuccess(int prizeId) {
    Engine::Log::Info(Format("抽奖服务器返回的ID == {0}", prizeId));
    // The hand can't stop at an id that has no widget. The prize is already granted, so only the
    // count and the masks need an update.
    if (prizeId < 1 || prizeId > std::ssize(view->rewardItems)) return ShowPrizes();
    // A running spin keeps its target. Both checks return before Hold, so each Hold here is
    // matched by one GoOn in Settle.
    if (resultIndex != none) return ShowPrizes();
    Celebrations::Hold();
    resultIndex = prizeId - 1;
    ShowPrizes();
    Engine::Log::Info(Format("随机到的结果{0}", resultIndex));
    startAngle = angle;
    spinTime = 0;
    if (!IsActive()) Settle();  // closed before the server has answered
}

// For three seconds the angle is startAngle + 360t + 180t², so after one second the hand has gone
// 540 degrees. It counts from startAngle, which the wrapping in Turn doesn't touch. Then the hand
// moves 5 degrees a step until it is within the sector of the result.
void CumulativeRechargeLotteryUICtrl::OnFixedStep() {
    constexpr float speed = 360, acceleration = 360, seconds = 3, slowStep = 5;  // degrees
    if (resultIndex == none) return;
    if (spinTime <= seconds) {
        spinTime += Engine::Time::FixedDelta();
        return Turn(startAngle + speed * spinTime + acceleration * spinTime * spinTime / 2);
    }
    Turn(angle + slowStep);
    // Index 2 gives an end of 360 - 90 = 270, so the hand settles once it is between 225 and 270.
    // A step of 5 degrees can't jump over a sector of 45.
    const float end = fullTurn - sector * static_cast<float>(resultIndex);
    if (angle > end - sector && angle < end) Settle();
}

void CumulativeRechargeLotteryUICtrl::Turn(float newAngle) {
    angle = std::fmod(newAngle, fullTurn);
    view->lotterArrowImage->transform.SetAngle(angle);
    // An angle of 250 gives (360 - 250) / 45 = 2.44, cut to 2, so the flag of index 2 is lit.
    const auto lit = static_cast<size_t>((fullTurn - angle) / sector);
    for (size_t i = 0; i < view->rewardFlg.size(); i++) view->rewardFlg[i]->SetActive(i == lit);
}

// In the middle of the sector.
void CumulativeRechargeLotteryUICtrl::Settle() {
    // Index 2 gives 360 - 45 * 2.5 = 247.5, midway between 225 and 270. The field takes this value
    // at once, while the picture still turns there, so the next spin starts from the middle.
    angle = fullTurn - sector * (static_cast<float>(resultIndex) + .5f);
    Engine::RotateTo(*view->lotterArrowImage, angle, .2f);
    Engine::Log::Info("抽奖结束");
    Celebrations::GoOn();
    // Cleared before ShowPrizes, which leaves the mask off the prize that resultIndex points at.
    resultIndex = none;
    ShowPrizes();
}

}
