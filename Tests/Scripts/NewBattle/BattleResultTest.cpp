/*
 * Ends chapter battles by victory, defeat or departure, and checks what is paid, which screens are
 * open and how fast time runs. The fixture starts a battle before each test; drops gather in the
 * bonus manager and reach the player's amounts only when the battle ends. The time scale is shared
 * by battle speed, the pause screen and the question about quitting, so several tests check that
 * each hands it back properly.
 */
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Support/BattleScreens.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using namespace gameNetworkData;

class BattleResultTest : public BattleScreens {
protected:
    BattleResultTest() {
        // Entry 1 pays 7 copper, which is item 101, and 2 of item 106 on completion. Entry 2 is
        // where a victory leads.
        BeginWith("LevelTableData",
                  R"([{"id": 1, "chapter": 1, "completeReward": [{"id": 101, "count": 7}, {"id": 106, "count": 2}]},
                                        {"id": 2, "chapter": 1}])");
        Start(GameModel::Chapter, 1);
    }
    static BonusMgr& Bonus() { return *GameModelMgr::Chapter().BonusCardMgr; }
};

TEST_F(BattleResultTest, AChapterPaysItsDropsAndAfterAVictoryItsReward) {
    int defeats = 0;
    ChapterModel::OnFail.Add([&] { defeats++; });
    struct Case {
        bool success;
        // Gains from one battle, not totals; the amounts held before it are subtracted.
        int64_t copper, books;
        int chapter, defeats;
    };
    // A defeat pays just the drops, 4 + 6 = 10 copper. A victory adds the reward, 10 + 7 = 17
    // copper and 2 books. The defeat count stays at 1 in the second case because a victory must
    // not raise it.
    for (const Case& c : {Case{false, 10, 0, 1, 1}, Case{true, 17, 2, 2, 1}}) {
        int64_t copper = Amount(Copper), books = Amount(106);
        Start(GameModel::Chapter, 1);
        Bonus().AddReward({Copper, 4});
        Bonus().AddReward({Copper, 6});
        GameModelMgr::Chapter().BattleResult(c.success);
        Run(.5);
        EXPECT_FALSE(BattleStage::IsRunning());
        EXPECT_EQ(Amount(Copper) - copper, c.copper);
        EXPECT_EQ(Amount(106) - books, c.books);
        EXPECT_EQ(ChapterModel::CurrentChapterId(), c.chapter);
        EXPECT_EQ(defeats, c.defeats);
        EXPECT_EQ(Shown("failObj") != nullptr, !c.success);
        // Slots count from 0 and equal items share one. After a defeat there is only copper, so
        // the second slot appears with the victory's books.
        EXPECT_EQ(Shown("itemUIs_1") != nullptr, c.success);
        EXPECT_FALSE(Shown("btnNext"));
        Click("closeBtn");
        EXPECT_EQ(GameMgr::CurrentState(), GameState::MergeScene);
        // The reward was paid with the result, so closing the screen must not pay it again.
        EXPECT_EQ(Amount(Copper) - copper, c.copper);
    }
}

TEST_F(BattleResultTest, ALevelThatItBringsIsCelebratedAfterwards) {
    Bonus().AddReward({Experience, PlayerModel::GetExperienceForLevel(2)});
    GameModelMgr::Chapter().BattleResult(true);
    Run(1);
    EXPECT_EQ(PlayerModel::Level(), 2);
    // The level has already risen, but its screen waits until the result is closed.
    EXPECT_FALSE(OrbFramework::UIMgr::IsOpen("UpGradeLevelUI"));
    Click("closeBtn");
    Run(1);
    EXPECT_TRUE(OrbFramework::UIMgr::IsOpen("UpGradeLevelUI"));
}

TEST_F(BattleResultTest, ExperienceIsShownWhileItLeadsAnywhere) {
    for (bool isFull : {false, true}) {
        if (isFull) PlayerModel::SetPlayerAttribute(Experience, 99'999'999);
        Start(GameModel::Chapter, 1);
        Bonus().AddReward({Experience, 1});
        GameModelMgr::Chapter().BattleResult(true);
        RunFrame();
        EXPECT_TRUE(Shown("itemUIs_1"));
        // Copper and books from the completion reward take two slots, so experience needs a third.
        // It is left out when the player can't rise any further.
        EXPECT_EQ(Shown("itemUIs_2") == nullptr, isFull);
        Click("closeBtn");
    }
}

TEST_F(BattleResultTest, TheFieldIsSeenUntilTheResultCoversIt) {
    GameModelMgr::SetBattleTimeScale(4);
    GameModelMgr::Chapter().BattleResult(true);
    // The speed of 4 ends with the battle at once, without waiting for the field to be cleared.
    EXPECT_EQ(Engine::Time::Scale(), 1);
    Run(.2);
    EXPECT_TRUE(BattleStage::Units().Heroes().front()->IsActive());
    Start(GameModel::Chapter, 1);  // the player is in a hurry
    // Long enough for the first result's delayed clearing to come due, which must not end the
    // battle that has started since.
    Run(1);
    EXPECT_TRUE(GameModelMgr::Chapter().GameSwitch());
    GameModelMgr::Chapter().BattleResult(false);
    Run(.5);
    EXPECT_FALSE(BattleStage::IsRunning());
}

