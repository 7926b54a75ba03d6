/*
 * Checks rewards that depend on time: daily gifts, goods gathered while away, online time, gifts
 * of the hour and daily parcels. The longer tests are tables of steps run in order on one player,
 * each building on the clock and save left by the one before, so a step cannot be moved or removed
 * alone. Small replacement tables make the expected sums easy to follow. Wait lets time pass in
 * the open game, while Reopen saves, moves the clock in either direction and starts again from
 * disk.
 */
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetModel.h"
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardModel.h"
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsModel.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInModel.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>
#include <numeric>

using namespace Game;
using gameNetworkData::Banknote, gameNetworkData::Copper;
using OrbFramework::TimerMgr;

// It is noon.
class RewardsTest : public NewPlayer {
protected:
    static constexpr double minute = 60, hour = 60 * minute, day = 24 * hour;

    // The game is saved and killed; the clock then shows another time.
    void Reopen(double later) {
        // The save comes first, so that it is made under the old time. The server time is then
        // aligned with the moved clock before the game loads. A negative value sets the clock
        // back.
        GameMgr::SaveData();
        clock->SetUtc(clock->UtcMilliseconds() + static_cast<int64_t>(later * 1000));
        TimerMgr::ResetSeverTimestamp(clock->UtcMilliseconds());
        RestartFromDisk();
    }
    // Adds up what could be claimed now, without the doubling of an advert.
    static int64_t Gathered() {
        int64_t sum = 0;
        for (const auto& reward : OfflineRewardModel::GetRewards(false)) sum += reward.count;
        return sum;
    }
};

TEST_F(RewardsTest, EachDayBringsItsGiftsOnce) {
    // Open from hour 0 through 23, so that the hour at which a step lands does not decide whether
    // this gift can be claimed.
    BeginWith("FixedTimeRewardTableData",
              R"([{"id": 1, "startTime": 0, "endTime": 23, "reward": [{"id": 101, "count": 1}]}])");
    // All rewards are copper, which the loop below measures. The online gift needs no online time,
    // and the sign-in has seven rows, one for each day.
    BeginWith("ActivityRewardTableData", R"([
        {"id": 201, "activityId": 2, "onlineTime": 0, "reward": [{"id": 101, "count": 1}]},
        {"id": 101, "activityId": 1, "reward": [{"id": 101, "count": 1}]}, {"id": 102, "activityId": 1, "reward": [{"id": 101, "count": 1}]},
        {"id": 103, "activityId": 1, "reward": [{"id": 101, "count": 1}]}, {"id": 104, "activityId": 1, "reward": [{"id": 101, "count": 1}]},
        {"id": 105, "activityId": 1, "reward": [{"id": 101, "count": 1}]}, {"id": 106, "activityId": 1, "reward": [{"id": 101, "count": 1}]},
        {"id": 107, "activityId": 1, "reward": [{"id": 101, "count": 1}]}])");
    const struct {
        const char* name;
        std::function<void()> claim;
    } kinds[] = {
        {"sign-in",
         [] {
             // Tries all seven, since the test does not track which day is due. Those not due must
             // pay nothing.
             for (size_t i = 0; i < 7; i++) SevenDaySignInModel::ReceiveReward(i);
         }},
        {"gift of the hour", [] { TimedRewardModel::ClaimTimedReward(1); }},
        {"online gift", [] { OnlineRewardsModel::RequestReciveOnlineRewards(); }},
        {"daily parcels", [] { DailyCountOfForgingGetModel::Buy(BuyType::Free); }},
        {"month card", [] { MonthCardNewModel::TakeBothGift(); }},
        {"VIP gift", [] { PayMallModel::ClaimVipFreeGift(); }},
    };
    // Done before the course because the VIP gift is expected from the first step on.
    PayMallModel::ModifyRecharge(6);
    const struct {
        const char* what;
        std::function<void()> happens;
        bool bringsGifts;
    } course[] = {
        {"the first start", [] {}, true},
        {"at once again", [] {}, false},
        {"a restart", [&] { Reopen(1 * hour); }, false},
        {"midnight", [&] { Wait(11.5 * hour); }, true},
        {"the clock set back before midnight", [&] { Reopen(-1 * hour); }, false},
        {"the same midnight again", [&] { Wait(40 * minute); }, false},
        {"a restart on the next day", [&] { Reopen(1 * day); }, true},
        {"its evening", [&] { Reopen(22 * hour); }, false},
        {"the clock set back to the morning before", [&] { Reopen(-45 * hour); }, false},
        {"and forward again", [&] { Reopen(45 * hour); }, false},
        {"two days away", [&] { Reopen(2 * day); }, true},
        {"a clock that is a year ahead", [&] { Reopen(365 * day); }, true},
        {"the clock set right", [&] { Reopen(-365 * day); }, false},
        {"the day after that", [&] { Reopen(1 * day); }, true},
        {"a night in the background, and a kill as the player comes back",
         [&] {
             clock->Step(1 * day);
             // Stepping the clock directly moves time without running the game. The save in Reopen
             // is thus made on a day the game has not yet noticed, and it must not mark that day's
             // gifts as taken.
             PlayerModel::SetPlayerAttribute(Banknote, 1);  // something to save
             Reopen(0);
         },
         true},
    };
    // Every claim is tried at every step, whether due or not. Growth in copper is the only
    // measure, so a claim that should fail must leave the balance unchanged.
    for (const auto& [what, happens, bringsGifts] : course) {
        happens();
        for (const auto& [name, claim] : kinds) {
            const int64_t before = Amount(Copper);
            claim();
            EXPECT_EQ(Amount(Copper) > before, bringsGifts) << what << ": " << name;
        }
    }
}

