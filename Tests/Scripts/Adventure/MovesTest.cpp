/*
 * Plays whole moves on laid-out boards and compares the cells with pictures of what should be
 * left. A move enters through simulated touches (Swap, Tap) or straight through
 * GridMapMgr::MoveBlockPair, which leaves gesture handling out. The clock then runs for a fixed
 * time, so that Read catches a certain stage of the exchange, the eating or the fall;
 * WaitUntilStill is for the state after the last chain. The count of boxes tells whether a move
 * was paid for. GridMapMgr is static and outlives a board, which is why some tests destroy one
 * board and open another.
 */
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Adventure/BoardTest.h"
#include "Scripts/Game/Adventure/EatCubeEffect_Skeletal.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

using Game::CommonHintType;
using Game::CommonHintUICtrl;
using OrbFramework::PlayerProfile;
using OrbFramework::UIMgr;
using Rows = BoardTest::Rows;

// No exchange makes a line here.
static const Rows stuck = {"45123451", "23451234", "51234512", "34512345", "12345123"};

class MovesTest : public BoardTest {};

// ---- swaps ----

TEST_F(MovesTest, ExchangesBackWhatMakesNoLine) {
    // Row 2 from the top is also y = 2, as the board has five rows. Exchanging its 2 and 3 turns
    // "51234512" into "51324512".
    Open(stuck);
    Swap({2, 2}, {3, 2});
    EXPECT_EQ(Read()[2], "51324512");
    EXPECT_FALSE(GridMapMgr::IsMoveAble());
    Run(.25);
    // The cells already hold their old blocks while the pictures still glide, so Read alone
    // doesn't tell that the move is over; IsMoveAble does.
    EXPECT_EQ(Read(), stuck);
    EXPECT_FALSE(GridMapMgr::IsMoveAble()) << "they are still on their way back";
    Run(.25);
    EXPECT_TRUE(GridMapMgr::IsMoveAble());
    EXPECT_EQ(stage.Boxes(), 300);
}

TEST_F(MovesTest, BlocksGlideFromWhereTheyWere) {
    Open(stuck);
    // One neighbour to the side and one above, as the two directions use different coordinates.
    for (Point neighbour : {Point(3, 2), Point(2, 3)}) {
        GridMapMgr::MoveBlockPair({2, 2}, neighbour);
        RunFrame();
        // The neighbour's cell already owns the dragged block after one frame, but its picture
        // must still be within 10 units of where it began.
        Engine::Vector2 place = Game::Board::GetEntity(neighbour)->GetTransform().LocalPosition();
        EXPECT_LT((place - GridMapMgr::Coordinate2LocalPosition({2, 2})).Length(), 10) << neighbour.ToString();
        // Long enough for the way there and back, so that the next exchange starts on a resting
        // board.
        Run(.6);
    }
}

TEST_F(MovesTest, NeedsABoxForADragAndSaysSoOnce) {
    Open(stuck);
    stage.SetBoxes(0);
    // Starts and ends below the board, where no cell lies. It must not bring the message, or the
    // count after the real drag would be 2.
    Swap({2, -2}, {3, -2});
    EXPECT_EQ(toasts.size(), 0u) << "that was no block";
    // The finger moves in three steps during this drag, yet the message comes once.
    Swap({2, 2}, {3, 2});
    EXPECT_EQ(Read(), stuck);
    EXPECT_EQ(toasts.size(), 1u);
}

TEST_F(MovesTest, ATouchThatClosesAWindowMovesNothing) {
    const Rows rows = {"45123451", "23451234", "51B34512", "34512345", "12345123"};
    Open(rows);
    UIMgr::Initialize(Engine::Camera::Active().front());
    // Two gestures that could play on a free board: a short slide on a plain block, and a tap on
    // the bomb, which would fire it.
    for (auto [cell, slide] : {std::pair(Point(5, 2), 13.f), std::pair(Point(2, 2), 0.f)}) {
        Tap({6, 1});
        auto* window = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_Text});
        window->Owner().FindDescendant("commonHint_Text")->SetActive(false);  // a tap beside it closes the window
        Run(.5);
        const Engine::Vector2 start = BoardStage::PlaceOf(cell), end = start + Engine::Vector2{slide, 0};
        // The whole gesture belongs to the window that its beginning closes; neither the movement
        // nor the release may reach the board afterwards.
        Touch(Engine::TouchPhase::Began, start);
        Touch(Engine::TouchPhase::Moved, end);
        Touch(Engine::TouchPhase::Ended, end);
        EXPECT_FALSE(UIMgr::IsOpen<CommonHintUICtrl>());
        EXPECT_EQ(Read(), rows) << slide;
    }
}

