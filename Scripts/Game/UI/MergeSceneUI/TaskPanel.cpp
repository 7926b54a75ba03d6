/*
 * Draws the task slip from whatever TaskModel::TaskOnSlip returns, and redraws it whole on each
 * event instead of patching single widgets. Unlocking, completion and claiming lead straight to
 * RefreshTaskShow; progress goes through it as well and then plays the text animator and the
 * particles. A tap on the slip changes nothing here directly: it calls TaskModel, whose events
 * bring the new state back.
 */
#include "Scripts/Game/UI/MergeSceneUI/TaskPanel.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Animation/ParticleSystem.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/MergeSceneUI/TaskRewardPop.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TaskPanel)

void TaskPanel::OnCreated() {
    taskPopBtn->Event_Clicked.Add(this, &TaskPanel::OnTaskDescribeBtnClick);
    rewardPopBtn->Event_Clicked.Add(this, &TaskPanel::OnTaskPopBtnClick);
    for (auto* step : {&TaskModel::OnTaskUnlocked, &TaskModel::OnTaskCompleted, &TaskModel::OnTaskRewardClaimed})
        step->Add(this, &TaskPanel::RefreshTaskShow);
    TaskModel::OnTaskProgressUpdated.Add(this, &TaskPanel::OnTaskProgressUpdated);
}

void TaskPanel::RefreshTaskShow() {
    const auto task = TaskModel::TaskOnSlip();
    // Stays false without a task, so below the check of isShown the task can be dereferenced.
    const bool isCompleted = task && task->IsCompleted();
    const bool isShown = task && (isCompleted || !onlyCompleted);
    Owner().SetActive(isShown);
    if (!isShown) return;
    const auto& row = task->Row();
    const auto color = isCompleted ? textCompletedColor : textNormalColor;

    finishTaskVfx->SetActive(isCompleted);
    TextExpansion::SetText(taskDescribe, row.describeText, row.textValue);
    taskDescribe->SetColor(color);
    // The slip shows the first reward only, so the row needs at least one: front() on an empty
    // vector is undefined. The pop gets the whole list.
    taskIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(row.reward.front().id));
    taskRewardCountText->SetText(Format("x{0}", row.reward.front().count));

    // A count needs more than one step and a counter. With 5 steps, 2 of them done, it reads
    // "2/5"; a completed task reads "5/5" without asking Count().
    const bool isCounted = row.stepCount > 1 && !task->TaskDefinition->Counters.empty();
    taskProgress->Owner().SetActive(isCounted);
    if (isCounted)
        taskProgress->SetText(Format("{0}/{1}", isCompleted ? row.stepCount : *task->Count(), row.stepCount));
    taskProgress->SetColor(color);
    taskRewardPop->SetTaskRewards(row.reward);
}

void TaskPanel::OnTaskProgressUpdated() {
    RefreshTaskShow();
    taskProgressTextAnimator->SetTrigger("forward");
    taskProgressParticleSystem->Play();
}

void TaskPanel::OnTaskDescribeBtnClick() {
    // The list decides, not the task on the slip: one completed task in it is enough to make the
    // tap a claim.
    if (TaskModel::CompletedTaskList.empty())
        TaskModel::ActiveTaskBootstrap();
    else
        TaskModel::ClaimTaskReward();
}

void TaskPanel::OnTaskPopBtnClick() {
    Engine::SceneObject& pop = taskRewardPop->Owner();
    pop.SetActive(!pop.IsActiveSelf());
}

}
