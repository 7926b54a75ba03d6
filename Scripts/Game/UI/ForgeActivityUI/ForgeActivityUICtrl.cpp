/*
 * Shows the festival from the static state of ForgeActivityModel and keeps no data of its own.
 * Opening the screen draws what the model holds and asks the server; the reply comes back as an
 * event and draws everything again. A claim redraws just the bottom part and a purchase just the
 * packs. The screen hides when the countdown ends or when the server says that the festival isn't
 * open.
 */
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Util/ComText.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityGiftItem.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityModel.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ForgeActivityView)
REGISTER_COMPONENT(ForgeActivityUICtrl)

using Model = ForgeActivityModel;

void ForgeActivityUICtrl::OnCreate() {
    for (const auto& button : {view->closeBtn, view->maskBtn}) button->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->getBtn->Event_Clicked.Add(this, [] { OnGetBtnClick(); });
    view->timeText->Event_Over.Add(this, &UIBase::HideThisUI);
    Model::Event_RequesForgeActivityDataSucceed.Add(this, &ForgeActivityUICtrl::Refresh);
    // The refusal can arrive after the player has closed the screen, hence the check.
    Model::Event_NotOpen.Add(this, [this] {
        if (IsActive()) HideThisUI();
    });
    Model::Event_RequesGetActivityRewardSucceed.Add(this, &ForgeActivityUICtrl::SetBottomInfo);
    Model::Event_BuySucceed.Add(this, &ForgeActivityUICtrl::SetForgeActivityGiftItemShow);
}

void ForgeActivityUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // Fills the screen before the reply is there, so it doesn't open with stale or blank widgets.
    Refresh();
    Model::RequestForgeActivityData();
}

void ForgeActivityUICtrl::Refresh() {
    SetForgeActivityGiftItemShow();
    SetTimeShow();
    SetBottomInfo();
}

void ForgeActivityUICtrl::SetForgeActivityGiftItemShow() {
    constexpr int firstPack = 1101;
    // The packs have consecutive ids in the order of the widgets: the third item gets 1101 + 2 =
    // 1103.
    for (size_t i = 0; i < view->giftItems.size(); i++)
        view->giftItems[i]->SetForgeActivityGiftItemShow(firstPack + static_cast<int>(i));
}

void ForgeActivityUICtrl::SetTimeShow() {
    // From milliseconds to whole seconds, the unit of the timestamp it is compared with.
    const int64_t end = Model::endTime / 1000;
    view->time->SetActive(end > TimerMgr::TimestampSecond());
    view->timeText->Run(end, [](float seconds) {
        return L10Mgr::GetText(Texts::forgeTimeLeft, Format("<color=#A5E280>{0}</color>",
                                                            ComText::ConvertSecondsToCountdown_Colon2(seconds)));
    });
}

// ---- the grade ----

bool ForgeActivityUICtrl::IsReached() { return static_cast<float>(Model::curCount) >= Model::NeededCount(); }

void ForgeActivityUICtrl::SetBottomInfo() {
    const auto& grade = Model::CurrentGrade();
    view->expendText->SetText(Format("{0}/{1}", Model::curCount, grade.conditionMagicAttrParam));
    // Asking IsReached first keeps a needed count of 0 away from the division. With 3 of 10 the
    // bar stands at 0.3, and from 10 on it is full.
    view->expendSlider->SetValueWithOutAnimation(
        IsReached() ? 1 : static_cast<float>(Model::curCount) / Model::NeededCount());
    ImageExpand::SetGrayMode(*view->getBtn, !IsReached());
    // Just the first reward is shown; at(0) throws for a grade without one.
    view->awardItem->SetCommonItemInfo_New(grade.reward.at(0));
}

void ForgeActivityUICtrl::OnGetBtnClick() {
    // Asked first: once all is claimed the last grade stays current and still counts as reached,
    // so it would be requested again.
    if (Model::IsAllClaimed()) return GameLink::ShowToast(Texts::allRewardsClaimed);
    IsReached() ? Model::RequestGetForgeActivityReward() : GameLink::ShowToast(Texts::forgeGoalNotReached);
}

}
