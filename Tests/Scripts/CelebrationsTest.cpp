/*
 * Follows rewards from the moment they are granted to the pieces that fly to their counters.
 * Granted things become a queue of screens: the list of rewards, new heroes, a new level, a VIP
 * level. The pieces fly once the last screen is closed. The queue also depends on the game state
 * and on which view covers a counter, so the tests switch states, open and close views and run
 * time between the steps.
 */
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"

#include "Engine/Run/Time.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace Game;
using namespace OrbFramework;
using gameNetworkData::Banknote, gameNetworkData::Copper, gameNetworkData::Experience;

namespace {

constexpr const char *rewards = "CommonAwardUI", *hero = "GetHeroUI", *level = "UpGradeLevelUI", *vip = "VipUpgradeUI";

class CelebrationsTest : public ScreenTest {
protected:
    CelebrationsTest() {
        // Set by hand here, so that rewards flown through GameLink end up in Celebrations.
        GameLink::FlyReward = &Celebrations::Fly;
        // Both currencies get a target, so their pieces have somewhere to fly.
        for (int item : {Copper, Banknote}) RewardTargets::Set(item, *Engine::Scene::Create("purse"));
    }
    // The one that is open; all of them when there are several.
    static std::string Seen() {
        std::string seen;
        for (const char* view : {rewards, hero, level, vip})
            if (UIMgr::IsOpen(view)) seen += view;
        return seen;
    }
    static std::string Slots() {
        std::string slots;
        for (int i = 0; i < 10; i++)
            if (const std::string slot = fmt::format("itemList_{}", i); IsShown(rewards, slot))
                slots += TextOf(rewards, slot + "/textItemCount") + " ";
        return slots;
    }
    // As the player does.
    void Close(const char* view, const char* button = "closeBtn") {
        Click(view, button);
        // Gives the closing view time to go and the next step time to begin.
        Run(.5);
    }
    static size_t Flying() { return PoolMgr_TipFlyUI::Out().size(); }
};

}

TEST_F(CelebrationsTest, RewardsInARowAreSeenTogether) {
    Rewards::Grant({{Copper, 5}});
    Run(.1);
    EXPECT_EQ(Slots(), "x5 ");
    Rewards::Grant({{Banknote, 7}, {Copper, 2}});
    // The open list takes in the second grant: copper is 5 + 2 = 7, beside 7 banknotes. That makes
    // 14 pieces in flight after closing.
    EXPECT_EQ(Slots(), "x7 x7 ");
    Close(rewards);
    EXPECT_EQ(Seen(), "");
    EXPECT_EQ(Flying(), 14);
}

TEST_F(CelebrationsTest, WhatIsPaidTogetherIsSeenTogetherBeforeItsVipLevel) {
    GameConfig::Config.buildType = GamePackageType::Dev;  // purchases complete at once
    const int64_t gems = Amount(Banknote);
    // Both purchases finish before a frame is run, so their banknotes share one slot of 420.
    PurchaseMgr::Purchase(recharge::MonthCard, 301);
    PurchaseMgr::Purchase(recharge::Diamond, 101);
    Run(.1);
    EXPECT_EQ(Amount(Banknote), gems + 420);
    EXPECT_EQ(Seen(), rewards);
    EXPECT_EQ(Slots(), "x420 ");
    Close(rewards);
    EXPECT_EQ(Seen(), vip);
}

TEST_F(CelebrationsTest, EachIsSeenAloneAndAllFliesAtTheEnd) {
    // The recharge comes first but its VIP screen is shown last, after the rewards, both heroes
    // and the level.
    PayMallModel::ModifyRecharge(6);
    Rewards::Grant({{5007, 1}, {Experience, PlayerModel::GetExperienceForLevel(2)}, {5009, 1}});
    for (const auto& [view, button] :
         {std::pair{rewards, "closeBtn"}, {hero, "closeBtn"}, {hero, "closeBtn"}, {level, "btnClose"}}) {
        Run(1.2);
        EXPECT_EQ(Seen(), view);
        // Nothing may fly between two screens, only after the last.
        EXPECT_EQ(Flying(), 0);
        Close(view, button);
    }
    EXPECT_EQ(Seen(), vip);
    EXPECT_EQ(Flying(), 0);
    Close(vip);
    EXPECT_GT(Flying(), 0);
}

TEST_F(CelebrationsTest, TheyAreSeenWhileABattleIsHeld) {
    // With game time stopped, the hero screen must still get as far as showing its close button.
    Engine::Time::SetScale(0);
    Rewards::Grant({{5007, 1}});
    Run(.1);
    Close(rewards);
    Run(1.2);
    EXPECT_TRUE(IsShown(hero, "closeBtn"));
    Engine::Time::SetScale(1);
}

TEST_F(CelebrationsTest, WhatABattleBringsWaitsForHome) {
    const int64_t coins = Amount(Copper);
    for (GameState battle : {GameState::AdventureScene, GameState::ChallengeMap}) {
        GameMgr::SwitchGameState(battle);
        Celebrations::BringHome({{Copper, 5}});
        Run(1);
        EXPECT_EQ(Flying(), 0);
        EXPECT_FALSE(Celebrations::AreOver());  // so the purse doesn't count yet
        GameMgr::SwitchGameState(GameState::MergeScene);
        Run(.1);
        EXPECT_EQ(Flying(), 5);
        // Lets the pieces land, so the second pass starts with none in flight.
        Run(3);
    }
    // BringHome adds the coins itself: 5 in each of the two passes.
    EXPECT_EQ(Amount(Copper), coins + 10);

    GameMgr::SwitchGameState(GameState::ChallengeMap);
    Rewards::Grant({{5007, 1}});
    Run(1);
    EXPECT_EQ(Seen(), "");  // the tower's clock runs
    GameMgr::SwitchGameState(GameState::MergeScene);
    Run(.1);
    EXPECT_EQ(Seen(), rewards);
}

TEST_F(CelebrationsTest, WhatIsCountedOnACoveredScreenWaitsForIt) {
    using gameNetworkData::Stone;
    Engine::SceneObject* counter = Engine::Scene::Create("counter");
    // The counter belongs to a view that the next ShowUI covers.
    counter->SetParent(&UIMgr::ShowUI("HeroChooseUI")->Owner());
    RewardTargets::Set(Stone, *counter);
    UIMgr::ShowUI("ChestLvUpUI");
    Celebrations::Fly(Stone, 3);
    Celebrations::Fly(Copper, 2);
    Run(.1);
    EXPECT_EQ(Flying(), 2);
    Run(3);
    // The three stones are still held back here, yet they don't count as unfinished; otherwise a
    // covered counter would block everything that waits for the end.
    EXPECT_TRUE(Celebrations::AreOver());
    UIMgr::HideUI("ChestLvUpUI");
    Run(.1);
    EXPECT_EQ(Flying(), 3);
}

TEST_F(CelebrationsTest, TheNextPlayerSeesNothingOfThem) {
    Rewards::Grant({{5007, 1}});
    // No frame has run since the grant, so the screen is still waiting and must be dropped, not
    // shown after the login.
    GameMgr::SwitchGameState(GameState::Login);
    Run(1);
    EXPECT_EQ(Seen(), "");
}
