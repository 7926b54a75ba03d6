#pragma once

#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/Task/ITask.h"

namespace Game {

// Saved by number. Only the two in the middle are ever given.
enum class TaskState { Locked = 0, Unlocked = 1, Completed = 2, Received = 3 };

struct TaskDefinition : OrbFramework::ITaskDefinition {
    const OrbFramework::TaskDefinitionTableData* TableData = nullptr;
};

// A task that the player has, until its reward is claimed.
struct Task : OrbFramework::ITask {
    std::shared_ptr<const Game::TaskDefinition> TaskDefinition;
    Game::TaskState TaskState = Game::TaskState::Unlocked;

    bool LockCounter() const override { return TaskState != Game::TaskState::Unlocked; }
    bool IsCompleted() const { return TaskState == Game::TaskState::Completed; }
    const OrbFramework::TaskDefinitionTableData& Row() const { return *TaskDefinition->TableData; }
    // Of the first counter, which decides; none when nothing counts.
    const int* Count() const { return CountDict.Empty() ? nullptr : &CountDict.begin()->second; }
};

}
