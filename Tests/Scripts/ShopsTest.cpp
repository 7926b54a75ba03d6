/*
 * Checks what players get for money, levels, spent stamina and lost battles, and when they get it.
 * Most tests call the models directly and compare amounts before and after; those that need
 * windows set up UIMgr with a camera first. Time moves in two ways: Wait lets the running game
 * pass it, while Restart begins the game anew after it, so day changes are tested both live and at
 * a start. As the clock begins at noon, twelve hours lead to midnight, and the odd waits are
 * chosen to stop just short of it or just past it.
 */
#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/PlayerData/FatigueModel.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/BattleUI/BattleResultUICtrl.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/LevelPassUI/LevelPassModel.h"
#include "Scripts/Game/UI/PassUI/PassModel.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace Game;
using gameNetworkData::Banknote, gameNetworkData::Copper, gameNetworkData::FatigueValue;

// It is noon. Purchases complete at once.
class ShopsTest : public NewPlayer {
protected:
    ShopsTest() { OrbFramework::GameConfig::Config.buildType = OrbFramework::GamePackageType::Dev; }

    // In seconds, the unit that Wait and Restart take.
    static constexpr double hour = 3600;

    // The number of a status picks its letter: 0 is U, 1 is L, 2 is A and 3 is C, so the statuses
    // 2, 1, 1 read "ALL". The letters must follow the order of RewardStatus.
    static std::string Text(const std::vector<RewardStatus>& statuses) {
        std::string text;
        for (RewardStatus status : statuses) text += "ULAC"[static_cast<size_t>(status)];
        return text;
    }
};

TEST_F(ShopsTest, TheVipLevelFollowsWhatWasPaid) {
    // needPurchase is the step from a level to the next, not a total. Level 1 takes 10 and level 2
    // takes 10 + 20 = 30; the last row's 30 leads nowhere, so 60 is still level 2.
    BeginWith("VipTableData", R"([{"id": 0, "needPurchase": 10, "tiredLimit": 5}, {"id": 1, "needPurchase": 20},
        {"id": 2, "needPurchase": 30, "vipAddition": [7, 5, 101], "vipAdditionValue": [1, 2, 3], "vipAdditionText": [0, 0, 0]}])");
    const std::pair<int, int> levels[] = {{0, 0}, {9, 0}, {10, 1}, {29, 1}, {30, 2}, {60, 2}, {9999, 2}};
    for (const auto& [paid, level] : levels) EXPECT_EQ(PayMallModel::CalculateVipLevel(paid), level) << paid;
    EXPECT_EQ(PayMallModel::GetRechargeAmountForLevel(2), 30);

    std::string changes;
    PayMallModel::OnVipLevelChanged.Add([&](int from, int to) { changes += fmt::format("{}-{} ", from, to); });
    const int stamina = FatigueModel::maxFatigue;
    // The payments add up to 9, 30 and 130. The second jumps over level 1 and is told as one
    // change, the third changes nothing.
    for (int paid : {9, 21, 100}) PayMallModel::ModifyRecharge(paid);
    EXPECT_EQ(changes, "0-2 ");
    // Only the row of level 0 has a tiredLimit, so its 5 are lost on leaving that level.
    EXPECT_EQ(FatigueModel::maxFatigue, stamina - 5);
    std::string bonuses;
    // The bonuses come in the order of their ids 5, 7, 101 and not in that of the table, hence 2
    // before 1. The one with id 101 is written as a percentage.
    for (const auto& bonus : PayMallModel::GetVipAttribute(2)) bonuses += bonus.Attribute + " ";
    EXPECT_EQ(bonuses, "2 1 3% ");
}

TEST_F(ShopsTest, VipGiftsAreGivenOnce) {
    const int64_t copper = Amount(Copper);
    PayMallModel::ClaimVipFreeGift();
    EXPECT_EQ(Amount(Copper), copper) << "not below level 1";
    PayMallModel::ModifyRecharge(6);
    const int64_t gift = PayMallModel::Row(1).dailyGiftReward[0].count,
                  price = PayMallModel::Row(1).vipGiftPrice->count;
    // It is now six minutes to midnight. The second claim gives nothing, and the short wait below
    // leads to six minutes past.
    Wait(11.9 * hour);
    for (int i = 0; i < 2; i++) PayMallModel::ClaimVipFreeGift();
    EXPECT_EQ(Amount(Copper), copper + gift);
    Wait(.2 * hour);
    PayMallModel::ClaimVipFreeGift();
    EXPECT_EQ(Amount(Copper), copper + 2 * gift) << "midnight has passed";

    // One short of the price: nothing is bought and nothing is taken.
    PlayerModel::SetPlayerAttribute(Banknote, price - 1);
    PayMallModel::PurchaseVipPayGift(1);
    EXPECT_EQ(Amount(Banknote), price - 1);
    PlayerModel::SetPlayerAttribute(Banknote, 3 * price);
    // Three tries cost one price, so neither the repeated level 1 nor level 2 is charged.
    for (int level : {1, 1, 2}) PayMallModel::PurchaseVipPayGift(level);
    EXPECT_EQ(Amount(Banknote), 2 * price);
}

