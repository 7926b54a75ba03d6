/*
 * Shows the table of actions as a list and asks a question for those that have a title. A click
 * stores its row in repairType, which the question, its countdown text and Confirm read
 * afterwards, so it is set before anything else happens. OnStep runs the countdown, and until it
 * is over Confirm refuses.
 */
#include "Scripts/Game/UI/RepairUI/RepairUICtrl.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/UI/RepairUI/RepairItem.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <cmath>

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

REGISTER_COMPONENT(RepairUICtrl)

// By RepairTypeEnum: text ids, and the event that its choice is reported as.
struct RepairAction {
    int label, analysisId;
    int title, content, description, confirm, cancel;  // of the question; none without a title
};
// The rows have to stand in the order of RepairTypeEnum, because an index is cast to it and back;
// a row moved alone would put another label on the clearing of the cache.
constexpr RepairAction actions[] = {
    {Texts::clearCache, 2319, Texts::clearCacheTitle, Texts::clearCacheQuestion, Texts::clearCacheDescription,
     Texts::clearCacheConfirm, Texts::cancel},
    {Texts::sendLog, 2321, Texts::sendLog, Texts::sendLogQuestion, Texts::sendLogDescription, Texts::sendLogConfirm,
     Texts::sendLogCancel},
    {Texts::contactUs, 2324, 0, 0, 0, 0, 0},
};

void RepairUICtrl::OnCreate() {
    closeRepairButton->Event_Clicked.Add(this, &UIBase::HideThisUI);
    closeDoubleConfimButton->Event_Clicked.Add(this, &RepairUICtrl::CloseDoubleConfirm);
    cancleButton->Event_Clicked.Add(this, &RepairUICtrl::CloseDoubleConfirm);
    confimButton->Event_Clicked.Add(this, &RepairUICtrl::Confirm);
    // Bound when an item is created and not when it is refreshed, which would add the handler
    // again each time.
    scrollView->Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& item) {
        item.Get<RepairItem>()->Event_OnButtonClick.Add(this, &RepairUICtrl::RepairItemButtonClickHandler);
    });
    scrollView->Event_OnRefreshScrollViewItem.Add(
        this, [](SceneObject& item, int index) { item.Get<RepairItem>()->Refresh(actions[index].label); });
    // This list has one item, so its index is ignored and the text follows repairType.
    msgAPScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](SceneObject& item, int) {
        TextExpansion::SetText(item.GetInChildren<Engine::Label>(), actions[static_cast<int>(repairType)].description);
    });
}

void RepairUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*background, UIAnimationEnum::Appear);
    TextExpansion::SetText(repairTitle, Texts::repair);
    repairContent->SetActive(true);
    doubleConfirm->SetActive(false);
    scrollView->Refresh(static_cast<int>(std::size(actions)));
}

void RepairUICtrl::RepairItemButtonClickHandler(int index) {
    repairType = static_cast<RepairTypeEnum>(index);
    TextExpansion::SetText(repairTitle, actions[index].label);
    GameAnalysisMgr::GameAnalysisMethod(actions[index].analysisId);
    if (actions[index].title) ShowDoubleConfirm();
}

// ---- the question ----

void RepairUICtrl::ShowDoubleConfirm() {
    const RepairAction& action = actions[static_cast<int>(repairType)];
    TextExpansion::SetText(doubleConfimTitle, action.title);
    TextExpansion::SetText(doubleConfirmContent, action.content);
    TextExpansion::SetText(cancleText, action.cancel);
    // Set before ShowTimer, which reads it for the text.
    timer = 5;
    confimButtonImage->SetMaterial(ComUtil::GrayMaterial_Sprite());
    ShowTimer();
    TransformExpansion::PlayUIAnimation4Panel(*doubleConfirm, UIAnimationEnum::Appear);
    msgAPScrollView->Refresh(1);
}

// Also while the game stands still.
void RepairUICtrl::OnStep() {
    // At zero or below nothing runs any more, so the grey material is taken off once per question.
    if (timer <= 0) return;
    timer -= Engine::Time::UnscaledDelta();
    ShowTimer();
    if (timer <= 0) confimButtonImage->SetMaterial(nullptr);
}

void RepairUICtrl::ShowTimer() {
    std::string confirm = L10Mgr::GetText(actions[static_cast<int>(repairType)].confirm);
    // Rounded up, so 4.2 shows 5 and 0.3 shows 1; a 0 is never shown.
    confimButtonText->SetText(timer > 0 ? Format("{0} ({1})", confirm, static_cast<int>(std::ceil(timer))) : confirm);
}

void RepairUICtrl::Confirm() {
    // The grey material changes only the look, so an early click still arrives and has to be
    // stopped here.
    if (timer > 0) return;
    if (repairType == RepairTypeEnum::ClearDataCache) GameMgr::ClearAllLocalCache();
    CloseDoubleConfirm();
}

// The countdown is left as it is; ShowDoubleConfirm starts the next one at 5 again.
void RepairUICtrl::CloseDoubleConfirm() { doubleConfirm->SetActive(false); }

}