TEST_F(BattleResultTest, OnlyTheFirstOutcomeCounts) {
    int64_t copper = Amount(Copper);
    GameModelMgr::Chapter().BattleResult(true);
    OrbFramework::UIMgr::ShowUI("PauseUI");  // whatever comes above the result
    // The castle's fall would normally mean defeat. After the victory it must neither show that
    // nor pay anything beyond the 7 copper already given.
    BattleStage::Units().Kill(*BattleStage::Units().TheCastle, nullptr);
    EXPECT_FALSE(Shown("failObj"));
    EXPECT_EQ(Amount(Copper), copper + 7);
}

TEST_F(BattleResultTest, MoreRewardsThanSlotsAreInAListThatScrolls) {
    // Eleven different heroes can't share slots, and the defeat below adds no completion reward to
    // them.
    for (int hero = 5001; hero <= 5011; hero++) Bonus().AddReward({hero, 1});
    GameModelMgr::Chapter().BattleResult(false);
    Run(.5);
    EXPECT_FALSE(Shown("lessCount"));
    EXPECT_TRUE(Shown("scrollView"));
}

TEST_F(BattleResultTest, WhoLeavesARestKeepsWhatHeHasAndNoMore) {
    int64_t copper = Amount(Copper);
    Bonus().AddReward({Copper, 10});
    GameModelMgr::SetBattleTimeScale(4);
    // The first answer plays on and the second leaves. The checks at the top of the second round
    // show that continuing neither ended the battle nor paid the drops.
    for (const char* answer : {"buttonContinue", "buttonGoHome"}) {
        EXPECT_TRUE(BattleStage::IsRunning());
        EXPECT_EQ(Amount(Copper), copper);
        Engine::Time::SetScale(0);
        OrbFramework::UIMgr::ShowUI("PauseUI");
        Click(answer);
        EXPECT_EQ(Engine::Time::Scale(), 1);
        EXPECT_EQ(GameModelMgr::BattleTimeScale(), 1) << "a card would make it fast again";
        EXPECT_FALSE(OrbFramework::UIMgr::IsOpen("PauseUI"));
    }
    EXPECT_FALSE(BattleStage::IsRunning());
    // Leaving pays the 10 copper of drops but not the 7 for completion, and the chapter stays the
    // same.
    EXPECT_EQ(Amount(Copper), copper + 10);
    EXPECT_EQ(ChapterModel::CurrentChapterId(), 1);
}

TEST_F(BattleResultTest, WhereARewardComesFromLeadsNobodyAway) {
    GameModelMgr::Chapter().BattleResult(true);
    Run(.5);  // which clears the field
    CommonHintUICtrl::ShowSources(Copper);
    EXPECT_TRUE(Shown("sourceItems_0/arrow")) << "it can be bought here too";
    EXPECT_FALSE(Shown("sourceItems_1/arrow"));
    // An entry without an arrow must do nothing when clicked, or the player would leave the battle
    // without closing its result.
    Click("sourceItems_1");
    EXPECT_TRUE(OrbFramework::UIMgr::IsOpen("BattleResultUI")) << "nothing else ends the battle";
}

TEST_F(BattleResultTest, ARestEndsHoweverItsScreenGoes) {
    Engine::Time::SetScale(0);
    OrbFramework::UIMgr::ShowUI("PauseUI");
    // The pause screen goes without either of its buttons being pressed, so the time scale has to
    // be restored by its closing and not by a button.
    OrbFramework::UIMgr::HideAllUIButMain();
    EXPECT_EQ(Engine::Time::Scale(), 1);
}

TEST_F(BattleResultTest, ItsClockGoesWithTheBattle) {
    ChapterModel::StartTimerCount();
    Run(2, BattleStage::frame);
    EXPECT_NEAR(ChapterModel::RoundTime(), 2, .1);
    GameModelMgr::SetBattleTimeScale(4);
    Run(1, BattleStage::frame);
    // The clock follows battle time: 2 seconds at speed 1 and then 1 second at speed 4 make 2 + 4
    // = 6.
    EXPECT_NEAR(ChapterModel::RoundTime(), 6, .1);

    clock->Step(1000);  // in the background
    GameModelMgr::Chapter().SetPauseSwitch(true);
    Run(5, BattleStage::frame);
    GameModelMgr::Chapter().SetPauseSwitch(false);
    GameModelMgr::Chapter().BattleResult(false);
    Run(5, BattleStage::frame);
    // Neither the 1000 on the device's clock, nor the 5 seconds of pause, nor the 5 after the
    // result are counted, so it is still about 6.
    EXPECT_NEAR(ChapterModel::RoundTime(), 6, .2);
}

TEST_F(BattleResultTest, TheBattleWaitsForTheAnswerWhetherToLeaveTheGame) {
    for (float speed : {4, 0}) {  // 0: a bonus card is being chosen
        Engine::Time::SetScale(speed);
        GameMgr::AskToQuit();
        EXPECT_EQ(Engine::Time::Scale(), 0);
        GameMgr::GoBack();
        // Going back restores the scale found before the question. A fixed 1 would slow the fast
        // battle and set the one waiting for a card in motion.
        EXPECT_EQ(Engine::Time::Scale(), speed);
    }
}
