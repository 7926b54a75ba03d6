// The tasks of the first hour, on the real home screen.
#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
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
using OrbFramework::TableDataMgr, OrbFramework::UIMgr;

// Walks the real task table up to the last street, completing each open task by hand, so that a
// test can look at the tasks in the order in which a player meets them.
class TaskChainTest : public NewPlayer {
protected:
    using Row = OrbFramework::TaskDefinitionTableData;

    // A street is the last thing that is asked for then; what follows comes round again and again.
    static int LastOfFirstHour() {
        // The last match in the order of the table wins. Without any street it stays 0.
        int last = 0;
        for (const Row* row : TableDataMgr::GetAll<Row>())
            if (row->counterType == "PassLevel") last = row->id;
        return last;
    }
    // From one open task to the next, with all rewards taken; who does nothing else gains nothing else.
    static void FollowTheSlip(const std::function<void(const Row&)>& look) {
        // The walk ends when the open task has a higher id than the last street. So ids must rise
        // along the chain, and some task must follow that street, as ActiveTask has to be there
        // each time the condition is asked.
        for (const int last = LastOfFirstHour(); TaskModel::ActiveTask->Row().id <= last;) {
            // The caller sees the task while it is still open. Completing it can complete the next
            // ones at once, so rewards are claimed until the list is empty and not just once.
            look(TaskModel::ActiveTask->Row());
            TaskModel::Complete(TaskModel::ActiveTask);
            while (!TaskModel::CompletedTaskList.empty()) TaskModel::ClaimTaskReward();
        }
    }
};

TEST_F(TaskChainTest, WhatWasDoneBeforeItIsAskedForCounts) {
    using Repeat = void (*)(int times);
    // The attribute holds the chapter after the last one won, so 7 streets won give 8, and none
    // gives 1.
    const Repeat winStreets = [](int count) { PlayerModel::SetPlayerAttribute(gameNetworkData::chapterId, count + 1); };
    const Repeat learn = [](int talents) {
        for (int talent = 1; talent <= talents; talent++) TalentModel::UpGradeTalent(talent, TalentModel::Normal);
    };
    struct Case {
        std::string counter;
        Repeat doBefore;
        int times;
    };
    const Case cases[] = {{"PassLevel", winStreets, 0}, {"PassLevel", winStreets, 1}, {"PassLevel", winStreets, 7},
                          {"UpgradeGene", learn, 0},    {"UpgradeGene", learn, 1},    {"UpgradeGene", learn, 3}};
    for (const auto& [counter, doBefore, times] : cases) {
        // Ends the game of the case before, so that what was done there doesn't count for the next
        // player.
        GameMgr::SwitchGameState(GameState::Login);
        BeginWith("TaskDefinitionTableData",
                  GameStart::Table("TaskDefinitionTableData"));  // the same ones, for a new player
        doBefore(times);
        // A task is still ahead if it wants more than was done: after 7 streets one that asks for
        // 7 must pass unseen, while one that asks for 8 must be met. The other set gathers those
        // that the walk really meets.
        std::set<int> asked, ahead;  // tasks
        for (const Row* row : TableDataMgr::GetAll<Row>())
            if (row->counterType == counter && row->counterParams.front() > times) ahead.insert(row->id);
        FollowTheSlip([&](const Row& row) {
            if (row.counterType == counter) asked.insert(row.id);
        });
        EXPECT_EQ(asked, ahead) << counter << " after " << times;
        // With nothing done there must be such tasks. Otherwise a counter name that no row uses
        // would leave both sets empty and equal, and the case would pass without checking
        // anything.
        EXPECT_FALSE(asked.empty() && times == 0) << "no task asks for " << counter;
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
    // For each counter the button that leads to the work and the view that it must open. If the
    // button were still locked when its task comes, the view would stay closed.
    const std::map<std::string, Door> doors{{"UpgradeGene", {"talentBtn", "TalentUI"}},
                                            {"Lottery", {"heroRecruitmentButton", "HeroRecruitmentUI"}},
                                            {"UpgradeHero", {"heroButton", "HeroChooseUI"}}};
    std::set<std::string> opened;
    FollowTheSlip([&](const Row& row) {
        const auto door = doors.find(row.counterType);
        if (door == doors.end()) return;  // the board and the street are always there
        const auto& [button, view] = door->second;
        UIMgr::UIRoot().FindDescendant(button)->template Get<Button>()->Click();
        EXPECT_TRUE(UIMgr::IsOpen(view)) << "task " << row.id;
        // Closed again, so that the next task of this kind can't find the view open from before.
        UIMgr::HideUI(view);
        opened.insert(view);
    });
    // Fails if one of the doors was never tried, as its check would then have proved nothing.
    EXPECT_EQ(opened.size(), doors.size());
}
