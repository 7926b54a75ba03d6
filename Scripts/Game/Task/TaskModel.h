#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/Task/TaskSystem.h"
#include "Scripts/Game/Task/Task.h"

#include <map>

namespace gameNetworkData {
class TaskData;
}

namespace Game {

// The chain of tasks that leads the player on: each opens when the one before is done, counts what the player does, and
// pays when its reward is claimed. The table TaskDefinition holds them all; what runs lies in the player's save.
class TaskModel : public OrbFramework::TaskSystem<TaskDefinition, Task>, public OrbFramework::IModel {
public:
    static inline Engine::Event<const Task&> OnTaskRecovered;  // from the save
    static inline Engine::Event<const Task&> OnTaskUnlocked;
    static inline Engine::Event<const Task&> OnTaskProgressUpdated;
    static inline Engine::Event<const Task&> OnTaskCompleted;
    static inline Engine::Event<const Task&> OnTaskRewardClaimed;

    static inline TaskRef ActiveTask;                      // the one that opened last; none when all is claimed
    static inline std::vector<TaskRef> CompletedTaskList;  // not claimed yet, oldest first

    // What the slip shows: a completed task stays until its reward is taken, though the next one has begun.
    static TaskRef TaskOnSlip() { return CompletedTaskList.empty() ? ActiveTask : CompletedTaskList.front(); }
    // None for an unknown id.
    static DefinitionRef GetTaskDefinition(int id);
    // Pays for the oldest completed task, if any.
    static void ClaimTaskReward();
    // As if the player had done all that it asks for.
    static void Complete(const TaskRef& task);
    // Shows where the active task is done.
    static void ActiveTaskBootstrap();

    void Initialize() override;
    void InitializeGameData() override;

protected:
    std::vector<DefinitionRef> LoadTaskDefinition() override;
    TaskRef GenerateTask(const DefinitionRef& definition) override;
    void TaskProgressUpdated(const TaskRef& task) override;
    bool CheckIfTaskIsCompleted(const Task& task) const override;
    void TaskCompleted(const TaskRef& task) override { Complete(task); }
    void TaskUnlocked(const TaskRef& task) override;
    void TaskRecovered(const TaskRef& task) override;

private:
    using TaskData = gameNetworkData::TaskData;

    void Restore(TaskData& record);
    static void SetTaskDataProperties(const Task& task, TaskData& record);

    static inline std::map<int, DefinitionRef> TaskDefinitions;
    static inline std::map<const Task*, TaskData*> TaskDataDictionary;  // the record of each task that isn't claimed
};

}
