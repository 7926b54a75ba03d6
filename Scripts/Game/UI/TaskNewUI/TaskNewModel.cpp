/*
 * Keeps the main, day and week tasks in step with the server and claims their rewards. Pushes
 * replace or update the lists. A request raises OnWaiting until its answer comes, and the answer
 * pays out the reward before it changes the states of tasks and chests. Screens follow through
 * OnTaskListUpdated and OnScoreUpdated. overTaskId holds the task finished last and blocks another
 * claim of it until the next accepted push of tasks.
 */
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/ParseText.h"
#include "Protocol/LogText.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>
#include <set>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(TaskNewModel)

static void WaitForAnswer() {
    // Without a connection no waiting is announced, as the disconnect that would end it may
    // already have passed.
    if (GameNetMgr::IsConnected()) TaskNewModel::OnWaiting.Raise(true);
}

static void StopWaiting() { TaskNewModel::OnWaiting.Raise(false); }

void TaskNewModel::Initialize() {
    GameNetMgr::GameNetwork->RegisterServerPushMessage(cmd::PushSysteAcceptTaskResponse, &OnTasksAccepted, {},
                                                       "新任务推送");
    GameNetMgr::GameNetwork->RegisterServerPushMessage(cmd::PushUpdateTaskConditionCountResponse, &OnTaskProgress, {},
                                                       "任务进度变更推送");
    // An answer lost with the connection would otherwise leave the waiting on.
    GameNetMgr::GameNetwork->Event_OnClientDisconnected.Add([](auto&&...) { StopWaiting(); });
}

void TaskNewModel::InitializeGameData() {
    // Resets the scores and chests along with the tasks, as they are part of the same lists.
    mainTasks = dayTasks = weekTasks = {};
    overTaskId = 0;
}

// Main and loop tasks share one list. The result is null for SVIPTask and for numbers outside the
// enum, which a cast from the server's data can give, so callers that use such a type have to
// check.
TaskNewList* TaskNewModel::ListOf(TaskNewType type) {
    switch (type) {
    case TaskNewType::MainTask:
    case TaskNewType::LoopTask: return &mainTasks;
    case TaskNewType::DayTask: return &dayTasks;
    case TaskNewType::WeekTask: return &weekTasks;
    case TaskNewType::SVIPTask: break;
    }
    return nullptr;
}

// ---- what the server sends by itself ----

// What can be claimed comes first, what is done last; the rest isn't for the player.
static void Sort(std::vector<gameNetworkData::AcceptTaskData>& tasks) {
    // One pass for each status keeps the order within it: A in progress, B claimed, C claimable
    // and D in progress become C, A, D, B.
    std::vector<gameNetworkData::AcceptTaskData> sorted;
    for (int status : {TaskNewModel::Claimable, TaskNewModel::InProgress, TaskNewModel::Claimed})
        std::ranges::copy_if(tasks, std::back_inserter(sorted),
                             [status](const auto& task) { return task.status() == status; });
    tasks = std::move(sorted);
}

static void LogProgress(const gameNetworkData::AcceptTaskData& task) {
    Debug::Log([&task] {
        std::string progress;
        for (const auto& condition : task.list()) progress += Protocol::LogText(condition);
        return Format("任务：{0}..{1}..{2}..任务进度：{3}", task.id(), task.status(), task.type(), progress);
    });
}

// What comes again takes the place of what was known.
static void ForgetThoseOf(const gameNetwork::PushAcceptTaskDataResponse& push) {
    // The key is the list and not the type, so a loop task also replaces a main task of the same
    // id. The ids are views into the push, which has to outlive this set.
    std::set<std::pair<const TaskNewList*, std::string_view>> coming;
    for (const auto& task : push.accepttaskdatalist())
        coming.emplace(TaskNewModel::ListOf(static_cast<TaskNewType>(task.type())), task.id());
    for (TaskNewType type : {TaskNewType::MainTask, TaskNewType::DayTask, TaskNewType::WeekTask}) {
        TaskNewList* list = TaskNewModel::ListOf(type);
        std::erase_if(list->tasks, [&](const auto& task) { return coming.contains({list, task.id()}); });
    }
}

// The whole list of one type; single tasks of others may come along.
void TaskNewModel::OnTasksAccepted(InteractiveData& push) {
    // A failed push leaves the lists and overTaskId as they were.
    if (!push.successful) return;
    constexpr size_t mostTasks = 200;  // of a list: each has its row on the screen
    const auto& accepted = ReadReply<gameNetwork::PushAcceptTaskDataResponse>(push);
    const auto type = static_cast<TaskNewType>(accepted.type());
    overTaskId = 0;  // a new day may begin with the task that ended the last one
    TaskNewList* renewed = ListOf(type);
    // Only the list of the push's own type is emptied. In the others just the tasks that come
    // again are removed, so that none appears twice.
    if (renewed) renewed->tasks.clear();
    ForgetThoseOf(accepted);
    for (const AcceptTaskData& task : accepted.accepttaskdatalist()) {
        const auto ownType = static_cast<TaskNewType>(task.type());
        if (ownType == TaskNewType::MainTask) LogProgress(task);
        TaskNewList* list = ListOf(ownType);
        // Tasks of a type without a list are passed over, as are those that come once a list holds
        // 200.
        if (list && list->tasks.size() < mostTasks) list->tasks.push_back(task);
    }
    if (renewed) OnTaskListUpdated.Raise(type);
}

