/*
 * Connects the month card's widgets with MonthCardNewModel: taps call the model, and the model's
 * events redraw what changed. OnCreate makes the subscriptions, while OnShow fills in the texts
 * and runs both setters, so the view is right before any event comes. Time and gifts have separate
 * setters, so a new expiration time leaves the gift widgets alone.
 */
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewView.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(MonthCardNewView)
REGISTER_COMPONENT(MonthCardNewUICtrl)

using Model = MonthCardNewModel;

void MonthCardNewUICtrl::OnCreate() {
    for (const auto& button : {view->closeBtn, view->maskBtn}) button->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->buyBtn->Event_Clicked.Add(this, [] { Model::BuyMonthCard(); });
    view->rewardBtn->Event_Clicked.Add(this, [] { OnRewardBtnClick(); });
    Model::OnExpirationTimeChanged.Add(this, &MonthCardNewUICtrl::SetTimeShow);
    Model::OnGiftStatusChanged.Add(this, &MonthCardNewUICtrl::SetGiftData);
    Model::OnFreeGiftStatusChanged.Add(this, &MonthCardNewUICtrl::SetGiftData);
}

void MonthCardNewUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // The purchase row must have a reward: at(0) throws std::out_of_range on an empty list.
    view->numText->SetText(std::to_string(Model::PurchaseTableData().reward.at(0).count));
    TextExpansion::SetText(view->privilegeItemText1, Texts::gemsEveryDay, Model::CardGift().count);
    TextExpansion::SetText(view->buyBtnText, Model::PurchaseTableData().priceText);
    SetTimeShow();
    SetGiftData();
}

// Days, and in the end hours and minutes.
static std::string TimeLeft(float seconds) {
    constexpr int lastDays = 3;
    // An expired card shows no text at all, whatever the model's day count says.
    if (seconds <= 0) return "";
    // The model's day count picks the form, not the seconds passed in: 4 days left show as days, 3
    // or fewer as a short countdown made from the seconds.
    if (Model::GetRemainingDays() > lastDays) return L10Mgr::GetText(Texts::daysLeft, Model::GetRemainingDays());
    return L10Mgr::GetText(Texts::timeLeft, ComUtil::ConvertSecondsToCountdown_ShortTime(seconds));
}

// The countdown gets the end time and the function that turns the seconds left into text.
void MonthCardNewUICtrl::SetTimeShow() { view->surplusDayText->Run(Model::ExpirationTime(), &TimeLeft); }

void MonthCardNewUICtrl::SetGiftData() {
    // One open gift of the two is enough. Then the effect and the red dot are on, rewardBtnObj is
    // off and the image is opaque; with neither open, all of this turns round and the image is
    // half transparent.
    const bool canTake = Model::CanTakeFreeGift() || Model::CanTakeGift();
    view->vfxObg->SetActive(canTake);
    view->redDot->SetActive(canTake);
    view->rewardBtnObj->SetActive(!canTake);
    view->rewardImg->SetAlpha(canTake ? 1 : .5f);
}

void MonthCardNewUICtrl::OnRewardBtnClick() {
    // The || binds tighter than the ?:, so either open gift leads to TakeBothGift, and the toast
    // comes only when neither can be taken.
    Model::CanTakeFreeGift() || Model::CanTakeGift() ? Model::TakeBothGift()
                                                     : GameLink::ShowToast(Texts::giftClaimedToday);
}

}
