/*
 * Joins the day cards to the model. A card's button asks the model for that day's gift, and the
 * model's event leads back to Refresh, so the click handler doesn't touch the cards itself. OnShow
 * also refreshes, as the statuses may have changed before the screen was opened.
 */
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInModel.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInView.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SignInRewardItem.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SevenDaySignInView)
REGISTER_COMPONENT(SevenDaySignInUICtrl)

using Model = SevenDaySignInModel;

void SevenDaySignInUICtrl::OnCreate() {
    for (const auto& button : {view->closeBtn, view->maskBtn}) button->Event_Clicked.Add(this, &UIBase::HideThisUI);
    for (size_t day = 0; day < view->rewardList.size(); day++)
        view->rewardList[day]->OnGetButtonClick.Add(this, [day] { Model::ReceiveReward(day); });
    Model::OnStatusChange.Add(this, &SevenDaySignInUICtrl::Refresh);
}

void SevenDaySignInUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    Refresh();
}

void SevenDaySignInUICtrl::Refresh() {
    const auto statuses = Model::StatusList();
    // The shorter list sets the limit: with 7 statuses and 6 cards, indexes 0 to 5 are drawn, as
    // days 1 to 6.
    for (size_t day = 0; day < std::min(statuses.size(), view->rewardList.size()); day++)
        view->rewardList[day]->ShowDay(day + 1, statuses[day], Model::Reward(day));
}

}
