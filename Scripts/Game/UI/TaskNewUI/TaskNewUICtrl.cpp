/*
 * Drives a screen with three task tabs: it subscribes to the model's events at creation, fills
 * each tab's list from the model's data and rewrites the rows when the model tells of a change.
 * Row widgets come from a pool and go back to it as the lists grow and shrink. Showing the screen
 * first settles which task is marked, and the refresh that follows finds the tab that holds it;
 * that tab's toggle is then switched on, which opens its panel. Tabs, toggles, dots and empty
 * notices are matched by position alone.
 */
#include "Scripts/Game/UI/TaskNewUI/TaskNewUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/UI/CommonUI/WaitingForUICtrl.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewAwardItem.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewItem.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewView.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TaskNewView)
REGISTER_COMPONENT(TaskNewUICtrl)

void TaskNewUICtrl::Show(int taskId) { UIMgr::ShowUI<TaskNewUICtrl>({taskId}); }

// Defined here, where ScriptletPool is a complete type: the header only declares it, and the
// unique_ptr needs the whole type to destroy the pool.
TaskNewUICtrl::TaskNewUICtrl() = default;
TaskNewUICtrl::~TaskNewUICtrl() = default;

void TaskNewUICtrl::OnCreate() {
    TaskNewModel::OnTaskListUpdated.Add(this, &TaskNewUICtrl::RefreshTaskList);
    TaskNewModel::OnScoreUpdated.Add(this, &TaskNewUICtrl::RefreshScore);
    TaskNewModel::OnWaiting.Add(this, [](bool isWaiting) {
        if (isWaiting)
            UIMgr::ShowUI<WaitingForUICtrl>();
        else if (UIMgr::IsOpen<WaitingForUICtrl>())
            UIMgr::HideUI<WaitingForUICtrl>();
    });
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);

    // Must exist before the first refresh below, since FitRows takes its rows from it.
    taskItemPool =
        std::make_unique<ScriptletPool<TaskNewItem>>(ResMgr::Load<TaskNewItem>("TaskItem"), &PoolMgr::ObjectCanvas());
    tabs = {{TaskNewType::MainTask, view->mainTaskPanel, view->mainTaskScrollViewContent, {}},
            {TaskNewType::DayTask, view->dayTaskPanel, view->dayTaskScrollViewContent, {}},
            {TaskNewType::WeekTask, view->weekTaskPanel, view->weekTaskScrollViewContent, {}}};
    Event<int>* const dots[] = {&TaskNewModel::Event_MainTaskDot, &TaskNewModel::Event_DayTaskDot,
                                &TaskNewModel::Event_WeekTaskDot};
    for (size_t i = 0; i < tabs.size(); i++) {
        view->redDots.at(i)->Init(*dots[i]);
        view->toggleList.at(i)->Event_Changed.Add(this, [this, i](bool isOn) {
            if (isOn) OpenTab(i);
        });
        RefreshTaskList(tabs[i].type);
    }
    RefreshScore();
}

void TaskNewUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    SetHighLightItemId(args.IsEmpty() ? -1 : args.Get<int>(0));
    // When no task is marked activeTab is -1, and the main tab at 0 opens.
    view->toggleList.at(static_cast<size_t>(std::max(activeTab, 0)))->SetOn(true);
}

void TaskNewUICtrl::OpenTab(size_t index) {
    for (size_t i = 0; i < tabs.size(); i++) tabs[i].panel->SetActive(i == index);
}

void TaskNewUICtrl::SetHighLightItemId(int taskId) {
    if (taskId == highLightItemId) return;
    highLightItemId = taskId;
    // Forgotten first, so that the refreshes may look for the new task's tab and scroll to it.
    activeTab = -1;
    for (const Tab& tab : tabs) RefreshTaskList(tab.type);
}

// ---- the lists ----

void TaskNewUICtrl::RefreshTaskList(TaskNewType type) {
    const auto* list = TaskNewModel::ListOf(type);
    for (size_t index = 0; index < tabs.size(); index++) {
        Tab& tab = tabs[index];
        // Compares lists, not types: types that share a list refresh the same tab, and the null of
        // a type without one fits no tab.
        if (TaskNewModel::ListOf(tab.type) != list) continue;
        FitRows(tab, list->tasks.size());
        view->emptyLists.at(index)->SetActive(list->tasks.empty());
        for (size_t i = 0; i < tab.rows.size(); i++) {
            const bool isMarked = tab.rows[i]->SetTaskNewItem(list->tasks[i], highLightItemId);
            // Only the first hit since the mark changed picks the tab and scrolls; later refreshes
            // leave the scroll position alone.
            if (!isMarked || activeTab >= 0) continue;
            activeTab = static_cast<int>(index);
            // The second from above.
            const float height = tab.rows[i]->GetTransform().Size().y;
            // For i = 3 and rows 100 high the content moves to y = 200: rows 0 and 1 lie above the
            // edge, row 2 is on top.
            tab.content->transform.SetLocalPosition({0, height * (static_cast<float>(i) - 1), 0});
        }
    }
}

void TaskNewUICtrl::FitRows(Tab& tab, size_t count) {
    while (tab.rows.size() < count) {
        tab.rows.push_back(taskItemPool->GetInstance());
        tab.rows.back()->Owner().SetParent(tab.content.Get(), false);
    }
    while (tab.rows.size() > count) {
        taskItemPool->RecycleInstance(tab.rows.back().Get());
        tab.rows.pop_back();
    }
}

void TaskNewUICtrl::RefreshScore() {
    view->dayTaskAward->SetTaskAwardItemShow(TaskNewType::DayTask);
    view->weekTaskAward->SetTaskAwardItemShow(TaskNewType::WeekTask);
}

}
