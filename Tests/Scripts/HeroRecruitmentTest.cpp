/*
 * Plays the recruitment screen on its fixed first board, where the order of draws is known and
 * every score can be foretold. A draw pays and books the hero at once, while the light and the
 * reveal follow in game time, so the tests read the model right after a click and the screen after
 * a Run. Boards change when one is drawn empty, given up, refreshed for gems or refreshed by an
 * advert, and the fixedlotteryindex tells which board is up.
 */
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/CustomToggle.h"
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using namespace OrbFramework;

namespace {

constexpr const char* screen = "HeroRecruitmentUI";

// The first board: 5001, 5005, 5013, 5002, drawn in the order 1, 0, 3, 2.
class HeroRecruitmentTest : public ScreenTest {
protected:
    // Twenty tickets pay for every draw made here, the dearest of which costs 3. The two seconds
    // let the screen settle before a test clicks.
    HeroRecruitmentTest() {
        PlayerModel::SetPlayerAttribute(gameNetworkData::RecruitTicket, 20);
        UIMgr::ShowUI(screen);
        Run(2);
    }
    // With this on, a draw needs no wait for the light: three seconds are enough before the next
    // one.
    static void SkipTheRun() { Find(screen, "skipToggle").Get<CustomToggle>()->UpdateChecked(true); }
    static void Draw() { Click(screen, "recruitmentBtn"); }
    static int64_t Score() { return Amount(gameNetworkData::ScoreShop); }
    // Slots count from 0, so slot 1 is the card of hero 5005, the first to be drawn.
    static std::string Card(int slot, const char* part) {
        return Format("heroRecruitmentItemList_{0}/{1}", slot, part);
    }
};

}

TEST_F(HeroRecruitmentTest, TheLightStaysOnTheDrawnCardWhichIsShownThen) {
    EXPECT_TRUE(IsShown(screen, Card(1, "newTip")));
    Draw();
    Run(1);
    // One second into the run the ticket is spent and hero and score are booked, though nothing is
    // revealed yet.
    EXPECT_EQ(Amount(gameNetworkData::RecruitTicket), 19);
    EXPECT_FALSE(HeroModel::IsNewHero(5005)) << "the game may end here, and what is paid for is kept";
    EXPECT_EQ(Score(), 5);
    EXPECT_FALSE(UIMgr::IsOpen("GetHeroUI")) << "the light still runs";
    EXPECT_FALSE(IsShown(screen, "recruitmentBtn"));
    Run(8);
    // The same score as before the reveal: showing the hero must not book him a second time.
    EXPECT_EQ(Score(), 5);
    EXPECT_TRUE(UIMgr::IsOpen("GetHeroUI"));
    EXPECT_TRUE(IsShown(screen, Card(1, "tickImg")));
    EXPECT_FALSE(IsShown(screen, Card(0, "tickImg")));
    EXPECT_TRUE(IsShown(screen, "giveUpBtn")) << "in place of the multiples";
}

TEST_F(HeroRecruitmentTest, HidingTheScreenDuringADrawLosesNothing) {
    Draw();
    // Half a second is well within the run, which still goes on after a whole second.
    Run(.5);
    UIMgr::HideUI(screen);
    EXPECT_EQ(Score(), 5);
    EXPECT_FALSE(HeroModel::IsNewHero(5005));
    UIMgr::ShowUI(screen);
    // Longer than the nine seconds a draw takes in the test above, so a second booking or a stuck
    // button would show by now.
    Run(10);
    EXPECT_EQ(Score(), 5);
    EXPECT_TRUE(IsShown(screen, "recruitmentBtn"));
}

TEST_F(HeroRecruitmentTest, DrawsWithoutTheRunLeadToTheNextBoard) {
    SkipTheRun();
    // The running total after each of the four draws: 5005, 5001 and 5002 bring 5 each, then 5013
    // brings 20, which makes 35.
    for (int expected : {5, 10, 15, 35}) {
        Draw();
        EXPECT_EQ(Score(), expected);
        // Lets the reveal end before the next draw, and after the fourth lets the new board come
        // in.
        Run(3);
    }
    EXPECT_EQ(HeroLotteryModel::LotteryHeroData().fixedlotteryindex(), 1) << "the only great hero was the last";
    EXPECT_FALSE(IsShown(screen, Card(1, "tickImg")));
    EXPECT_TRUE(IsShown(screen, "multiple1Btn"));
}