TEST_F(ShopsTest, TheMonthCardIsProlongedAndBringsAGiftADay) {
    EXPECT_TRUE(MonthCardNewModel::CanTakeFreeGift() && !MonthCardNewModel::CanTakeGift());
    // Takes today's free gift out of the way, so that the gain measured below is the card's gift
    // alone.
    MonthCardNewModel::TakeBothGift();
    MonthCardNewModel::BuyMonthCard();
    MonthCardNewModel::BuyMonthCard();
    // The second card adds its 30 days to the first instead of starting them again.
    EXPECT_EQ(MonthCardNewModel::GetRemainingDays(), 60);

    const int64_t gems = Amount(Banknote), gift = MonthCardNewModel::CardGift().count;
    for (int i = 0; i < 2; i++) MonthCardNewModel::TakeBothGift();
    EXPECT_EQ(Amount(Banknote), gems + gift);
    bool isTold = false;
    // Listens from here on, to see that midnight is announced without anyone asking.
    MonthCardNewModel::OnGiftStatusChanged.Add([&](bool canTake) { isTold = canTake; });
    Wait(13 * hour);
    EXPECT_TRUE(isTold && MonthCardNewModel::CanTakeGift() && MonthCardNewModel::CanTakeFreeGift());
    // With the 13 hours before, this is past the end of the 60 days.
    Restart(60 * 24 * hour);
    EXPECT_FALSE(MonthCardNewModel::InStatus() || MonthCardNewModel::CanTakeGift());
    EXPECT_EQ(MonthCardNewModel::GetRemainingDays(), 0);

    // Signed 32-bit seconds end in January 2038, so a time cut to that size would go wrong here.
    Restart(13 * 365 * 24 * hour);
    EXPECT_TRUE(MonthCardNewModel::CanTakeFreeGift()) << "the year 2039 is too much for 32 bits";
    MonthCardNewModel::TakeBothGift();
    EXPECT_FALSE(MonthCardNewModel::CanTakeFreeGift());
}

TEST_F(ShopsTest, AClockThatWasAheadHoldsNoGiftBack) {
    // Both times in the save lie a year ahead, as if the gift had been taken and the purchase made
    // under a wrong clock.
    const int64_t nextYear = OrbFramework::TimerMgr::TimestampSecond() + 365 * 24 * 3600;
    Game().mutable_monthcard()->set_lasttookfreegifttime(nextYear);
    (*Game().mutable_firstgiftbuytime())[501] = nextYear;
    Restart();
    EXPECT_FALSE(MonthCardNewModel::CanTakeFreeGift()) << "or turning the clock would bring one after the other";
    // The purchase counts as made today: the first gift is open, the other two wait.
    EXPECT_EQ(Text(PurchaseGiftModel::GetPurchaseOfRewardStatus(501)), "ALL");
    // One midnight is enough; nobody has to wait until next year.
    Wait(13 * hour);
    EXPECT_TRUE(MonthCardNewModel::CanTakeFreeGift());
}

