#include "Scripts/Game/UI/MergeSceneUI/ActivityButtonsCtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityModel.h"

namespace Game {

REGISTER_COMPONENT(ActivityButtonsCtrl)

void ActivityButtonsCtrl::OnCreated() {
    const struct {
        Engine::Ref<Engine::Button> button;
        const char* view;
    } entries[] = {
        {firstChargeBtn, "PurchaseGiftUI"},
        {firstGiftBtn, "FirstGiftUI"},
        {monthCardBtn, "MonthCardNewUI"},
        {signInBtn, "SevenDaySignInUI"},
        {giftBtn, "OnlineRewardsUI"},
        {passBtn, "PassUI"},
        {levelPassBtn, "LevelPassUI"},
        {dailyCountOfForgingGetBtn, "DailyCountOfForgingGetUI"},
        {cumulativeRechargeLotteryBtn, "CumulativeRechargeLotteryUI"},
        {forgeActivityBtn, "ForgeActivityUI"},
    };
    for (const auto& [button, view] : entries)
        button->Event_Clicked.Add(this, [view] { OrbFramework::UIMgr::ShowUI(view); });
    drawFundBtn->Event_Clicked.Add(
        this, [] { HeroPackModel::GetDrawFundData([] { OrbFramework::UIMgr::ShowUI("HeroPackUI"); }); });
    HeroPackModel::Event_DrawFundDataChanged.Add(this, &ActivityButtonsCtrl::CheckToShowHeroPack);
    scroll->Event_Changed.Add(this,
                              [this](Engine::Vector2 position) { moreBelow->Owner().SetActive(position.y > .01f); });
    moreBelow->Event_Clicked.Add(this, &ActivityButtonsCtrl::ScrollOn);
    CumulativeRechargeLotteryModel::OnStatesReceived.Add(this, &ActivityButtonsCtrl::CheckToShowEvents);
    ForgeActivityModel::Event_RequesForgeActivityDataSucceed.Add(this, &ActivityButtonsCtrl::CheckToShowEvents);
    FirstGiftUIModel::OnFirstGiftPurchased.Add(this, [this] { firstGiftBtn->Owner().SetActive(false); });
}

// Also after a battle, which may have brought the player far enough for an event.
void ActivityButtonsCtrl::OnEnabled() {
    firstGiftBtn->Owner().SetActive(!FirstGiftUIModel::IsFirstGiftPurchased());
    CheckToShowHeroPack();
    CheckToShowEvents();
}

// The arrow has a badge while one of the buttons below the view is lit.
void ActivityButtonsCtrl::OnLateStep() {
    const float edge = scroll->Viewport().transform.WorldRect().y;
    const auto& buttons = *scroll->Content();
    bool isWaiting = false;
    for (int i = 0; i < buttons.ChildCount() && !isWaiting; i++) {
        const Engine::SceneObject* light = buttons.Child(i)->Find("lit");
        isWaiting = light->IsActive() && light->transform.WorldRect().Center().y < edge;
    }
    waitsBelow->SetActive(isWaiting);
}

// By as much as is seen at once.
void ActivityButtonsCtrl::ScrollOn() {
    const float seen = scroll->Viewport().transform.Size().y, all = scroll->Content()->transform.Size().y;
    const float position = scroll->NormalizedPosition().y, next = position - seen / (all - seen);
    Engine::AnimateValue(&Owner(), position, std::max(next, 0.f), .3f,
                         [this](float value) { scroll->SetVerticalPosition(value); });
}

// Only a server knows what is in it.
void ActivityButtonsCtrl::CheckToShowHeroPack() {
    drawFundBtn->Owner().SetActive(!HeroPackModel::drawFundDataList.empty());
}

void ActivityButtonsCtrl::CheckToShowEvents() {
    constexpr int64_t milliseconds = 1000;
    const bool isFarEnough = PlayerModel::Level() >= CumulativeRechargeLotteryModel::NeedLevel;
    const int64_t lotteryEnd = isFarEnough ? CumulativeRechargeLotteryModel::EndTime * milliseconds : 0;
    ShowUntil(cumulativeRechargeLotteryBtn, lotteryEnd, lotteryHideTimer);
    ShowUntil(forgeActivityBtn, ForgeActivityModel::endTime, forgeHideTimer);
}

// An event runs until its end, which the server tells: without one it doesn't run.
void ActivityButtonsCtrl::ShowUntil(const Engine::Ref<Engine::Button>& button, int64_t endMillisecond, int& hideTimer) {
    using OrbFramework::TimerMgr;
    const bool isRunning = endMillisecond > TimerMgr::TimestampMillisecond();
    button->Owner().SetActive(isRunning);
    TimerMgr::Stop(hideTimer);
    if (isRunning)
        hideTimer = TimerMgr::StartTimerWithMillisecondTimestamp(endMillisecond, [button](const std::any&) {
            if (button) button->Owner().SetActive(false);
        });
}

}