TEST_F(HeroRecruitmentTest, AMultipleRaisesPriceAndPrize) {
    // The count for a single price, read before the multiple is chosen. If it were 10, the card
    // would say x30 and the hero would end up with 29 pieces.
    const int pieces = HeroLotteryModel::LotteryHeroData().list(1).piecescount();
    Click(screen, "multiple3Btn");
    Run(1.5);
    EXPECT_EQ(TextOf(screen, "priceText"), "3");
    EXPECT_EQ(TextOf(screen, "describeText"), L10Mgr::GetText(Texts::multiplierIsOn));
    EXPECT_EQ(TextOf(screen, Card(1, "heroCountText")), Format("x{0}", pieces * 3));
    SkipTheRun();
    Draw();
    // Three times the 5 points that this hero brings at the single price.
    EXPECT_EQ(Score(), 15);
    EXPECT_EQ(HeroModel::GetHeroDataById(5005).pieces(), pieces * 3 - 1) << "the first piece is the hero";
}

TEST_F(HeroRecruitmentTest, TheNextBoardKeepsTheMultipleOnlyWhenToldTo) {
    // The first round leaves the toggle off and falls back to 1, the second sets it and keeps 3.
    // The multiple is chosen anew in each round because the first one has lost it.
    for (int expected : {1, 3}) {
        Click(screen, "multiple3Btn");
        Find(screen, "rateToggle").Get<Engine::Toggle>()->SetOn(expected == 3);
        Click(screen, "giveUpBtn");
        Run(3);
        EXPECT_EQ(HeroLotteryModel::Multiple(), expected);
        EXPECT_EQ(TextOf(screen, "priceText"), std::to_string(expected));
    }
}

TEST_F(HeroRecruitmentTest, AnAdvertBringsTheNextBoard) {
    MonthCardNewModel::IncreaseMonthlyCardTime(1);  // skips it
    UIMgr::ShowUI("RefreshUI");
    Click("RefreshUI", "adBtn");
    EXPECT_FALSE(UIMgr::IsOpen("RefreshUI"));
    EXPECT_EQ(HeroLotteryModel::LotteryHeroData().fixedlotteryindex(), 1);
}

// The stage has four slots, so a table row with more heroes would have cards with no place. This
// reads the real tables and guards them against later edits.
TEST_F(HeroRecruitmentTest, EveryBoardFitsTheStage) {
    constexpr size_t cards = 4;
    for (const auto* row : TableDataMgr::GetAll<LotteryTableData>()) EXPECT_LE(row->freshCombination.size(), cards);
    for (const auto* row : TableDataMgr::GetAll<FixedLotteryTableData>()) EXPECT_LE(row->lotteryOrder.size(), cards);
}

TEST_F(HeroRecruitmentTest, WhatCantBePaidIsRefused) {
    PlayerModel::SetPlayerAttribute(gameNetworkData::RecruitTicket, 0);
    // One gem less than the refresh costs; the same click succeeds below with exactly 20 and
    // leaves 0.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 19);
    Draw();
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewTokens));
    EXPECT_TRUE(UIMgr::IsOpen("CommonHintUI"));
    UIMgr::ShowUI("RefreshUI");
    Click("RefreshUI", "refreshBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewGems));
    // A refused refresh leaves the board as it was.
    EXPECT_EQ(HeroLotteryModel::LotteryHeroData().fixedlotteryindex(), 0);

    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 20);
    Click("RefreshUI", "refreshBtn");
    EXPECT_EQ(Amount(gameNetworkData::Banknote), 0);
    EXPECT_FALSE(UIMgr::IsOpen("RefreshUI"));
    EXPECT_EQ(HeroLotteryModel::LotteryHeroData().fixedlotteryindex(), 1);
}
