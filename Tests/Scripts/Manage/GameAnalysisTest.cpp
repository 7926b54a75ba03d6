/*
 * Checks which events the game counts for its statistics, and that those meant to be reported once
 * per account stay that way. Level changes are raised by hand, and whatever the manager counts
 * arrives in a list through its event.
 */
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;

// Starts the manager and collects its reports as "name count", in the order they come.
class GameAnalysisTest : public NewPlayer {
protected:
    GameAnalysisTest() {
        GameAnalysisMgr::Initialize();
        // A second start must not subscribe to the level event twice, or a level would be reported
        // double.
        GameAnalysisMgr::Initialize();  // the next launch
        GameAnalysisMgr::Event_Counted.Add([this](const gameNetwork::GameAnalysisDataEvent& event) {
            reported.push_back(event.analysisname() + " " + std::to_string(event.count()));
        });
    }
    std::vector<std::string> reported;
};

TEST_F(GameAnalysisTest, ReportsTheLevelThatWasReachedOnce) {
    PlayerModel::OnLevelChanged.Raise(4, 6);
    // Adds no entry: neither the levels skipped between 6 and 21 nor 21 itself are reported.
    PlayerModel::OnLevelChanged.Raise(6, 21);
    PlayerModel::OnLevelChanged.Raise(24, 25);
    GameAnalysisMgr::Initialize();  // remembers
    // Level 6 again, after another start. The earlier report is remembered, so the list does not
    // grow.
    PlayerModel::OnLevelChanged.Raise(5, 6);
    EXPECT_EQ(reported, (std::vector<std::string>{"player_level_6 1", "player_level_25 1"}));
}

TEST_F(GameAnalysisTest, EachAccountReportsOnceForItself) {
    // Account 7 reports, then 8 for itself; back on 7 the report is known already, which leaves
    // two.
    for (int userId : {7, 8, 7}) {
        PlayerModel::UpdateAccountData(userId);
        PlayerModel::OnLevelChanged.Raise(5, 6);
    }
    EXPECT_EQ(reported.size(), 2u);
}

TEST_F(GameAnalysisTest, CountsWhatItIsGiven) {
    GameAnalysisMgr::GameAnalysisMethod(20030, 12);
    // A name that is passed along takes the place of the one that belongs to the number.
    GameAnalysisMgr::GameAnalysisMethod(20030, "boss", 13);
    GameAnalysisMgr::GameAnalysisMethod(4711, 1);  // no such event
    EXPECT_EQ(reported, (std::vector<std::string>{"guide_boss_finished 12", "boss 13"}));
}
