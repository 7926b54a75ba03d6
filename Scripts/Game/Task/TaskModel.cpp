/*
 * Keeps the running tasks and their saved records in step. At login the definitions are built anew
 * from the table, and the saved records are then turned back into live tasks. From there on
 * unlocking, progress and completion are written to the record before their event is raised.
 * TaskDataDictionary ties a task to its record by address, and claiming the reward removes both.
 * Definitions have to be there before Restore runs, because a record holds just an id, a state and
 * the counts.
 */
#include "Scripts/Game/Task/TaskModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/Bootstraps.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(TaskModel)

// ---- at login ----

// The models before this one already change the next player's records.
void TaskModel::Initialize() {
    GameMgr::OnGameStateEnter.Add([this](GameState, GameState entered) {
        if (entered == GameState::Login) Unbind();
    });
}

void TaskModel::InitializeGameData() {
    // These are static and would otherwise carry the last player's tasks, and pointers into the
    // old records, into the new session.
    ActiveTask = nullptr;
    CompletedTaskList.clear();
    TaskDataDictionary.clear();
    auto& records = *PlayerModel::GameData().mutable_taskdata();
    // The pointers are copied before InitializeTaskDefinition, since an unlock there appends a
    // record that already has its task and must not be restored a second time. Growing a repeated
    // message field leaves its elements at their addresses, so the copies stay valid.
    const std::vector<TaskData*> saved(records.pointer_begin(), records.pointer_end());
    InitializeTaskDefinition();  // may unlock the first
    for (TaskData* record : saved) Restore(*record);
}

std::vector<TaskModel::DefinitionRef> TaskModel::LoadTaskDefinition() {
    TaskDefinitions.clear();
    std::vector<DefinitionRef> definitions;
    for (const auto* row : TableDataMgr::GetAll<TaskDefinitionTableData>()) {
        auto definition = std::make_shared<TaskDefinition>();
        // Only the address is kept, so the table's rows must outlive the definitions and tasks.
        definition->TableData = row;
        if (auto trigger = TriggerSystemUtil::GetTriggerByTableConfig(row->unlockTrigger, row->triggerParams))
            definition->UnlockTriggers.push_back(trigger);
        if (auto counter = TriggerSystemUtil::GetCounterByTableConfig(row->counterType, row->counterParams))
            definition->Counters.push_back(counter);
        TaskDefinitions[row->id] = definition;
        definitions.push_back(definition);
    }
    return definitions;
}

// A task that has left the table stays in the save and does nothing.
void TaskModel::Restore(TaskData& record) {
    const DefinitionRef definition = GetTaskDefinition(record.taskdefinitionid());
    if (!definition) return;
    const auto state = static_cast<TaskState>(record.taskstate());
    const TaskRef task = GenerateTask(definition);
    // TaskProgressUpdated and Complete dereference this entry unchecked, so it must exist before
    // RecoverTask, where a counter may report at once.
    TaskDataDictionary[task.get()] = &record;
    if (state == TaskState::Completed) {
        task->TaskState = state;
        CompletedTaskList.push_back(task);
    } else if (state == TaskState::Unlocked) {
        // The counts are copied out of the record, because SetTaskDataProperties clears that list
        // whenever progress is written.
        RecoverTask(task, {record.counters().begin(), record.counters().end()});
        // If a goal was lowered from 10 to 5 and the count comes back as 7, the task completes
        // here instead of waiting for another event. LockCounter skips a task that was completed
        // during recovery, and Count one where nothing counts.
        const bool isEasierNow = !task->LockCounter() && task->Count() && CheckIfTaskIsCompleted(*task);
        if (isEasierNow) Complete(task);  // the table has changed
    }
}

TaskModel::DefinitionRef TaskModel::GetTaskDefinition(int id) {
    auto found = TaskDefinitions.find(id);
    return found == TaskDefinitions.end() ? nullptr : found->second;
}

// ---- the steps of a task ----

TaskModel::TaskRef TaskModel::GenerateTask(const DefinitionRef& definition) {
    // The state stays at its default, Unlocked, so Restore sets it only for a completed task.
    auto task = std::make_shared<Task>();
    task->TaskDefinition = definition;
    return task;
}

void TaskModel::TaskUnlocked(const TaskRef& task) {
    TaskData& record = *PlayerModel::GameData().add_taskdata();
    SetTaskDataProperties(*task, record);
    TaskDataDictionary[task.get()] = &record;
    ActiveTask = task;
    OnTaskUnlocked.Raise(*task);
}

void TaskModel::TaskRecovered(const TaskRef& task) {
    ActiveTask = task;
    OnTaskRecovered.Raise(*task);
}

void TaskModel::TaskProgressUpdated(const TaskRef& task) {
    SetTaskDataProperties(*task, *TaskDataDictionary[task.get()]);
    OnTaskProgressUpdated.Raise(*task);
}

// The caller makes sure that something counts, since Count is null otherwise. With a goal of 5,
// both 5 and 6 pass.
bool TaskModel::CheckIfTaskIsCompleted(const Task& task) const { return *task.Count() >= task.Row().stepCount; }

// Whoever hears of it may unlock the next task at once.
void TaskModel::Complete(const TaskRef& task) {
    // The count is set to the goal exactly, so 3 of 10 and 12 of 10 are both saved as 10.
    // CountDict must not be empty.
    task->CountDict.begin()->second = task->Row().stepCount;
    task->TaskState = TaskState::Completed;
    SetTaskDataProperties(*task, *TaskDataDictionary[task.get()]);
    // Listed before the event, so that TaskOnSlip still gives this task when a listener unlocks
    // the next one and ActiveTask moves on.
    CompletedTaskList.push_back(task);
    OnTaskCompleted.Raise(*task);
}

void TaskModel::SetTaskDataProperties(const Task& task, TaskData& record) {
    record.set_taskstate(static_cast<int>(task.TaskState));
    record.set_taskdefinitionid(task.Row().id);
    // Adding only appends, so without clearing, a count going from 3 to 4 would be saved as 3, 4.
    // The values are stored without their counters, in the order of CountDict.
    record.clear_counters();
    for (const auto& [counter, count] : task.CountDict) record.add_counters(count);
}

// ---- for the player ----

void TaskModel::ClaimTaskReward() {
    if (CompletedTaskList.empty()) return;
    // This reference keeps the task alive after the list lets go of it, up to the last event.
    const TaskRef task = CompletedTaskList.front();
    CompletedTaskList.erase(CompletedTaskList.begin());
    if (task == ActiveTask) ActiveTask = nullptr;  // the very last
    // The entry leaves the map, but its pointer is still needed to find the record, which is
    // matched by address and not by definition id.
    const auto record = TaskDataDictionary.extract(task.get());
    Protocol::RemoveIf(*PlayerModel::GameData().mutable_taskdata(),
                       [&](const TaskData& saved) { return &saved == record.mapped(); });
    // Task and record are already gone here, so whoever reacts to the reward cannot claim the same
    // task again.
    Rewards::Grant(task->Row().reward);
    OnTaskRewardClaimed.Raise(*task);
}

void TaskModel::ActiveTaskBootstrap() {
    if (!ActiveTask) return;
    const auto& row = ActiveTask->Row();
    Bootstraps::Run(GameMgr::CurrentState(), row.counterType, row.counterParams);
}

}
