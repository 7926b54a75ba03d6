/*
 * Binds counters and triggers by the names that tables use, lets the player do something and
 * compares what was reported. Several tests are tables themselves: each row binds, acts and is
 * checked in one turn of a loop, and all rows share one player, so a row can build on what an
 * earlier one left behind. The binding has to stay alive until the check, and the int it writes to
 * has to outlive the binding. The last test goes through the task and gift tables and looks up the
 * names in them.
 */
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TriggerSystem/TriggerSystem.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetModel.h"
#include "Scripts/Game/UI/PassUI/PassModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using namespace OrbFramework;
using gameNetworkData::chapterId;
using gameNetworkData::Copper;

// Triggers and counters, as tables name them, on a player who begins in chapter 1.
class CountersTest : public NewPlayer {
protected:
    // The action runs after binding. The expected value is worked out while the table is built,
    // before any row has acted, so GetEmptySeatCount() + 2 in the EmptySeat row means the seats at
    // the start.
    struct Case {
        std::string name;
        std::vector<int> params;
        std::function<void()> action;
        int expected;
    };
    static void Set(int attribute, int64_t value) { PlayerModel::SetPlayerAttribute(attribute, value); }

    // Puts down what the counter reports.
    static TriggerSystem::Binding Bind(const std::string& name, const std::vector<int>& params, int& count) {
        auto counter = TriggerSystemUtil::GetCounterByTableConfig(name, params);
        // The callback overwrites instead of adding, so count ends up as the last value reported;
        // a counter that reports nothing leaves the caller's 0.
        return TriggerSystem::BindCounter(&count, {counter}, [](int* shown, auto&, int now) { *shown = now; });
    }
};

TEST_F(CountersTest, EachCountsWhatItIsNamedAfter) {
    // cascades(2) raises OnMatch with 1 and 2 and then ends the move once, for which Match has to
    // report 1 + 2 + 1 = 4. With the parameter 3, MatchContinuous reports 3 after five steps and
    // stays at 0 after two.
    auto cascades = [](int count) {
        return [count] {
            for (int i = 1; i <= count; i++) GridMapMgr::OnMatch.Raise(i);
            GridMapMgr::Event_EliminationCompleted.Raise();
        };
    };
    auto levelUp = [] { HeroModel::UpdateHeroLevel(HeroModel::heroDatas()[0], 1); };
    // UpdateHeroLevel gets a local copy here, not the player's own entry as in levelUp, so
    // UpgradeHero has to stay at 0.
    auto previewLevelUp = [] {
        HeroModel::HeroData shown = HeroModel::heroDatas()[0];
        HeroModel::UpdateHeroLevel(shown, 5);
    };
    Set(gameNetworkData::Meat, 1000);
    auto piecesFor = [](int hero) { return [hero] { HeroModel::UpdateHeroPieces(hero, 2); }; };
    // The order of the rows matters. WaitingRoom reports 2 once room 2 is unlocked, then 1 as hero
    // 5001 moves in. UpgradeGene with the parameter 2 ignores talent 3, counts talent 2, and in
    // the next row reports 1 without any action because talent 2 is already learned. For Coin,
    // 2^32 + 5 doesn't fit in an int and arrives as its lower 32 bits, 5. PassLevel starts in
    // chapter 1: going back to 0 and up to 1 adds nothing, reaching 2 and 3 adds one each.
    const Case cases[] = {
        {"EmptySeat", {}, [] { HeroModel::ModifyCurrentMaxHeroSeatCount(2); }, HeroModel::GetEmptySeatCount() + 2},
        {"Match", {}, cascades(2), 1 + 2 + 1},
        {"MatchContinuous", {3}, cascades(5), 3},
        {"MatchContinuous", {3}, cascades(2), 0},
        {"MatchContinuous", {}, cascades(2), 0},
        {"MatchSpecific", {}, [] { GridMapMgr::activeSpecialBlock.Raise(); }, 1},
        {"Coin", {}, [] { Set(Copper, 70); }, 70},
        {"Coin", {}, [] { Set(Copper, (int64_t{1} << 32) + 5); }, 5},
        {"OpenBox", {}, [] { EquipChestModel::SetChests(1), EquipChestModel::OpenChest(); }, 1},
        {"UpgradeHero", {}, levelUp, 1},
        {"UpgradeHero", {}, previewLevelUp, 0},
        {"Lottery", {}, [] { HeroLotteryModel::DrawOne(); }, 1},
        {"FirstGiftViewed", {}, [] { UIMgr::ShowUI("PurchaseGiftUI"); }, 1},
        {"FirstGiftViewed", {}, [] { UIMgr::ShowUI("FirstGiftUI"); }, 0},
        {"PackNews", {}, &RecommendedGiftModel::ViewGifts, 0},
        {"PackNews", {}, [] { PayMallModel::ModifyRecharge(6); }, 1},
        {"UpgradableSeatedHero", {}, piecesFor(5001), 1},
        {"UpgradableSeatedHero", {}, piecesFor(5013), 1},  // who isn't on the wall
        {"WaitingRoom", {}, [] { TalentModel::UnlockRoom(2); }, 2},
        {"WaitingRoom", {}, [] { TalentModel::ChangleIdleToTraining(2, 5001); }, 1},
        {"WaitingRoom", {8}, [] { TalentModel::ChangleTrainingToIdle(2); }, 0},
        {"ChapterFreeGift", {}, [] { DailyCountOfForgingGetModel::Buy(BuyType::Free); }, 0},
        {"PassAvailable",
         {},
         [] { Set(gameNetworkData::FatigueValue, 1000), Set(gameNetworkData::FatigueValue, 930); },
         1},
        {"PassAvailable", {}, &PassModel::Claim, 0},
        {"UpgradeGene", {}, [] { TalentModel::UpGradeTalent(1, TalentModel::Normal); }, 1},
        {"UpgradeGene", {2}, [] { TalentModel::UpGradeTalent(3, TalentModel::Normal); }, 0},
        {"UpgradeGene", {2}, [] { TalentModel::UpGradeTalent(2, TalentModel::Normal); }, 1},
        {"UpgradeGene", {2}, [] {}, 1},  // since before
        {"PassLevel", {}, [] { Set(chapterId, 0), Set(chapterId, 1), Set(chapterId, 2), Set(chapterId, 3); }, 2},
        {"PassLevel", {2}, [] { Set(chapterId, 2), Set(chapterId, 3), Set(chapterId, 4); }, 1},
        {"Fightable", {}, [] { Set(gameNetworkData::FatigueValue, 0); }, 0},
        {"Fightable", {}, [] { Set(gameNetworkData::FatigueValue, 60); }, 1},
    };
    for (const Case& each : cases) {
        // Rows of PassLevel leave the player in chapter 3 or 4. Going back to 1 comes before Bind,
        // so that the counter doesn't see this step as part of the action.
        Set(chapterId, 1);
        int count = 0;
        auto binding = Bind(each.name, each.params, count);
        each.action();
        EXPECT_EQ(count, each.expected) << each.name;
    }
}