// An exchange and the board around it. Points count y from the bottom while rows are written from
// the top: (4, 1) is the character before[3][4].
struct Move {
    const char* name;
    Rows before;
    Point from, to;
    Rows after;  // when the exchange has ended
    friend void PrintTo(const Move& move, std::ostream* out) { *out << move.name; }
};

class RunsTest : public BoardTest, public testing::WithParamInterface<Move> {};

// Reads the board right after the exchange is decided, when the line is being eaten but nothing
// has fallen yet. The special block already stands in the cell the dragged block went to.
TEST_P(RunsTest, LeaveTheirSpecialBlock) {
    Open(GetParam().before);
    SwapAndWait(GetParam().from, GetParam().to);
    EXPECT_EQ(Read(), GetParam().after);
}

// The block depends on the line and, for four, on the direction of the drag. A level exchange that
// completes four in a column leaves R, an upright one that completes four in a row leaves C. Five
// leave A. Lines that cross leave B, even if one of them has four. In "Three", the 1 from (4, 1)
// comes down to (4, 0) and "35114432" becomes "35111432"; three leave nothing.
INSTANTIATE_TEST_SUITE_P(Board, RunsTest,
                         testing::Values(Move{"Three",
                                              {"43552324", "45254322", "52535245", "34341522", "35114432"},
                                              {4, 1},
                                              {4, 0},
                                              {"43552324", "45254322", "52535245", "34344522", "35xxx432"}},
                                         Move{"FourByALevelExchange",
                                              {"54235442", "23155253", "44514544", "24124335", "42143232"},
                                              {3, 2},
                                              {2, 2},
                                              {"54235442", "23x55253", "44R54544", "24x24335", "42x43232"}},
                                         Move{"FourByAnUprightExchange",
                                              {"53534332", "35432454", "23542533", "35124325", "11212422"},
                                              {2, 1},
                                              {2, 0},
                                              {"53534332", "35432454", "23542533", "35224325", "xxCx2422"}},
                                         Move{"Five",
                                              {"55353433", "23543245", "32354253", "23122432", "11511242"},
                                              {2, 1},
                                              {2, 0},
                                              {"55353433", "23543245", "32354253", "23522432", "xxAxx242"}},
                                         Move{"CrossingThrees",
                                              {"24433432", "35134524", "33155452", "11512543", "33425523"},
                                              {3, 1},
                                              {2, 1},
                                              {"24433432", "35x34524", "33x55452", "xxB52543", "33425523"}},
                                         Move{"FourCrossingThree",
                                              {"55234343", "32155324", "43152425", "11313243", "22135524"},
                                              {3, 1},
                                              {2, 1},
                                              {"55234343", "32x55324", "43x52425", "xxB33243", "22x35524"}}),
                         [](const auto& info) { return info.param.name; });

// ---- special blocks ----

struct Combination {
    const char* name;
    char dragged, other;  // from (3, 2) to (4, 2)
    double seconds;       // until all that it hits is being eaten, or gone
    // "x" for a cell that is being eaten or is empty already, "." for one that is untouched.
    Rows hit;
    friend void PrintTo(const Combination& combination, std::ostream* out) { *out << combination.name; }
};

class CombinationsTest : public BoardTest, public testing::WithParamInterface<Combination> {};

