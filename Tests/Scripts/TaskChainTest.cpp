// The tasks of the first hour.
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Support/GameStart.h"
#include "Scripts/Support/NewPlayer.h"

#include <functional>
#include <gameNetworkData.pb.h>
#include <set>

using namespace Game;

class TaskChainTest : public NewPlayer {
protected:
    static constexpr int lastOfFirstHour = 60;

    // From one open task to the next, with all rewards taken; who does nothing else gains nothing else.
    static void FollowTheSlip(const std::function<void(const OrbFramework::TaskDefinitionTableData&)>& look) {
        while (TaskModel::ActiveTask->Row().id <= lastOfFirstHour) {
            look(TaskModel::ActiveTask->Row());
            TaskModel::Complete(TaskModel::ActiveTask);
            while (!TaskModel::CompletedTaskList.empty()) TaskModel::ClaimTaskReward();
        }
    }
};

TEST_F(TaskChainTest, WhatWasDoneBeforeItIsAskedForCounts) {
    const auto winStreets = [](int count) {
        return [count] { PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, count + 1); };
    };
    const auto learn = [](int talents) {
        return [talents] {
            for (int talent = 1; talent <= talents; talent++) TalentModel::UpGradeTalent(talent, TalentModel::Normal);
        };
    };
    struct Case {
        std::string counter;
        std::function<void()> doBefore;
        std::set<int> stillAsked;  // tasks
    };
    const Case cases[] = {{"PassLevel", [] {}, {3, 50}},    {"PassLevel", winStreets(1), {50}},
                          {"PassLevel", winStreets(7), {}}, {"UpgradeGene", [] {}, {7}},
                          {"UpgradeGene", learn(1), {}},    {"UpgradeGene", learn(3), {}}};
    for (const Case& each : cases) {
        GameMgr::SwitchGameState(GameState::Login);
        BeginWith("TaskDefinitionTableData",
                  GameStart::Table("TaskDefinitionTableData"));  // the same ones, for a new player
        each.doBefore();
        std::set<int> asked;
        FollowTheSlip([&](const auto& row) {
            if (row.counterType == each.counter) asked.insert(row.id);
        });
        EXPECT_EQ(asked, each.stillAsked) << each.counter;
    }
}