TEST_F(CountersTest, AChapterThatWasPassedCountsAtOnceAndOnlyOnce) {
    // In chapter 6, chapters 5 and 3 lie behind the player, so Bind alone brings the count to 1;
    // going on to 7 and back to 6 must not add to it.
    Set(chapterId, 6);
    for (int chapter : {5, 3}) {
        int count = 0;
        auto binding = Bind("PassLevel", {chapter}, count);
        Set(chapterId, 7), Set(chapterId, 6);
        EXPECT_EQ(count, 1);
    }
}

// A task that waits for more of it would wait for ever.
TEST_F(CountersTest, WhatHasRunOutCountsAsDone) {
    // Takes both parts of each talent row, so that nothing is left to learn.
    const auto learnAll = [] {
        for (const auto* row : TableDataMgr::GetAll<TalentTableData>())
            for (auto part : {TalentModel::Normal, TalentModel::Great}) TalentModel::UpGradeTalent(row->id, part);
    };
    const auto raiseAll = [] {
        for (auto& hero : HeroModel::heroDatas()) HeroModel::UpdateHeroLevel(hero, HeroModel::MaxHeroLevel);
    };
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"UpgradeGene", learnAll}, {"UpgradeHero", raiseAll}, {"PassLevel", [] { Set(chapterId, 31); }}};
    // Only the size is checked: a counter with nothing left to count reports more than 1000
    // instead of the steps really made.
    constexpr int many = 1000;
    for (const auto& [name, action] : cases) {
        int early = 0, late = 0;
        // One counter is bound before the action and can follow it step by step; the other is
        // bound afterwards and has to find out from the player's state alone.
        auto before = Bind(name, {}, early);
        EXPECT_EQ(early, 0) << name;
        action();
        auto after = Bind(name, {}, late);
        EXPECT_GT(early, many) << name;
        EXPECT_GT(late, many) << name;
    }
}