TEST_P(CombinationsTest, EatTogether) {
    Rows rows = {"34244251", "43553232", "43255422", "54434334", "13242432"};
    // Rows count from the top, but index 2 is the middle one, so these are the cells (3, 2) and
    // (4, 2).
    rows[2][3] = GetParam().dragged, rows[2][4] = GetParam().other;
    Save(rows);
    stage.Open();
    GridMapMgr::MoveBlockPair({3, 2}, {4, 2});
    // The exchange is decided after about .26 s; what a combination needs beyond that comes on
    // top.
    Run(.27 + GetParam().seconds);
    Rows seen = Read();
    // Reduces the picture to hit or not hit, as some cells may be gone while others are still
    // being eaten.
    for (std::string& row : seen)
        for (char& sign : row) sign = sign == 'x' || sign == '-' ? 'x' : '.';
    EXPECT_EQ(seen, GetParam().hit);
    WaitUntilStill();
    // The combination costs one box, however many blocks it eats.
    EXPECT_EQ(stage.Boxes(), 299);
}

static const Rows whole(5, "xxxxxxxx");
// Shapes are centred on (4, 2), where the dragged block lands. Two bombs reach three cells along
// the row and the column: x from 1 to 7. A colour block with a plain 5 takes the 5s and itself;
// the 5 has moved to (3, 2) by then, hence the pair in the middle row.
INSTANTIATE_TEST_SUITE_P(
    Board, CombinationsTest,
    testing::Values(
        Combination{"LineAndLine", 'C', 'R', 0, {"....x...", "....x...", "xxxxxxxx", "....x...", "....x..."}},
        Combination{"BombAndColumn", 'B', 'C', 0, {"...xxx..", "...xxx..", "...xxx..", "...xxx..", "...xxx.."}},
        Combination{"BombAndRow", 'B', 'R', 0, {"........", "xxxxxxxx", "xxxxxxxx", "xxxxxxxx", "........"}},
        Combination{"BombAndBomb", 'B', 'B', 0, {"....x...", "....x...", ".xxxxxxx", "....x...", "....x..."}},
        Combination{"ColourAndLine", 'A', 'C', 1, {"...xxx..", "xxxxxxxx", "xxxxxxxx", "xxxxxxxx", "...xxx.."}},
        Combination{"ColourAndPlain", 'A', '5', 0, {"......x.", "..xx....", "...xx...", "x.......", "........"}},
        Combination{"ColourAndColour", 'A', 'A', 0, whole}),
    [](const auto& info) { return info.param.name; });

TEST_F(MovesTest, AColourAndABombTurnItsColourIntoBombs) {
    Open({"34244251", "43553232", "432AB422", "54434334", "13242432"});
    GridMapMgr::MoveBlockPair({3, 2}, {4, 2});
    Run(.8);
    // The bomb has colour 1, so the 1s at (7, 4) and (0, 0) become bombs too. The bomb itself now
    // stands at (3, 2), and the colour block at (4, 2) is used up.
    EXPECT_EQ(Read(), (Rows{"3424425B", "43553232", "432B-422", "54434334", "B3242432"}));
    Run(.2);
    EXPECT_EQ(SignOf(Game::Board::GetEntity({0, 0})), 'x') << "they go off together";
    WaitUntilStill();
}

TEST_F(MovesTest, ATapFiresABlockAlsoWithoutBoxes) {
    Open({"34244251", "43553232", "43R55422", "54434334", "13242432"});
    stage.SetBoxes(0);
    int fired = 0;
    // Counts how often a special block is reported as fired; the plain blocks in its row must not
    // add to it.
    GridMapMgr::activeSpecialBlock.Add([&] { fired++; });
    Tap({2, 2});
    EXPECT_EQ(Read()[2], "xxxxxxxx");
    EXPECT_EQ(fired, 1);
    WaitUntilStill();
    // Firing by a tap is free, so the count stays at 0 and doesn't turn negative.
    EXPECT_EQ(stage.Boxes(), 0);
}

TEST_F(MovesTest, ABombEatsRingByRing) {
    Open({"34244251", "43553232", "43255422", "54434334", "B3242432"});
    Tap({0, 0});
    // About .74 s after the tap the bomb's own cell is a gap, while its two neighbours in the row
    // are still being eaten.
    Run(.58 + .2 - .04);
    EXPECT_EQ(Read()[4].substr(0, 3), "-xx") << "only the bomb itself is gone";
    Run(.05);
    // A moment later the block two cells away is still there and being eaten.
    EXPECT_EQ(Game::Board::GetEntity({2, 0})->IsEating(), true);
    WaitUntilStill();
}

