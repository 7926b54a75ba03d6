/*
 * Checks how tasks are counted, completed, paid and carried over a login, with small tables in
 * place of the game's own. The tests raise the events and set the attributes that tasks count, and
 * compare the save as one line of text. In it state 1 is an open task and state 2 one that waits
 * for its reward; a paid task leaves the save.
 */
#include "Scripts/Game/Task/TaskModel.h"

#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;

// Three tasks, each after the one before: special blocks, 100 coins, special blocks again.
class TaskModelTest : public NewPlayer {
protected:
    TaskModelTest() {
        BeginWith("TaskDefinitionTableData", R"([
            {"id": 1, "unlockTrigger": "Register", "counterType": "MatchSpecific", "stepCount": 5, "reward": [{"id": 104, "count": 7}]},
            {"id": 2, "unlockTrigger": "CompleteTask", "triggerParams": [1], "counterType": "Coin", "stepCount": 100, "reward": [{"id": 104, "count": 20}]},
            {"id": 3, "unlockTrigger": "CompleteTask", "triggerParams": [2], "counterType": "MatchSpecific", "stepCount": 2, "reward": [{"id": 104, "count": 1}]}])");
        // The second task counts the coins that are owned, and a new player may have some. This
        // has to follow BeginWith, which begins anew.
        PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 0);
    }

    static void FireSpecials(int count) {
        while (count-- > 0) GridMapMgr::activeSpecialBlock.Raise();
    }
    static int Count() { return *TaskModel::ActiveTask->Count(); }
    static int64_t Meat() { return PlayerModel::GetPlayerAttribute(gameNetworkData::Meat); }
    // As "task:state:count", in the order of the save.
    std::string Saved() {
        std::string text;
        for (const auto& task : Game().taskdata())
            text += std::to_string(task.taskdefinitionid()) + ":" + std::to_string(task.taskstate()) + ":" +
                    std::to_string(task.counters(0)) + " ";
        return text;
    }
};

TEST_F(TaskModelTest, ATaskIsCountedCompletedAndPaid) {
    FireSpecials(3);
    EXPECT_EQ(Saved(), "1:1:3 ");
    // Seven in all, but the count stops at 5, and the two left over go to no other task.
    FireSpecials(4);
    EXPECT_EQ(Saved(), "1:2:5 2:1:0 ") << "the next one begins as soon as it is done";
    EXPECT_EQ(TaskModel::ActiveTask->Row().id, 2);

    const int64_t before = Meat();
    TaskModel::ClaimTaskReward();
    // Only one task waits for its reward, so the second claim must change nothing: 7 are paid, not
    // 14.
    TaskModel::ClaimTaskReward();
    EXPECT_EQ(Meat(), before + 7);
    EXPECT_EQ(Saved(), "2:1:0 ");
}

TEST_F(TaskModelTest, ATaskThatIsDoneAlreadyCompletesAtOnce) {
    // Owned before the second task opens. When the fifth block completes the first task, the
    // second is done at once, with its count held at 100 of the 130, and the third opens at 0.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 130);
    FireSpecials(5);
    EXPECT_EQ(Saved(), "1:2:5 2:2:100 3:1:0 ");
    EXPECT_EQ(TaskModel::ActiveTask->Row().id, 3);
    ASSERT_EQ(TaskModel::CompletedTaskList.size(), 2u);
    EXPECT_EQ(TaskModel::CompletedTaskList.front()->Row().id, 1);
}

TEST_F(TaskModelTest, AfterTheLastRewardNoTaskIsLeft) {
    for (int task = 1; task <= 3; task++) {
        ASSERT_TRUE(TaskModel::ActiveTask);
        TaskModel::Complete(TaskModel::ActiveTask);
        TaskModel::ClaimTaskReward();
    }
    EXPECT_FALSE(TaskModel::ActiveTask);
    // Must get along with no task being left.
    TaskModel::ActiveTaskBootstrap();
}

TEST_F(TaskModelTest, ALoginGoesOnWithTheSaveAndWithNothingElse) {
    FireSpecials(3);
    Account().set_isnew(false);  // as the first save does
    // Each login binds the open task to its event again. If the earlier ones still listened, one
    // block would count several times; with a single listener 3 becomes 4.
    for (int login = 0; login < 3; login++) Restart();
    FireSpecials(1);
    EXPECT_EQ(Count(), 4) << "what earlier logins have bound counts no more";
    FireSpecials(1);
    EXPECT_EQ(Saved(), "1:2:5 2:1:0 ");

    // A saved task without a row in the table. The login must pass over it and still find task 1
    // waiting for its reward and task 2 open.
    auto& removed = *Game().add_taskdata();
    removed.set_taskdefinitionid(99);  // by an update
    removed.set_taskstate(1);
    Restart();
    ASSERT_EQ(TaskModel::CompletedTaskList.size(), 1u);
    EXPECT_EQ(TaskModel::ActiveTask->Row().id, 2);
    const int64_t before = Meat();
    TaskModel::ClaimTaskReward();
    EXPECT_EQ(Meat(), before + 7);
    // Shows that task 2 still counts after the logins: 100 coins complete it, and task 3 opens.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Copper, 100);
    EXPECT_EQ(TaskModel::ActiveTask->Row().id, 3);
}

TEST_F(TaskModelTest, ATaskThatAnUpdateMadeEasierIsDone) {
    Account().set_isnew(false);
    // Above the 5 that are wanted, and no event comes that could complete the task. The login
    // itself must cut the count to 5, complete the task and open the next one.
    Game().mutable_taskdata(0)->set_counters(0, 7);  // of 9, say, which are 5 now
    Restart();
    EXPECT_EQ(Saved(), "1:2:5 2:1:0 ");
}

// Heroes take their seats before the tasks of a login begin.
TEST_F(TaskModelTest, TheNextPlayerUnlocksNothingForTheLastOnes) {
    const auto begin = [this] {
        BeginWith("TaskDefinitionTableData",
                  R"([{"id": 4, "unlockTrigger": "SuppliesUnder", "triggerParams": [205, 99999],
            "counterType": "MatchSpecific", "stepCount": 2, "reward": [{"id": 104, "count": 1}]}])");
    };
    begin();
    // Ends the first player's game while task 4 still waits for its trigger. If that wait lasted
    // into the second beginning, the task would get into the new player's save.
    GameMgr::SwitchGameState(GameState::Login);
    begin();
    EXPECT_EQ(Saved(), "");
}