TEST_F(ShopsTest, TheLevelPassPaysWhatIsOpenAndReached) {
    // The counts are chosen so that a sum shows what was paid: 1, 2, 4 for the free column and 10,
    // 20, 40 for the first paid one. The third step is never reached.
    BeginWith("LevelFundTableData", R"([
        {"id": 1, "type": 3, "needLevel": 1, "freeRewards": [{"id": 101, "count": 1}], "paidRewardsLevel1": [{"id": 101, "count": 10}], "paidRewardsLevel2": [{"id": 103, "count": 1}]},
        {"id": 2, "type": 3, "needLevel": 2, "freeRewards": [{"id": 101, "count": 2}], "paidRewardsLevel1": [{"id": 101, "count": 20}], "paidRewardsLevel2": [{"id": 103, "count": 1}]},
        {"id": 3, "type": 3, "needLevel": 3, "freeRewards": [{"id": 101, "count": 4}], "paidRewardsLevel1": [{"id": 101, "count": 40}], "paidRewardsLevel2": [{"id": 103, "count": 1}]}])");
    constexpr auto track = LevelPassType::EquipPass;
    // One group of letters per column, free rewards first, then the two paid ones; within a group,
    // one letter per step.
    auto statuses = [] {
        std::string text;
        for (auto column : PassRewards::columns)
            text += Text(LevelPassModel::GetTypeOfRewardStatus(track, column)) + " ";
        return text;
    };
    EXPECT_EQ(statuses(), "ALL UUU UUU ");
    // Pays the free reward of step 1 before copper is measured, so it is missing from the sum
    // below.
    LevelPassModel::Claim(track);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(2));
    LevelPassModel::Purchase(track, PassPurchaseType::First);
    // Level 2 opens the second step. The first purchase opens its own column, for step 1 as well,
    // while the column that wasn't bought stays U.
    EXPECT_EQ(statuses(), "CAL AAL UUU ");
    const int64_t copper = Amount(Copper);
    for (int i = 0; i < 2; i++) LevelPassModel::Claim(track);
    // The free 2 and the paid 10 + 20 arrive together; the second claim adds nothing.
    EXPECT_EQ(Amount(Copper), copper + 2 + 30);
    EXPECT_EQ(statuses(), "CCL CCL UUU ");
    // An unknown purchase id is an error and yields no default.
    EXPECT_ANY_THROW(LevelPassModel::GetTypeAndPurchaseType(707));
}

TEST_F(ShopsTest, TheGrowthPassCountsSpentStamina) {
    PlayerModel::SetPlayerAttribute(FatigueValue, 50);
    const int64_t before = PassModel::ExpendedVitality();
    // Only falls count: 50 to 45 gives 5, the rise to 60 and the repeated 60 give nothing, 60 to 0
    // gives 60, together 65.
    for (int64_t value : {45, 60, 60, 0}) PlayerModel::SetPlayerAttribute(FatigueValue, value);
    EXPECT_EQ(PassModel::ExpendedVitality(), before + 65);
    // Going up to 1 counts nothing and back to 0 counts one more.
    PlayerModel::SetPlayerAttribute(FatigueValue, 1);
    PlayerModel::SetPlayerAttribute(FatigueValue, 0);

    const auto* first = OrbFramework::TableDataMgr::GetAll<OrbFramework::GrowthFundTableData>().front();
    EXPECT_EQ(PassModel::GetRewardStatus(first->id, PassPurchaseType::Free), RewardStatus::Available);
    PassModel::Purchase(PassPurchaseType::Second);
    // Read before the claims. The two rewards must be of different kinds, or each difference would
    // contain both.
    const int64_t free = Amount(first->freeRewards[0].id), paid = Amount(first->paidRewardsLevel2[0].id);
    for (int i = 0; i < 2; i++) PassModel::Claim();
    EXPECT_EQ(Amount(first->freeRewards[0].id), free + first->freeRewards[0].count);
    EXPECT_EQ(Amount(first->paidRewardsLevel2[0].id), paid + first->paidRewardsLevel2[0].count);
}

TEST_F(ShopsTest, APassThatIsDoneSaysSoAndOpensAtItsEnd) {
    OrbFramework::L10Mgr::Initialize();
    OrbFramework::UIMgr::Initialize(Engine::Scene::Create("camera")->Add<Engine::Camera>());
    const auto& steps = OrbFramework::TableDataMgr::GetAll<OrbFramework::GrowthFundTableData>();
    // Filling up to what the last step asks and then emptying reaches all steps in one go.
    PlayerModel::SetPlayerAttribute(FatigueValue, steps.back()->consumeVitality);
    PlayerModel::SetPlayerAttribute(FatigueValue, 0);
    PassModel::Claim();
    OrbFramework::UIMgr::ShowUI("PassUI");
    // Items are named by their index from 0, so the last one is the number of steps less one.
    EXPECT_TRUE(Engine::Scene::FindPath(OrbFramework::Format("itemBlueprint_{0}", steps.size() - 1)));
    EXPECT_TRUE(Engine::Scene::FindPath("expendText")->Get<Engine::Label>()->PlainText().ends_with("满级"));
}