// ---- the end of a move ----

TEST_F(MovesTest, FillsGapsFromAboveAndEndsOnce) {
    Open({"43252324", "45534322", "52145245", "34314522", "35155432"});
    int ended = 0;
    std::vector<int> matches;
    GridMapMgr::Event_EliminationCompleted.Add([&] { ended++; });
    GridMapMgr::OnMatch.Add([&](int count) { matches.push_back(count); });
    std::string saved = PlayerProfile::LoadMapGridData();
    // The 1 from (3, 1) completes a column of three at x = 2, from y = 0 to 2. The blocks at y = 3
    // and 4 will fall by three, and three new ones are needed above them.
    SwapAndWait({3, 1}, {2, 1});
    Run(.22);
    const GridItem &fallen = *Game::Board::GetEntity({2, 0}), &born = *Game::Board::GetEntity({2, 2});
    // Cells at y = 0 to 4 are on the board, so the first new block starts at y = 5 and falls to y
    // = 2.
    EXPECT_EQ(fallen.droppingFrom, Point(2, 3));
    EXPECT_EQ(born.droppingFrom, Point(2, 5)) << "new ones start above the board";
    // Saving is refused until the board rests; otherwise half-fallen blocks would be written over
    // the last good state.
    GridMapMgr::SaveGridMapCacheData();
    EXPECT_EQ(PlayerProfile::LoadMapGridData(), saved) << "no board while blocks fall";
    WaitUntilStill();
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(stage.Boxes(), 299);
    GridMapMgr::SaveGridMapCacheData();
    EXPECT_NE(PlayerProfile::LoadMapGridData(), saved);
    // New blocks may form further lines, so the number of reports is open. Their counts must run
    // 1, 2, 3 without a gap or a repeat.
    for (int i = 0; i < std::ssize(matches); i++) EXPECT_EQ(matches[static_cast<size_t>(i)], i + 1);
}

TEST_F(MovesTest, WhatFallsIntoALineIsEatenToo) {
    Open({"43343452", "23245545", "55352254", "54134552", "11445334"});
    std::vector<int> matches;
    GridMapMgr::OnMatch.Add([&](int count) { matches.push_back(count); });
    // The 1 comes down and completes "111" at the left of the bottom row. Above those cells stand
    // 5, 4 and 4, and a 4 lies at (3, 0): after the fall the row begins with "5444", and the three
    // 4s are eaten.
    SwapAndWait({2, 1}, {2, 0});
    Run(.5);
    EXPECT_EQ(Read()[4].substr(0, 4), "5xxx");
    EXPECT_EQ(matches, std::vector{1});
    WaitUntilStill();
    // The chain belongs to the same move and costs nothing extra.
    EXPECT_EQ(stage.Boxes(), 299);
}

// ---- no move ----

TEST_F(MovesTest, ReshufflesABoardWithoutMoves) {
    Open(stuck);
    Swap({2, 2}, {3, 2});
    // The failed exchange is over by now, but the reshuffle still keeps the board closed.
    Run(1.7);
    EXPECT_FALSE(GridMapMgr::IsMoveAble());
    WaitUntilStill();
    // A usable result offers a move and has no line lying ready, which would be eaten without a
    // move.
    EXPECT_TRUE(GridMapMgr::Help());
    EXPECT_FALSE(GridMapMgr::IsHaveLine());
    EXPECT_EQ(stage.Boxes(), 300);
}

// One cell is open, so that nothing can be exchanged once its block was fired.
TEST_F(MovesTest, NoticesAfterATapThatNoMoveIsLeft) {
    Open({"C#######", "########", "########", "########", "########"});
    Tap({0, 4});
    WaitUntilStill();
    // The message comes well after the board rests, so coming to rest isn't enough to see it.
    Run(6.5);
    EXPECT_EQ(toasts.size(), 1u);
}

TEST_F(MovesTest, AutoMergeReshufflesAndPlaysOn) {
    Open(stuck);
    stage.board->Owner().FindDescendant("autoMergeToggle")->Get<Engine::Toggle>()->SetOn(true);
    Run(20);
    // Fewer than 299 means at least two paid moves, although the board had none to offer at first.
    EXPECT_LT(stage.Boxes(), 299);
}

