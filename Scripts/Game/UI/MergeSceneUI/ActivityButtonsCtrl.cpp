#include "Scripts/Game/UI/MergeSceneUI/ActivityButtonsCtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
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
        {drawFundBtn, "HeroPackUI"},
    };
    for (const auto& [button, view] : entries)
        button->Event_Clicked.Add(this, [view] { OrbFramework::UIMgr::ShowUI(view); });
    // The screen is there at once, what the server knows comes later.
    drawFundBtn->Event_Clicked.Add(this, [] { HeroPackModel::GetDrawFundData(false); });
    FirstGiftUIModel::OnFirstGiftPurchased.Add(this, [this] { firstGiftBtn->Owner().SetActive(false); });
}

// With each visit of the home screen: another player may have come.
void ActivityButtonsCtrl::OnEnabled() { firstGiftBtn->Owner().SetActive(!FirstGiftUIModel::IsFirstGiftPurchased()); }

}
