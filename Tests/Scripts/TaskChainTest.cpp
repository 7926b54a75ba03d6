// The tasks of the first hour, on the real home screen.
#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Support/GameStart.h"
#include "Scripts/Support/NewPlayer.h"

#include <functional>
#include <gameNetworkData.pb.h>
#include <map>
#include <set>

using namespace Engine;
using namespace Game;
using OrbFramework::UIMgr;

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
    const Case cases[] = {{"PassLevel", [] {}, {3, 60}},    {"PassLevel", winStreets(1), {60}},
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

TEST_F(TaskChainTest, TheSlipAsksForNothingThatIsLocked) {
    Scene::Create("UICamera")->Add<Camera>();
    Scene::Create("gestures")->Add<GestureBaseMgr>();
    GameMgr::SwitchGameState(GameState::MergeScene);
    UIMgr::ShowUI<MainSceneUICtrl>();
    struct Door {
        std::string button, view;
    };
    const std::map<std::string, Door> doors{{"UpgradeGene", {"talentBtn", "TalentUI"}},
                                            {"Lottery", {"heroRecruitmentButton", "HeroRecruitmentUI"}},
                                            {"UpgradeHero", {"heroButton", "HeroChooseUI"}}};
    std::set<std::string> opened;
    FollowTheSlip([&](const auto& row) {
        const auto door = doors.find(row.counterType);
        if (door == doors.end()) return;  // the board and the street are always there
        const auto& [button, view] = door->second;
        UIMgr::UIRoot().FindDescendant(button)->template Get<Button>()->Click();
        EXPECT_TRUE(UIMgr::IsOpen(view)) << "task " << row.id;
        UIMgr::HideUI(view);
        opened.insert(view);
    });
    EXPECT_EQ(opened.size(), doors.size());
}
