#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <gameNetworkData.pb.h>
#include <vector>

namespace OrbFramework {
struct InteractiveData;
}

namespace Game {

// As the server numbers them. The loop's tasks stand among the main ones.
enum class TaskNewType { MainTask = 1, LoopTask = 2, DayTask = 3, WeekTask = 4, SVIPTask = 5 };

// A chest along the way of a day's or a week's score.
enum class TaskNewAwardState { Locked = 0, UnlockedNotGet = 1, UnlockedGet = 2 };
struct TaskAward {
    int awardId = 0;
    int needScore = 0;
    TaskNewAwardState awardState = TaskNewAwardState::Locked;
};

// What one tab of the task screen shows.
struct TaskNewList {
    std::vector<gameNetworkData::AcceptTaskData> tasks;
    int score = 0;
    std::vector<TaskAward> scoreRewards;
};

// The tasks that the game server gives: the main ones, today's and this week's. They last for one login and are
// nobody's save; without a server all lists are empty. The chain of tasks on the home screen is another matter:
// TaskModel.
class TaskNewModel : public OrbFramework::IModel {
public:
    using AcceptTaskData = gameNetworkData::AcceptTaskData;
    enum Status { InProgress = 1, Claimable = 2, Claimed = 4 };

    // None for a type without a list.
    static TaskNewList* ListOf(TaskNewType type);

    static inline Engine::Event<TaskNewType> OnTaskListUpdated;
    static inline Engine::Event<> OnScoreUpdated;
    // How much waits in each tab; for their badges.
    static inline Engine::Event<int> Event_MainTaskDot, Event_DayTaskDot, Event_WeekTaskDot;

    static inline Engine::Event<bool> OnWaiting;  // for an answer: from now on, no more

    // Claims a task's reward, once.
    static void RequestFinishCommonTask(int taskId);
    // Some chests are objects on the map.
    using MapPoint = gameNetworkData::UnlimitedCoordinate;
    static void RequestGetScoreAward(int awardId, TaskNewType taskType, const MapPoint* mapObject = nullptr);

    void Initialize() override;
    void InitializeGameData() override;

private:
    static void OnTasksAccepted(OrbFramework::InteractiveData& push);
    static void OnTaskProgress(OrbFramework::InteractiveData& push);
    static void OnTaskFinished(OrbFramework::InteractiveData& reply);
    static void OnScoreAwardGot(OrbFramework::InteractiveData& reply);
    static void SetTaskStateForId(int taskId);
    static void SetScoreRewardList();

    static inline TaskNewList mainTasks, dayTasks, weekTasks;
    static inline int overTaskId = 0;  // the task claimed last, until the server gives new ones
};

}
