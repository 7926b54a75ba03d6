/*
 * Draws the score of a task list as a number, a bar and a row of chests, and answers clicks on
 * them. Scores and awards are read from TaskNewModel each time, not copied. SetTaskAwardItemShow
 * comes first, since it sets the type by which later redraws and clicks find their list; it needs
 * a type for which ListOf gives one.
 */
#include "Scripts/Game/UI/TaskNewUI/TaskNewAwardItem.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"
#include "Scripts/Game/Util/ConstValue.h"

namespace Game {

REGISTER_COMPONENT(TaskNewAwardItem)

void TaskNewAwardItem::OnCreated() {
    for (size_t i = 0; i < boxBtnList.size(); i++)
        boxBtnList[i]->Event_Clicked.Add(this, [this, i] { OnBoxBtnClick(i); });
}

void TaskNewAwardItem::SetTaskAwardItemShow(TaskNewType type) {
    taskType = type;
    const int score = TaskNewModel::ListOf(type)->score, most = ConstValue(type == TaskNewType::DayTask ? 804 : 805);
    allScoreText->SetText(std::to_string(score));
    // A score of 30 out of 120 fills 0.25 of the bar, and 120 or more fills it all. The comparison
    // also keeps a maximum of 0 from being divided by.
    taskSlider->SetValueWithOutAnimation(score >= most ? 1 : static_cast<float>(score) / static_cast<float>(most));
    SetBoxShow();
}

void TaskNewAwardItem::SetBoxShow() {
    const auto& awards = TaskNewModel::ListOf(taskType)->scoreRewards;
    for (size_t i = 0; i < boxBtnList.size(); i++) {
        // With 3 awards and 5 boxes, indices 3 and 4 are hidden through their parents and skipped.
        // Awards beyond the last box aren't drawn.
        boxBtnAnimatorList[i]->Owner().Parent()->SetActive(i < awards.size());
        if (i >= awards.size()) continue;
        scoreList[i]->SetText(std::to_string(awards[i].needScore));
        SetBoxImageShow(i, awards[i].awardState);
    }
}

// Locked shows the mask, claimable the effect and the shaking, and a chest already claimed none of
// them.
void TaskNewAwardItem::SetBoxImageShow(size_t index, TaskNewAwardState state) {
    const bool canGet = state == TaskNewAwardState::UnlockedNotGet;
    boxMaskList[index]->Owner().SetActive(state == TaskNewAwardState::Locked);
    boxBtnCanGetVfxList[index]->SetActive(canGet);
    boxBtnAnimatorList[index]->SetBool("Shake", canGet);
}

void TaskNewAwardItem::OnBoxBtnClick(size_t index) {
    SetBoxShow();
    const auto& awards = TaskNewModel::ListOf(taskType)->scoreRewards;
    // A box can outnumber the awards if the list has become shorter since it was drawn.
    if (index >= awards.size()) return;
    const TaskAward& award = awards[index];
    if (award.awardState == TaskNewAwardState::Locked)
        Event_LockedRewardClick.Raise(award.awardId, static_cast<int>(index));
    if (award.awardState == TaskNewAwardState::UnlockedGet)
        AnimMgr::ShowThirdLevelTip(OrbFramework::L10Mgr::GetText(OrbFramework::Texts::chestClaimed));
}

}
