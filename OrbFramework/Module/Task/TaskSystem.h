#pragma once

#include "OrbFramework/Module/Task/ITask.h"
#include "OrbFramework/Module/TriggerSystem/TriggerSystem.h"

#include <algorithm>
#include <iterator>

namespace OrbFramework {

// Runs tasks: their triggers unlock them, their counters move them on. Derive, say where the definitions come from and
// when a task is done, and take note of each step. Definition is an ITaskDefinition, Task an ITask with its definition
// in the field TaskDefinition.
template <class Definition, class Task>
class TaskSystem {
public:
    using DefinitionRef = std::shared_ptr<const Definition>;
    using TaskRef = std::shared_ptr<Task>;

    virtual ~TaskSystem() = default;

protected:
    virtual std::vector<DefinitionRef> LoadTaskDefinition() = 0;
    virtual TaskRef GenerateTask(const DefinitionRef& definition) = 0;
    virtual void TaskProgressUpdated(const TaskRef& task) = 0;
    virtual bool CheckIfTaskIsCompleted(const Task& task) const = 0;
    virtual void TaskCompleted(const TaskRef& task) = 0;
    // These two are called before the task's counters are bound, which may complete it at once.
    virtual void TaskUnlocked(const TaskRef& task) = 0;
    virtual void TaskRecovered(const TaskRef& task) = 0;

    // Loads all definitions and waits for their triggers. What was bound before belongs to a login that has ended.
    void InitializeTaskDefinition() {
        Unbind();
        for (const DefinitionRef& definition : LoadTaskDefinition())
            Keep(TriggerSystem::BindTrigger(definition, definition->UnlockTriggers,
                                            [this](const DefinitionRef& unlocked) { UnlockTask(unlocked); }));
    }

    // Nothing unlocks a task or counts for it any more.
    void Unbind() { bindings.clear(); }

    void UnlockTask(const DefinitionRef& definition) {
        TaskRef task = GenerateTask(definition);
        SetCounts(*task, {});
        TaskUnlocked(task);
        BindCounters(task, {});
    }

    // Goes on with one that was saved.
    void RecoverTask(const TaskRef& task, const std::vector<int>& counterValues) {
        SetCounts(*task, counterValues);
        TaskRecovered(task);
        BindCounters(task, counterValues);
    }

private:
    void Keep(TriggerSystem::Binding binding) { std::ranges::move(binding, std::back_inserter(bindings)); }

    static void SetCounts(Task& task, const std::vector<int>& values) {
        const auto& counters = task.TaskDefinition->Counters;
        for (size_t i = 0; i < counters.size(); i++)
            task.CountDict[counters[i].get()] = i < values.size() ? values[i] : 0;
    }

    void BindCounters(const TaskRef& task, const std::vector<int>& values) {
        auto onCount = [this](const TaskRef& counted, const ICounter& counter, int count) {
            OnTaskCountChange(counted, counter, count);
        };
        Keep(TriggerSystem::BindCounter(task, task->TaskDefinition->Counters, onCount, values));
    }

    void OnTaskCountChange(const TaskRef& task, const ICounter& counter, int count) {
        if (task->LockCounter()) return;
        task->CountDict[&counter] = count;
        if (CheckIfTaskIsCompleted(*task))
            TaskCompleted(task);
        else
            TaskProgressUpdated(task);
    }

    TriggerSystem::Binding bindings;
};

}
