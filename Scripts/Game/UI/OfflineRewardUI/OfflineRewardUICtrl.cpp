/*
 * Puts the gathered items and times on the screen and passes claims on to OfflineRewardModel. The
 * model's refresh event and each show reload the list, while OnStep only keeps the time text
 * current. The controller holds its own copy of the list, which the scroll view reads by index.
 */
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/EmptyMessage.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardModel.h"
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardView.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(OfflineRewardView)
REGISTER_COMPONENT(OfflineRewardUICtrl)

void OfflineRewardUICtrl::OnCreate() {
    view->btnClose->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->buttonRecive->Event_Clicked.Add(this, [this] { Claim(false); });
    view->buttonReciveByAd->Event_Clicked.Add(this, [this] { Claim(true); });
    view->emptyMessage->InitEmptyText(Texts::offlineNothingYet);
    view->rewardScrollView->Initialize(false);
    // The index points into the controller's copy, so rewards must be replaced before the scroll
    // view is refreshed, as RefreshRewards does.
    view->rewardScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        item.Get<BaseItemUI>()->SetCommonItemInfo_New(rewards.at(static_cast<size_t>(index)));
    });
    OfflineRewardModel::Event_RefreshReward.Add(this, &OfflineRewardUICtrl::RefreshRewards);
}

void OfflineRewardUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    UpdateTimeText();
    RefreshRewards();
}

// Compares whole seconds, so the text isn't built anew at each step; once the record is full the
// time stands still and so does the text.
void OfflineRewardUICtrl::OnStep() {
    if (OfflineRewardModel::GatheringTime() != shownTime) UpdateTimeText();
}

void OfflineRewardUICtrl::UpdateTimeText() {
    const auto text = [](int64_t seconds) {
        return ComUtil::ConvertSencondsToString_TimeInterval(static_cast<float>(seconds));
    };
    shownTime = OfflineRewardModel::GatheringTime();
    TextExpansion::SetText(view->textTotalTime, Texts::offlineGathered, text(shownTime));
    TextExpansion::SetText(view->textMaxTime, Texts::offlineLongest, text(OfflineRewardModel::MaxOfflineTime()));
}

// Shows the plain counts, without the advert's rate. An empty list turns on the message and grays
// both buttons.
void OfflineRewardUICtrl::RefreshRewards() {
    rewards = OfflineRewardModel::GetRewards(false);
    view->rewardScrollView->Refresh(static_cast<int>(rewards.size()));
    view->emptyMessage->Owner().SetActive(rewards.empty());
    for (const auto& button : {view->buttonRecive, view->buttonReciveByAd})
        ImageExpand::SetGrayMode(*button, rewards.empty());
}

void OfflineRewardUICtrl::Claim(bool isAd) {
    // Checked here too, so a tap on a gray button gets an answer instead of an advert.
    if (rewards.empty()) return GameLink::ShowToast(Texts::offlineNothingYet);
    // For an advert this runs later, as its callback. ClaimRewards reads the record again, so what
    // was gathered during the advert is handed out too, even if this list doesn't show it.
    const auto claim = [this, isAd] {
        UIMgr::HideUI(*this);
        OfflineRewardModel::ClaimRewards(isAd);
    };
    isAd ? AdsModel::UserChoseToWatchAd(claim) : claim();
}

}
