/*
 * Checks the hero lottery: what a draw costs and gives, when a board is replaced, and how the next
 * one is chosen. The tests share the saved board through Board(), draw from it with DrawOne, and
 * change it by letting time pass, by restarting or by DirectRefreshLotteryData. The first boards
 * follow the rows of a fixed table, with fixedlotteryindex as the position; later ones are drawn
 * by weight.
 */
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"

#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <set>

using namespace Game;
using OrbFramework::Article;
using RefreshType = HeroLotteryModel::RefreshType;

class HeroLotteryModelTest : public NewPlayer {
public:
    static constexpr int day = 86400;
    static auto& Board() { return HeroLotteryModel::LotteryHeroData(); }
    // An index beyond the fixed rows makes the next boards come from LotteryTableData.
    static void GoToRandomBoards() { Board().set_fixedlotteryindex(1000); }
};

TEST_F(HeroLotteryModelTest, TheFirstBoardsAreDrawnInTheirOrderForARisingPrice) {
    const auto& row = *OrbFramework::TableDataMgr::GetAll<OrbFramework::FixedLotteryTableData>().front();
    PlayerModel::SetPlayerAttribute(gameNetworkData::RecruitTicket, 100);
    HeroLotteryModel::ModifyMultiple(3);
    int64_t left = 100;
    size_t draw = 0;
    // With the multiple of 3 the draws cost 3, 6, 9 and 9 tickets, which takes 100 down to 73.
    for (int price : {1, 2, 3, 3}) {
        const int slot = row.lotteryOrder[draw++];
        // Read before the draw, since the draw itself pays out the score.
        const int64_t score = Amount(gameNetworkData::ScoreShop);
        const auto drawn = HeroLotteryModel::DrawOne();
        ASSERT_TRUE(drawn);
        EXPECT_EQ(drawn->slot, slot);
        EXPECT_EQ(drawn->pieces,
                  (Article{row.freshCombination[static_cast<size_t>(slot)], Board().list(slot).piecescount() * 3}));
        EXPECT_EQ(drawn->score, row.purchasePointReward[static_cast<size_t>(slot)] * 3);
        EXPECT_EQ(Amount(gameNetworkData::ScoreShop), score + drawn->score);
        // isNewHero counts as 1 when true: one of the pieces becomes the hero and only the others
        // are kept.
        EXPECT_EQ(HeroModel::GetHeroDataById(drawn->pieces.id).pieces(), drawn->pieces.count - drawn->isNewHero);
        // The subtraction inside the check also carries the balance over to the next draw, so it
        // can't be dropped with the check.
        EXPECT_EQ(Amount(gameNetworkData::RecruitTicket), left -= price * 3);
    }
    // With all four slots drawn the result is empty and no ticket may be taken.
    EXPECT_FALSE(HeroLotteryModel::DrawOne());
    EXPECT_EQ(Amount(gameNetworkData::RecruitTicket), left) << "nothing is left to draw";
}

TEST_F(HeroLotteryModelTest, AnUpdateCanChangeTheOrderUnderABoard) {
    // The order in the table still names the slot that is gone. It has to be passed over, so that
    // three draws reach the three slots that are left.
    Board().mutable_list()->RemoveLast();  // the tables speak of four slots
    std::set<int> drawn;
    for (int i = 0; i < 3; i++) {
        drawn.insert(HeroLotteryModel::DrawOne()->slot);
    }
    EXPECT_EQ(drawn, (std::set{0, 1, 2}));

    // No hero has this id, so the restart must put something else in the slot.
    Board().mutable_list(0)->set_heroid(5999);
    Restart();
    EXPECT_NE(Board().list(0).heroid(), 5999) << "who draws him would pay for nobody";
}

