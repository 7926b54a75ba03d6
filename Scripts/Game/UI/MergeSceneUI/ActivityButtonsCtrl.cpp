#include "Scripts/Game/UI/MergeSceneUI/ActivityButtonsCtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"
#include "Scripts/Game/UI/FirstGiftUI/FirstGiftUIModel.h"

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
    drawFundBtn->Event_Clicked.Add(this, [] { HeroPackModel::GetDrawFundData(true); });
    HeroPackModel::Event_DrawFundDataChanged.Add(this, &ActivityButtonsCtrl::CheckToShowHeroPack);
    scroll->Event_Changed.Add(this, [this](Engine::Vector2 position) { moreBelow->SetActive(position.y > .01f); });
    CumulativeRechargeLotteryModel::OnStatesReceived.Add(this, &ActivityButtonsCtrl::CheckToShowLottery);
    FirstGiftUIModel::OnFirstGiftPurchased.Add(this, [this] { firstGiftBtn->Owner().SetActive(false); });
}

// With each visit of the home screen: another player may have come.
void ActivityButtonsCtrl::OnEnabled() {
    firstGiftBtn->Owner().SetActive(!FirstGiftUIModel::IsFirstGiftPurchased());
    CheckToShowHeroPack();
}

// Only a server knows what is in it.
void ActivityButtonsCtrl::CheckToShowHeroPack() {
    drawFundBtn->Owner().SetActive(!HeroPackModel::drawFundDataList.empty());
}

// While the server says that it runs, for who has come far enough.
void ActivityButtonsCtrl::CheckToShowLottery() {
    using OrbFramework::TimerMgr;
    const int64_t end = CumulativeRechargeLotteryModel::EndTime;
    const bool isShown =
        end > TimerMgr::TimestampSecond() && PlayerModel::Level() >= CumulativeRechargeLotteryModel::NeedLevel;
    cumulativeRechargeLotteryBtn->Owner().SetActive(isShown);
    TimerMgr::Stop(lotteryHideTimer);
    if (isShown)
        lotteryHideTimer =
            TimerMgr::StartTimerWithTimestamp(end, [button = cumulativeRechargeLotteryBtn](const std::any&) {
                if (button) button->Owner().SetActive(false);
            });
}

}
