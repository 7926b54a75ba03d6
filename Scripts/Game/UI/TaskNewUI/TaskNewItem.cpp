/*
 * Fills the row of one task and claims its reward after a short animation. SetTaskNewItem takes
 * the state from the server's data, and ShowDefinition adds icon, words and rewards from the
 * tables by taskId. The claim goes to TaskNewModel, which announces the outcome through its events
 * rather than to this row.
 */
#include "Scripts/Game/UI/TaskNewUI/TaskNewItem.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TaskNewItem)

void TaskNewItem::OnCreated() {
    getBtn->Event_Clicked.Add(this, &TaskNewItem::OnGetBtnClick);
    goBtn->Event_Clicked.Add(this, [] { UIMgr::HideUI("TaskNewUI"); });
}

bool TaskNewItem::SetTaskNewItem(const gameNetworkData::AcceptTaskData& acceptTask, int highLightItemId) {
    // Undoes the "complete" trigger of an earlier claim, in case the row is used again.
    animator->SetTrigger("normal");
    taskId = ParseNumber<int>(acceptTask.id()).value_or(0);
    const int status = acceptTask.status();
    const bool isMarked = taskId == highLightItemId;
    highLightVfx->SetActive(isMarked);
    getBtn->Owner().SetActive(status == TaskNewModel::Claimable);
    // Exactly one of the two buttons is active. A claimed task keeps this one, with the mask on as
    // well.
    goBtn->Owner().SetActive(status != TaskNewModel::Claimable);
    mask->SetActive(status == 0 || status == TaskNewModel::Claimed);
    ShowDefinition();
    return isMarked;
}

// What the tables know of it. A task that only the server knows stays without words.
void TaskNewItem::ShowDefinition() {
    // An empty row for unknown ids, so the code below needs no null checks and its loop clears the
    // award slots.
    static const TaskDefinitionTableData unknown;
    const auto* found = TableDataMgr::GetSingle<TaskDefinitionTableData>(taskId);
    const auto& row = found ? *found : unknown;
    taskIcon->Owner().SetActive(found);
    if (found) taskIcon->SetSprite(SpriteAtlasMgr::LoadSprite(row.taskIcon, SpriteAtlasMgr::Supplies));
    TextExpansion::SetText(taskText, row.describeText, row.textValue);
    // Goes through all slots, not just the rewards, to remove what an earlier task left: with 2
    // rewards and 3 slots, the third is hidden and its text emptied.
    for (size_t i = 0; i < awardIcon.size(); i++) {
        const bool isGiven = i < row.reward.size();
        awardIcon[i]->Owner().SetActive(isGiven);
        awardText[i]->SetText(isGiven ? Format("x{0}", row.reward[i].count) : "");
        if (isGiven) awardIcon[i]->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(row.reward[i].id));
    }
}

void TaskNewItem::OnGetBtnClick() {
    // The tween is shared by all rows, so during the half second a click on another task is
    // ignored too.
    if (claim.IsPlaying()) return;
    animator->SetTrigger("complete");
    // The reward is claimed also when the row is gone by then.
    claim = Engine::Delay(.5f).OnComplete([id = taskId] { TaskNewModel::RequestFinishCommonTask(id); });
}

}