TEST_F(HeroLotteryModelTest, ABoardEndsInTheVerySecondThatItsTimeIsUp) {
    const int64_t end = Board().refreshtime();
    // A board on which nobody drew gets a new end but keeps its index. After a draw, the end of
    // the day moves the index on and clears the count of rewards.
    Run(day, 1);
    EXPECT_EQ(Board().refreshtime(), end + day);
    EXPECT_EQ(Board().fixedlotteryindex(), 0) << "nobody has drawn from it";
    HeroLotteryModel::DrawOne();
    Run(day, 1);
    EXPECT_EQ(Board().fixedlotteryindex(), 1);
    EXPECT_EQ(HeroLotteryModel::GetHasRewardedCount(), 0);

    HeroLotteryModel::DrawOne();
    Restart(day);
    EXPECT_EQ(Board().fixedlotteryindex(), 2);
    EXPECT_GT(Board().refreshtime(), end + 3 * day - 1);

    // The start far ahead sets an end far ahead. Once the clock is back, about two days after the
    // first end, the board may last one more day at most, which is well below the four days
    // allowed here.
    Restart(400 * day);  // the clock was ahead
    Restart(-400 * day);
    EXPECT_LE(Board().refreshtime(), end + 4 * day);
}

TEST_F(HeroLotteryModelTest, ABoardLastsUntilItsLastGreatHeroIsDrawnAlsoOverARestart) {
    // The refresh is asked for before each draw and must leave the board alone while a great hero
    // remains. It is not asked for after the last one, so the change is left to the restart.
    while (HeroLotteryModel::GetTheRestHighQualityHeroCount() > 0) {
        HeroLotteryModel::JudgeToRefreshMethod();
        ASSERT_EQ(Board().fixedlotteryindex(), 0);
        HeroLotteryModel::DrawOne();
    }
    Restart();
    EXPECT_EQ(Board().fixedlotteryindex(), 1);
    EXPECT_EQ(HeroLotteryModel::GetHasRewardedCount(), 0);
}

TEST_F(HeroLotteryModelTest, LaterBoardsAreChanceAndEveryEighthIsBetter) {
    // The ranges of pieces don't overlap, so (count - 1) / 2 gives the column: 1 and 2 give 0, 3
    // and 4 give 1, 5 and 6 give 2. The single 9 of the second row gives 4. That row has only a
    // weightAddition, and it is expected just when a great board is due.
    BeginWith("LotteryTableData", R"([
        {"id": 1, "weight": 1, "freshCombination": [2002, 2003, 2004],
         "piecesNum": [{"min": 1, "max": 2}, {"min": 3, "max": 4}, {"min": 5, "max": 6}], "purchasePointReward": [1, 2, 3]},
        {"id": 2, "weightAddition": 1000000000, "freshCombination": [2005], "piecesNum": [{"min": 9, "max": 9}],
         "purchasePointReward": [50]}])");
    GoToRandomBoards();
    std::set<std::string> orders;
    for (int i = 0; i < 50; i++) {
        // Read before the refresh, because it decides which row the refresh takes.
        const bool isGreatDue = Board().highqualitycurrentcounts() == 8;
        HeroLotteryModel::DirectRefreshLotteryData(RefreshType::Automatic);
        EXPECT_EQ(Board().tableid(), isGreatDue ? 2 : 1);
        std::string order;
        for (int slot = 0; slot < Board().list_size(); slot++) {
            const auto& item = Board().list(slot);
            EXPECT_EQ(item.field(), slot);
            EXPECT_EQ((item.piecescount() - 1) / 2, isGreatDue ? 4 : item.tablefieldid()) << "the pieces of its column";
            // Joins the columns in slot order, such as "201". Three columns have six orders, and
            // the board with one hero adds "0".
            order += std::to_string(item.tablefieldid());
        }
        orders.insert(order);
    }
    EXPECT_EQ(orders.size(), 7) << "all six orders, and the board with one hero";
}

TEST_F(HeroLotteryModelTest, AnotherBoardTakesItsPrice) {
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 50);
    // The balances run on from case to case: 50 stays, the paid board takes 20, and the advert
    // takes none but raises its own counter. The index moves each time although nobody has drawn,
    // unlike when a board's time runs out.
    struct {
        RefreshType type;
        int64_t banknotes;
        int adverts;
    } const cases[] = {
        {RefreshType::Automatic, 50, 0}, {RefreshType::Paid, 30, 0}, {RefreshType::Advertisement, 30, 1}};
    int index = 0;
    for (const auto& [type, banknotes, adverts] : cases) {
        HeroLotteryModel::DirectRefreshLotteryData(type);
        EXPECT_EQ(Board().fixedlotteryindex(), ++index);
        EXPECT_EQ(Amount(gameNetworkData::Banknote), banknotes);
        EXPECT_EQ(Board().watchedadcount(), adverts);
    }
}