TEST_F(RewardsTest, TheWatchGathersWhileThePlayerIsAway) {
    // One copper every 60 seconds with no randomness left, so the gathered sum equals the number
    // of minutes counted.
    BeginWith("LevelTableData", R"([{"id": 1, "chapter": 1, "outputTime": 60, "outputMaxTime": 86400,
        "randomOutputCountA": {"min": 1, "max": 1}, "randomOutputA": [{"id": 101, "weights": 1}]}])");
    // The hour for which the clock was set back is not paid twice: the sum stays at 72 until the
    // old time is reached again, and the next minute makes it 73.
    const struct {
        const char* what;
        std::function<void()> happens;
        int64_t gathered;
    } course[] = {
        {"the first start", [] {}, 0},
        {"a minute", [&] { Wait(minute); }, 1},
        {"ten minutes in the background", [&] { Wait(10 * minute); }, 11},
        {"the next minute", [&] { Wait(minute); }, 12},
        {"closed for an hour", [&] { Reopen(hour); }, 72},
        {"the clock set back", [&] { Reopen(-hour); }, 72},
        {"until it was set back", [&] { Wait(hour); }, 72},
        {"a minute more", [&] { Wait(minute); }, 73},
        {"a clock that is a year ahead for a moment",
         [&] {
             // Imitates a save whose next output lies a year ahead. The 73 already gathered must
             // remain, and output must resume within a minute instead of waiting for that date.
             Game().mutable_offlinereward()->set_nextoutputtime(TimerMgr::TimestampSecond() + 365 * 86400);
             Reopen(0);
         },
         73},
        {"and then a minute", [&] { Wait(minute); }, 74},
        {"open for more than a day", [&] { Wait(2 * day); }, 74 + 1438},
        {"which was all", [&] { Reopen(day); }, 74 + 1438},
    };
    for (const auto& [what, happens, gathered] : course) {
        happens();
        EXPECT_EQ(Gathered(), gathered) << what;
    }

    const int64_t copper = Amount(Copper);
    // The first claim pays 2 * 1512 = 3024 copper and empties the store, so the second adds
    // nothing.
    for (int i = 0; i < 2; i++) OfflineRewardModel::ClaimRewards(true);
    EXPECT_EQ(Amount(Copper), copper + 2 * (74 + 1438)) << "an advert doubles it, once";
    Reopen(3 * day);
    // Three days of 1440 minutes each.
    EXPECT_EQ(Gathered(), 4320);
}

TEST_F(RewardsTest, OnlineTimeCountsInTheOpenGame) {
    BeginWith("ActivityRewardTableData", R"([
        {"id": 201, "activityId": 2, "onlineTime": 300, "reward": [{"id": 101, "count": 1}]},
        {"id": 202, "activityId": 2, "onlineTime": 900, "reward": [{"id": 101, "count": 10}]},
        {"id": 203, "activityId": 2, "onlineTime": 1800, "reward": [{"id": 101, "count": 100}]}])");
    // One second short of the first gift, so the wait carries the player over the line at 300.
    Game().mutable_dailyrewarddata()->set_dailyonlinetime(299);
    Wait(300);
    EXPECT_TRUE(OnlineRewardsModel::CanReciveOnlineReward()) << "also on a new player's first day";
    // A new day starts the count from zero. The hour between Pause and Continue must not be
    // counted, which leaves about the three seconds that were run.
    Reopen(day);
    Run(3, .5f);
    TimerMgr::Pause();
    clock->Step(hour);
    TimerMgr::Continue();
    EXPECT_NEAR(OnlineRewardsModel::dailyRewardData().dailyonlinetime(), 3, 1);

    int told = 0;
    OnlineRewardsModel::Event_RequestOnlineRewardsDataSucceed.Add([&] { told++; });
    // Crossing 300 raises the event once, not again on the later frames of the same run.
    Game().mutable_dailyrewarddata()->set_dailyonlinetime(298);
    Run(4, .5f);
    EXPECT_EQ(told, 1) << "a gift is reached";

    Game().mutable_dailyrewarddata()->set_dailyonlinetime(1000);
    // The next gift not yet reached is the third: 1800 - 1000 = 800 seconds.
    EXPECT_EQ(OnlineRewardsModel::SecondsLeft(*OnlineRewardsModel::HasRewardNotLock()), 800);
    const int64_t copper = Amount(Copper);
    // One request takes both gifts already reached, 1 + 10 = 11, and the second finds nothing
    // left.
    for (int i = 0; i < 2; i++) OnlineRewardsModel::RequestReciveOnlineRewards();
    EXPECT_EQ(Amount(Copper), copper + 11);
    // The saved entry now points to a row that does not exist; after loading it has to be passed
    // over.
    Game().mutable_dailyrewarddata()->mutable_list(2)->set_tableid(999);
    Reopen(1);
    EXPECT_EQ(OnlineRewardsModel::HasRewardNotLock(), nullptr) << "a gift that the tables no longer know";
}