// Half past seven in the morning is still yesterday elsewhere.
TEST_F(ShopsTest, FirstTopUpsOpenAtThePlayersMidnight) {
    Wait(19.5 * hour);
    EXPECT_EQ(Text(PurchaseGiftModel::GetPurchaseOfRewardStatus(501)), "UUU");
    PurchaseGiftModel::Purchase(501);
    EXPECT_EQ(Text(PurchaseGiftModel::GetPurchaseOfRewardStatus(501)), "ALL");
    const int64_t copper = Amount(Copper);
    // The first gift pays once. Its repetition and the gift of the next day bring nothing.
    for (int gift : {5010, 5010, 5011}) PurchaseGiftModel::ClaimReward(gift);
    const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::PurchaseGiftTableData>(5010);
    EXPECT_EQ(Amount(Copper), copper + row->reward[1].count);
    std::string told;
    PurchaseGiftModel::OnRewardStatusChanged.Add([&](int, const auto& statuses) { told += Text(statuses) + " "; });
    // This ends at half past eleven at night and nothing is told yet. The next hour crosses
    // midnight and opens the second gift.
    Wait(16 * hour);
    Wait(1 * hour);
    EXPECT_EQ(told, "CAL ");
    Restart(24 * hour);
    // The third gift opens a day later, and the second is still there although nobody took it on
    // its own day.
    EXPECT_EQ(Text(PurchaseGiftModel::GetPurchaseOfRewardStatus(501)), "CAA");
    PurchaseMgr::Purchase(recharge::PurchaseGift, 501);  // another device has paid for it, too
    EXPECT_EQ(Text(PurchaseGiftModel::GetPurchaseOfRewardStatus(501)), "CAA") << "what is open stays open";
}

TEST_F(ShopsTest, WhatCountsPerDayBeginsAnewEachDay) {
    auto counts = [&] {
        const auto& pushes = Game().activitygiftpushcounter();
        return fmt::format("{} {} {} {}", Game().fatiguedata().boughtcount(), Game().fatiguedata().watchadcount(),
                           pushes.todayfailtime(), pushes.todaychoosewatchtime());
    };
    // Saves at the end, so that the numbers are in the stored data when the game restarts.
    auto count = [&] {
        Game().mutable_fatiguedata()->set_boughtcount(2);
        Game().mutable_fatiguedata()->set_watchadcount(3);
        Game().mutable_activitygiftpushcounter()->set_todayfailtime(4);
        Game().mutable_activitygiftpushcounter()->set_todaychoosewatchtime(5);
        GameMgr::SaveData();
    };
    count();
    // Eleven at night is the same day, so a restart by itself clears nothing. Two more hours make
    // it one in the morning.
    Restart(11 * hour);
    EXPECT_EQ(counts(), "2 3 4 5");
    Restart(2 * hour);
    EXPECT_EQ(counts(), "0 0 0 0") << "the first start of a day";
    // Filled again, to see them cleared in a running game too, without a restart.
    count();
    Wait(24 * hour);
    EXPECT_EQ(counts(), "0 0 0 0") << "midnight";
}

TEST_F(ShopsTest, TheNextPlayerIsntComfortedForTheLastOnesDefeat) {
    using OrbFramework::UIMgr;
    UIMgr::Initialize(Engine::Scene::Create("camera")->Add<Engine::Camera>());
    UIMgr::ShowUI<BattleResultUICtrl>({GameModel::Chapter, false});
    // The defeat is closed before the merge scene was entered, so the comfort for it is still due
    // when the game restarts.
    UIMgr::HideAllUI();
    Restart();
    GameMgr::SwitchGameState(GameState::MergeScene);
    // As long as the other test waits for an offer after a defeat, so none can be missed by
    // looking too early.
    Run(3);
    EXPECT_EQ(CountOpened("FirstGiftUI"), 0);
}

TEST_F(ShopsTest, LostBattlesLeadToAnOfferThreeTimesADay) {
    using OrbFramework::UIMgr;
    UIMgr::Initialize(Engine::Scene::Create("camera")->Add<Engine::Camera>());
    GameMgr::SwitchGameState(GameState::MergeScene);
    // The offer comes after the result is closed and needs some time. Closing everything at the
    // end leaves the next defeat a clear screen.
    auto lose = [this] {
        OrbFramework::UIMgr::ShowUI<BattleResultUICtrl>({GameModel::Chapter, false});
        UIMgr::HideUI("BattleResultUI");
        Run(3);
        UIMgr::HideAllUI();
    };
    // Four defeats bring three offers, as the fourth is over the day's limit.
    for (int i = 0; i < 4; i++) lose();
    EXPECT_EQ(CountOpened("FirstGiftUI"), 3);
    // A new day lifts the limit, so only the purchase can explain why the count stays at 3 below.
    Wait(24 * hour);
    FirstGiftUIModel::BuyFirstGift();
    // The purchase is celebrated in windows that may follow one another. They are closed until
    // none is left, so that they don't stand in the way of the next offer.
    for (; !Celebrations::AreOver(); Run(.2)) UIMgr::HideAllUI();
    lose();
    EXPECT_EQ(CountOpened("FirstGiftUI"), 3);
    EXPECT_EQ(CountOpened("PurchaseGiftUI"), 1) << "who has it is offered what comes next";
}
