/*
 * Draws the day's gifts and the countdown to the next, all in one Refresh that reads the model
 * afresh. It runs on each show, on the model's event and from OnStep when the online time has
 * changed. A click on the button goes to the model, whose event brings the new state back here.
 */
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsModel.h"
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(OnlineRewardsView)
REGISTER_COMPONENT(OnlineRewardsUICtrl)

using Model = OnlineRewardsModel;

void OnlineRewardsUICtrl::OnCreate() {
    for (const auto& button : {view->closeBtn, view->maskBtn}) button->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->getBtn->Event_Clicked.Add(this, [] { OnGetBtnClick(); });
    Model::Event_RequestOnlineRewardsDataSucceed.Add(this, &OnlineRewardsUICtrl::Refresh);
}

void OnlineRewardsUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    Refresh();
}

// The model counts whole seconds, so this redraws about once a second and not at each step.
void OnlineRewardsUICtrl::OnStep() {
    if (Model::dailyRewardData().dailyonlinetime() != shownTime) Refresh();
}

void OnlineRewardsUICtrl::Refresh() {
    shownTime = Model::dailyRewardData().dailyonlinetime();
    ImageExpand::SetGrayMode(*view->getBtn, !Model::CanReciveOnlineReward());
    const auto* next = Model::HasRewardNotLock();
    // Null once every gift of the day is reached; the countdown is then blank.
    if (next) {
        const auto left = static_cast<float>(Model::SecondsLeft(*next));
        TextExpansion::SetText(view->nextTimeText, Texts::nextGiftIn,
                               Format("<color=#A5E280>{0}</color>", TimeUtil::ConvertSecondsToDateTime_Colon(left)));
    } else {
        view->nextTimeText->SetText("");
    }
    ShowEach(view->rewardList, Model::dailyRewardData().list(), [next](BaseItemUI& slot, const Model::Item& gift) {
        // The slot shows just the row's first article, while a claim grants them all; at(0) throws
        // if a row has none.
        slot.SetRewardShow(Model::GetRewardItem(gift.tableid()).at(0), Model::Status(gift));
        // Compares addresses, so gift has to be the element of the record's list itself and not a
        // copy of it.
        if (&gift == next) slot.SetMaskShow_new(ItemState::StateNull);  // it beckons
    });
}

// Asks the model again instead of relying on the button's gray look, and takes all available gifts
// at once.
void OnlineRewardsUICtrl::OnGetBtnClick() {
    Model::CanReciveOnlineReward() ? Model::RequestReciveOnlineRewards() : GameLink::ShowToast(Texts::giftNotReady);
}

}