TEST_F(RewardsTest, GiftsOfTheHourTellWhenTheyChange) {
    BeginWith("FixedTimeRewardTableData", R"([
        {"id": 1, "startTime": 13, "endTime": 14, "reward": [{"id": 101, "count": 1}]},
        {"id": 2, "startTime": 18, "endTime": 23, "reward": [{"id": 101, "count": 1}]}])");
    std::string told;
    TimedRewardModel::OnTimeRewardsStateChanged.Add([&](const auto& states) {
        // The state's number picks a letter: L before the gift's hours, A during them and E after.
        // Each report holds one letter per gift.
        for (auto state : states) told += "LEAC"[static_cast<size_t>(state)];
        told += " ";
    });
    // Only changes are reported, so 24 hourly steps give four groups. An end hour counts in full:
    // the first gift, ending at 14, stays open until 15:00.
    for (int i = 0; i < 24; i++) Wait(hour);
    EXPECT_EQ(told, "AL EL EA LL ") << "13:00, 15:00, 18:00 and midnight";
}

TEST_F(RewardsTest, GiftsOfTheHourComeInTimeWhenClocksArePutForward) {
    constexpr int64_t change = 1774746000;  // 2026-03-29, 1:00 in London
    struct SummerClock : Engine::SteppedClock {
        using SteppedClock::SteppedClock;
        // London moves from offset 0 to one hour at the change, so the local clock jumps from 1:00
        // to 2:00.
        int ZoneOffsetSeconds(int64_t utc) const override { return utc < change ? 0 : 3600; }
    };
    // Starts at 0:30. To the wall clock 13:00 is 12.5 hours away, but only 11.5 hours really pass.
    auto london = std::make_unique<SummerClock>((change - 1800) * 1000);
    // The pointer is taken before ownership moves to the engine, and the fixture's helpers must
    // use the new clock from here on.
    clock = london.get();
    Engine::Clock::Install(std::move(london));
    TimerMgr::ResetSeverTimestamp(clock->UtcMilliseconds());
    BeginWith("FixedTimeRewardTableData",
              R"([{"id": 1, "startTime": 13, "endTime": 14, "reward": [{"id": 101, "count": 1}]}])");
    int told = 0;
    TimedRewardModel::OnTimeRewardsStateChanged.Add([&](const auto&) { told++; });
    // 11.4 hours lead to 12:54 local time, just before the gift opens. A timer that ignored the
    // jump would fire an hour late.
    Wait(11.4 * hour);
    EXPECT_EQ(told, 0);
    Wait(.2 * hour);
    EXPECT_EQ(told, 1) << "it is 13:06";
}

TEST_F(RewardsTest, DailyParcelsAreFreeThenForAdvertsOrGems) {
    MonthCardNewModel::IncreaseMonthlyCardTime(30);  // which skips adverts
    using Model = DailyCountOfForgingGetModel;
    auto left = [] {
        return fmt::format("{} {} {}", Model::GetBuyTypeLeftCount(BuyType::Free),
                           Model::GetBuyTypeLeftCount(BuyType::Ad), Model::GetBuyTypeLeftCount(BuyType::Price));
    };
    EXPECT_EQ(left(), "1 2 3");
    const int64_t price = Model::GetPrice().count, copper = Amount(Copper), gift = Model::GetReward()[1].count;
    // Enough gems for exactly one paid parcel.
    PlayerModel::SetPlayerAttribute(Banknote, price);
    // Each kind is tried three times: one free, two for adverts and one for gems succeed, four in
    // all. The paid kind stops for lack of gems, not at its limit, so two remain.
    for (BuyType type : {BuyType::Free, BuyType::Ad, BuyType::Price})
        for (int i = 0; i < 3; i++) Model::Buy(type);
    EXPECT_EQ(left(), "0 0 2");
    EXPECT_EQ(Amount(Copper), copper + 4 * gift);
    EXPECT_EQ(Amount(Banknote), 0);
    // A large top-up raises the number of paid parcels above the two that were left.
    PayMallModel::ModifyRecharge(100000);
    EXPECT_GT(Model::GetBuyTypeLeftCount(BuyType::Price), 2);
}
