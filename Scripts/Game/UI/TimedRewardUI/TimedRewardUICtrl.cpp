/*
 * Fills two gift widgets from the table's rows and the model's states, on every show and whenever
 * the model tells of a change. A click on a widget goes to the model as a claim; the model's event
 * then brings the new states back here, so the click handlers redraw nothing themselves.
 */
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/Game/UI/TimedRewardUI/FatigueReward.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardModel.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardView.h"
#include "Scripts/Game/Util/ConstValue.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TimedRewardView)
REGISTER_COMPONENT(TimedRewardUICtrl)

void TimedRewardUICtrl::OnCreate() {
    view->closeButton->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->countTipValue->SetText(std::to_string(ConstValue(1206)));
    // Claims go by row id, while RefreshShow goes by position: the table's first two rows must
    // have the ids 1 and 2, in this order.
    view->fatigueReward->onTookButtonClick.Add(this, [] { TimedRewardModel::ClaimTimedReward(1); });
    view->fatigueReward1->onTookButtonClick.Add(this, [] { TimedRewardModel::ClaimTimedReward(2); });
    TimedRewardModel::OnTimeRewardsStateChanged.Add(this, &TimedRewardUICtrl::RefreshShow);
}

void TimedRewardUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    RefreshShow(TimedRewardModel::GetTimedRewardStates());
}

void TimedRewardUICtrl::RefreshShow(const std::vector<TimedRewardState>& states) {
    const auto& rows = TableDataMgr::GetAll<FixedTimeRewardTableData>();
    // States come in the table's order, so one index fits both; at least two rows are needed.
    view->fatigueReward->SetData(*rows.at(0), states.at(0));
    view->fatigueReward1->SetData(*rows.at(1), states.at(1));
}

}