TEST_F(MovesTest, AutoMergeNeedsABoxAndTellsWhereToGetOne) {
    Open(stuck);
    UIMgr::Initialize(Engine::Camera::Active().front());
    stage.SetBoxes(0);
    auto* toggle = stage.board->Owner().FindDescendant("autoMergeToggle")->Get<Engine::Toggle>();
    // Without a box the toggle jumps back by itself, and a window names the missing item.
    toggle->SetOn(true);
    EXPECT_FALSE(toggle->IsOn());
    EXPECT_FALSE(GridMapMgr::autoMerge);
    EXPECT_EQ(CommonHintUICtrl::Instance->ItemWithSources(), gameNetworkData::Box);
}

TEST_F(MovesTest, AutoMergeSwitchesItselfOffWithTheLastBox) {
    Open({"43252324", "45534322", "52145245", "34314522", "35155432"});
    stage.SetBoxes(1);
    auto* toggle = stage.board->Owner().FindDescendant("autoMergeToggle")->Get<Engine::Toggle>();
    toggle->SetOn(true);
    // The only box pays for one move; the toggle then goes off and the last message gives the
    // reason.
    Run(12);
    EXPECT_EQ(stage.Boxes(), 0);
    EXPECT_FALSE(toggle->IsOn());
    EXPECT_EQ(toasts.back(), OrbFramework::L10Mgr::GetText(OrbFramework::Texts::autoOutOfParcels));
}

TEST_F(MovesTest, HintsAreForTheFinger) {
    // One open row. In the first, exchanging the 2 and the 1 at its right gives "1112". In the
    // second, C has colour 1 and stands in the same place, yet no hint is given.
    for (auto [row, isPlayable] : {std::pair("11213454", true), std::pair("112C3454", false)}) {
        Open({row, "########", "########", "########", "########"});
        EXPECT_EQ(GridMapMgr::Help(), isPlayable) << row;
        Engine::Scene::DestroyNow(&stage.board->Owner());
    }
}

// ---- between two starts ----

TEST_F(MovesTest, BlastsBelongToTheBoardOfTheirLogin) {
    for (int login = 1; login <= 2; login++) {
        Open({"34244251", "43553232", "4325B422", "52434334", "13242532"});
        Tap({4, 2});
        Run(.3);
        // The second pass matters: the effects of the first board went with it, so the blast needs
        // one under the new board.
        EXPECT_TRUE(stage.board->Owner().GetInChildren<Game::EatCubeEffect_Skeletal>()) << login;
        WaitUntilStill();
        Engine::Scene::DestroyNow(&stage.board->Owner());
    }
}

TEST_F(MovesTest, AutoMergePlaysForNobodyWhoDidntAskForIt) {
    Open(stuck);
    stage.board->Owner().FindDescendant("autoMergeToggle")->Get<Engine::Toggle>()->SetOn(true);
    EXPECT_TRUE(GridMapMgr::autoMerge);
    // The flag is static and would survive the board, so the next one has to start with it
    // cleared.
    Engine::Scene::DestroyNow(&stage.board->Owner());
    Open(stuck);  // after the next login
    EXPECT_FALSE(GridMapMgr::autoMerge);
}

TEST_F(MovesTest, TheBoardComesBackAsItWasSaved) {
    // Covers the four special kinds: Save stores C, R, B and A as 2, 3, 5 and 6, and SignOf turns
    // these numbers back into letters.
    Rows rows = {"34244251", "43553232", "4A25B422", "5C434334", "13242R32"};
    Open(rows);
    EXPECT_EQ(Read(), rows);
}

TEST_F(MovesTest, AFreshBoardTakesThePlaceOfABrokenOne) {
    // Text that isn't JSON, a list without cells, and a cell far outside the board. A board
    // without gaps has to come out of each.
    for (const char* text : {"no board", "[]", R"([{"x":99,"y":0,"entityId":10001}])"}) {
        PlayerProfile::SaveMapGridData(text);
        stage.Open();
        for (const std::string& row : Read()) EXPECT_EQ(row.find('-'), row.npos) << text;
        Engine::Scene::DestroyNow(&stage.board->Owner());
    }
}
