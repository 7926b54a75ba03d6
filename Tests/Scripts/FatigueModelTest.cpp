/*
 * Checks how FatigueValue fills up again: while the game runs, while it is closed, after a long
 * pause and after a wrong clock. A test sets the value by hand, lets CheckToStartTimerCount begin
 * the wait, moves time with Run, Restart or the clock, and reads the value back. The last tests
 * cover refills and the limit, which can change at run time.
 */
#include "Scripts/Game/PlayerData/FatigueModel.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using namespace OrbFramework;

// A point comes back every 300 seconds.
class FatigueModelTest : public NewPlayer {
protected:
    static int64_t Stamina() { return PlayerModel::GetPlayerAttribute(gameNetworkData::FatigueValue); }
    static void SetStamina(int64_t value) { PlayerModel::SetPlayerAttribute(gameNetworkData::FatigueValue, value); }
    static bool IsWaiting() { return TimerMgr::GetTimerStatus(FatigueModel::timerId) == TimerStatus::Running; }
};

TEST_F(FatigueModelTest, ComesBackWithTimeUpToTheLimit) {
    // Two points are missing, so the second one must also stop the timer. The checks fall at 299,
    // 301 and 602 seconds.
    SetStamina(FatigueModel::maxFatigue - 2);
    FatigueModel::CheckToStartTimerCount();
    Run(299, 1);
    EXPECT_EQ(Stamina(), FatigueModel::maxFatigue - 2);
    Run(2, 1);
    EXPECT_EQ(Stamina(), FatigueModel::maxFatigue - 1);
    Run(301, 1);
    EXPECT_EQ(Stamina(), FatigueModel::maxFatigue);
    EXPECT_FALSE(IsWaiting());
}

TEST_F(FatigueModelTest, ComesBackWhileTheGameIsClosed) {
    // 1300 seconds hold four periods of 300 and 100 of the fifth, so 200 remain. After exactly 300
    // the point is still due and comes within the one second that is run afterwards.
    struct {
        double closed;  // seconds, from 300 before the first point
        int64_t points;
        double next;  // seconds to the next point
    } const cases[] = {{100, 0, 200}, {1300, 4, 200}, {300, 0, 0}, {1e6, 1000, 0}};
    for (const auto& [closed, points, next] : cases) {
        SCOPED_TRACE(closed);
        SetStamina(10);
        FatigueModel::CheckToStartTimerCount();
        Restart(closed);
        EXPECT_EQ(Stamina(), std::min<int64_t>(10 + points, FatigueModel::maxFatigue));
        if (Stamina() == FatigueModel::maxFatigue) continue;
        Run(next + 1, 1);
        EXPECT_EQ(Stamina(), 11 + points);
    }
}

TEST_F(FatigueModelTest, ComesBackInTheBackground) {
    SetStamina(10);
    FatigueModel::CheckToStartTimerCount();
    // One single step of 10900 seconds: 36 whole periods turn 10 into 46, and the 100 left over
    // count towards the next point.
    clock->Step(3 * 3600 + 100);
    RunFrame();
    EXPECT_EQ(Stamina(), 46);
    Run(201, 1);
    EXPECT_EQ(Stamina(), 47);
}

TEST_F(FatigueModelTest, AClockThatWasAheadHoldsNothingBack) {
    SetStamina(10);
    // The saved time is a million seconds away. The restart has to shorten the wait to one period,
    // or the point would not come within 301 seconds.
    FatigueModel::fatigueData().set_nextrefreshtime(TimerMgr::TimestampSecond() + 1'000'000);
    Restart();
    Run(301, 1);
    EXPECT_EQ(Stamina(), 11);
}

TEST_F(FatigueModelTest, RefillsMayLiftItAboveTheLimit) {
    SetStamina(FatigueModel::maxFatigue - 1);
    FatigueModel::CheckToStartTimerCount();
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 50);
    // One below the limit, plus 30 bought and 5 from the advert, gives the limit plus 34.
    FatigueModel::Buy({gameNetworkData::Banknote, 20}, {gameNetworkData::FatigueValue, 30}, 2);
    FatigueModel::WatchAd({gameNetworkData::FatigueValue, 5});
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::Banknote), 30);
    EXPECT_EQ(FatigueModel::fatigueData().boughtcount(), 2);
    EXPECT_EQ(FatigueModel::fatigueData().watchadcount(), 1);
    Run(600, 1);
    EXPECT_EQ(Stamina(), FatigueModel::maxFatigue + 34) << "a point that was on its way takes nothing away";
}

TEST_F(FatigueModelTest, AHigherVipLevelRaisesTheLimit) {
    // Copied first, because the recharge changes maxFatigue itself.
    const int before = FatigueModel::maxFatigue;
    PayMallModel::ModifyRecharge(1'000'000);
    EXPECT_GT(FatigueModel::maxFatigue, before);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::tiredLimit), FatigueModel::maxFatigue);
}