void TaskNewModel::OnTaskProgress(InteractiveData& push) {
    if (!push.successful) return;
    const auto& changed = ReadReply<AcceptTaskData>(push);
    const auto type = static_cast<TaskNewType>(changed.type());
    TaskNewList* list = ListOf(type);
    if (!list) return;
    if (list == &mainTasks) {  // of which there is one at a time
        // Replaces whatever was there, even a task with another id, which is how the next main
        // task takes over.
        list->tasks = {changed};
    } else {
        // An id that isn't in the list adds nothing.
        std::ranges::replace_if(
            list->tasks, [&](const AcceptTaskData& task) { return task.id() == changed.id(); }, changed);
        Sort(list->tasks);
    }
    OnTaskListUpdated.Raise(type);
}

// ---- claiming ----

// Their window isn't for the tutorial, which it would cover. Where the server tells how much experience the player has
// now, the reward only shows what came to it.
static void TakeRewards(const gameNetworkData::GetRewardsSucceedData& granted, int64_t newExperience = 0) {
    const Rewards::Articles rewards = ComUtil::GetRewardCommon(granted).rewardList;
    Rewards::Articles added = rewards;
    if (newExperience > 0) {
        // The server's figure already contains the reward. With 100 before, a reward of 50 and 150
        // reported, adding the reward on top would give 200. Without a figure above 0, experience
        // is added like any other reward.
        std::erase_if(added, [](const Article& reward) { return reward.id == gameNetworkData::Experience; });
        PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, newExperience);
    }
    PlayerModel::AddRewards(added);
    // Decided and shown by the full list, so the experience taken out of added still appears in
    // the window.
    const bool areShown = !rewards.empty() && NoviceGuideMgr::IsFinishTheSection(NoviceGuideSection::Task);
    if (areShown) Rewards::Event_Granted.Raise(rewards);
    PurchaseMgr::SaveRecords();
}

void TaskNewModel::RequestFinishCommonTask(int taskId) {
    if (taskId == overTaskId) return;
    WaitForAnswer();
    gameNetworkData::IdMsg request;
    request.set_strvalue(std::to_string(taskId));
    // The id travels with the request and comes back in paraml. OnTaskFinished casts it to int, so
    // it has to be sent as one.
    GameNetMgr::Send(cmd::FinishCommonTask, &request, &OnTaskFinished, taskId);
}

void TaskNewModel::OnTaskFinished(InteractiveData& reply) {
    StopWaiting();
    // A refusal doesn't touch overTaskId, so the same task can be claimed again.
    if (!HasAgreed(reply)) {
        TellRefusal(reply.responseCode);
        return OnTaskListUpdated.Raise(TaskNewType::MainTask);
    }
    overTaskId = std::any_cast<int>(reply.paraml);
    const auto& finished = ReadReply<gameNetwork::FinishCommonTaskResponse>(reply);
    TakeRewards(finished.rewardsdata(), finished.currentexp());
    // Chests are opened before OnScoreUpdated is raised, so that its listeners find the new
    // states.
    SetScoreRewardList();
    SetTaskStateForId(overTaskId);
    OnScoreUpdated.Raise();
}

// Marks a task of the day or the week as claimed. The server renews the main list by itself.
void TaskNewModel::SetTaskStateForId(int taskId) {
    // The first list that holds the id ends the search. If neither does, the task counts as a main
    // one.
    for (TaskNewType type : {TaskNewType::DayTask, TaskNewType::WeekTask}) {
        auto& tasks = ListOf(type)->tasks;
        auto done = std::ranges::find_if(
            tasks, [taskId](const AcceptTaskData& task) { return ParseNumber<int>(task.id()) == taskId; });
        if (done == tasks.end()) continue;
        done->set_status(Claimed);
        // Moves the claimed task to the end and keeps the order of the rest, as Sort would: with B
        // done, A, B, C, D become A, C, D, B.
        std::rotate(done, done + 1, tasks.end());
        return OnTaskListUpdated.Raise(type);
    }
    OnTaskListUpdated.Raise(TaskNewType::MainTask);
}

// Opens the chests that the scores have reached.
void TaskNewModel::SetScoreRewardList() {
    // The limit is inclusive: a score of 40 opens the chest at 40. Only locked chests change, so a
    // claimed one doesn't become claimable again.
    for (TaskNewList* list : {&dayTasks, &weekTasks})
        for (TaskAward& award : list->scoreRewards)
            if (award.needScore <= list->score && award.awardState == TaskNewAwardState::Locked)
                award.awardState = TaskNewAwardState::UnlockedNotGet;
}

void TaskNewModel::RequestGetScoreAward(int awardId, TaskNewType taskType, const MapPoint* mapObject) {
    WaitForAnswer();
    gameNetworkData::Int5IdMsg request;
    request.set_intvalue1(taskType == TaskNewType::WeekTask ? 2 : taskType == TaskNewType::DayTask ? 1 : 0);
    request.set_intvalue2(awardId);
    // Without a map object both fields stay unset, which protobuf reads as 0.
    if (mapObject) {
        request.set_intvalue4(mapObject->x());
        request.set_intvalue5(mapObject->y());
    }
    GameNetMgr::Send(cmd::GetEveryTaskReward, &request, &OnScoreAwardGot, awardId);
}

void TaskNewModel::OnScoreAwardGot(InteractiveData& reply) {
    StopWaiting();
    // After a refusal the chest keeps its state and can be tried again.
    if (!HasAgreed(reply)) return TellRefusal(reply.responseCode);
    TakeRewards(ReadReply<gameNetworkData::GetRewardsSucceedData>(reply));
    // Only the award's id comes back, not its list, so both are searched. This relies on the ids
    // of day and week chests being distinct.
    for (TaskNewList* list : {&dayTasks, &weekTasks})
        for (TaskAward& award : list->scoreRewards)
            if (award.awardId == std::any_cast<int>(reply.paraml)) award.awardState = TaskNewAwardState::UnlockedGet;
    OnScoreUpdated.Raise();
}

}