TEST_F(CountersTest, MonstersCountInEveryBattle) {
    BattleStage stage;
    int killed = 0, bosses = 0;
    // Without a parameter all kills count, with 3 only some do. Both bindings are made once and
    // have to go on counting in the second battle.
    auto all = Bind("KillSubtypeOfMonster", {}, killed), some = Bind("KillSubtypeOfMonster", {3}, bosses);
    for (int battle = 0; battle < 2; battle++) {
        const int before = killed;
        BattleStage::Start(GameModel::Chapter, 1);
        Run(30, BattleStage::frame);
        // A battle that is still running is ended here, so that the next turn can start a fresh
        // one.
        if (BattleStage::IsRunning()) GameModelMgr::EndGame(GameModel::Chapter);
        EXPECT_GT(killed, before);
    }
    EXPECT_LT(bosses, killed);
}

// Tasks are bound before most models have taken up the player's data.
TEST_F(CountersTest, AllCanBeBoundBeforeTheModelsAreReady) {
    // An account that isn't new but has an empty game record, so binding can't rely on anything in
    // it.
    Account().set_isnew(false);
    Game().Clear();
    int bound = 0;
    for (const auto& [name, make] : Counters::All().All()) {
        int count = 0;
        // Registered names end in Counter and tables leave that off: a name such as "CoinCounter"
        // is cut at position 4 to "Coin". The binding lives only inside this statement, so each
        // one ends before the next begins.
        EXPECT_NO_THROW(auto binding = Bind(name.substr(0, name.rfind("Counter")), {1}, count)) << name;
        bound++;
    }
    // Keeps the test from passing on an empty registry.
    EXPECT_GT(bound, 10);
}

TEST_F(CountersTest, TriggersFireWheneverTheirConditionHolds) {
    auto level = [](int value) { Set(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(value)); };
    // Here the expected value is the number of firings. Levels 5 and 6 both satisfy the parameter
    // 5, so that row fires twice. SuppliesUnder is strict: of 150, 100, 99 and 50 only the last
    // two fire. Copper is still 50 in the row after it, yet neither binding nor a change of Meat
    // fires. NoPurchaseSeconds with 0 and Register fire without any action.
    const Case cases[] = {
        {"OnPlayerLevelUpTo", {5}, [=] { level(4), level(5), level(6); }, 2},
        {"SuppliesUnder",
         {Copper, 100},
         [] { Set(Copper, 150), Set(Copper, 100), Set(Copper, 99), Set(Copper, 50); },
         2},
        {"SuppliesUnder", {Copper, 100}, [] { Set(gameNetworkData::Meat, 1); }, 0},
        {"FirstGetHero",
         {5007},
         [] {
             // Hero 5007 comes twice but is new only once, and 5008 isn't the one asked for.
             PlayerModel::AddRewards({{5007, 1}, {5007, 1}, {5008, 1}});
         },
         1},
        {"FirstGetHero",
         {},
         [] {
             // Without a parameter each new hero fires once, so 5009 and 5010 make 2. They must be
             // heroes that the row before didn't already give.
             PlayerModel::AddRewards({{5009, 1}, {5009, 1}, {5010, 1}});
         },
         2},
        {"NoPurchaseSeconds", {100}, [] {}, 0},
        {"NoPurchaseSeconds", {0}, [] {}, 1},
        {"Register", {}, [] {}, 1},
    };
    for (const Case& each : cases) {
        int fired = 0;
        auto trigger = TriggerSystemUtil::GetTriggerByTableConfig(each.name, each.params);
        // Adds up firings, while Bind keeps the last value.
        auto binding = TriggerSystem::BindTrigger(&fired, {trigger}, [](int* times) { ++*times; });
        each.action();
        EXPECT_EQ(fired, each.expected) << each.name;
    }
}

// One that is missing stops all tasks after its own.
TEST_F(CountersTest, TablesNameOnlyWhatThereIs) {
    for (const auto* task : TableDataMgr::GetAll<TaskDefinitionTableData>()) {
        // Looked up without parameters, so whatever a task names must be constructible from an
        // empty list.
        EXPECT_TRUE(TriggerSystemUtil::GetTriggerByTableConfig(task->unlockTrigger, {})) << "task " << task->id;
        EXPECT_TRUE(TriggerSystemUtil::GetCounterByTableConfig(task->counterType, {})) << "task " << task->id;
    }
    // Here an empty name is allowed: a kind of gift may do without either trigger.
    for (const auto* gift : TableDataMgr::GetAll<RecommendGiftTypeTableData>())
        for (const auto& trigger : {gift->pushTrigger, gift->showTrigger})
            EXPECT_TRUE(trigger.empty() || TriggerSystemUtil::GetTriggerByTableConfig(trigger, {}))
                << "kind of gift " << gift->id;
}
