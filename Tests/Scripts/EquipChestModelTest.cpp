/*
 * Checks how pips become chests, how chests become pieces, and what of it survives a restart. The
 * fixture writes a known board to disk before the stage opens; the tests then set chests, move
 * blocks or press the bar's button and compare EquipChestModel with the player's moves and worn
 * pieces. A chest is spent when its piece is decided on, not when it opens, and several tests rest
 * on that.
 */
#include "Scripts/Game/PlayerData/EquipChestModel.h"

#include "Engine/Device/Files.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Adventure/BoardTest.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/UI/EquipUI/EquipUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

using namespace OrbFramework;
using Game::EquipChestModel;
using Game::EquipModel;
using Game::EquipUICtrl;
using Game::GameMgr;

class EquipChestModelTest : public BoardTest {
public:
    EquipChestModelTest() {
        UIMgr::Initialize(Engine::Camera::Active().front());
        EquipModel::Event_EquipCreated.Add([this](const EquipModel::EquipItemData&) { pieces++; });
        // The board has to be stored before stage.Open() and written out by SaveAll, since
        // RestartFromDisk brings back only what is on disk.
        Save({"43252324", "45534322", "52145245", "34314522", "35155432"});
        PlayerProfile::SaveAll();
    }
    void OpenBar(int chests) {
        EquipChestModel::SetChests(chests);
        stage.Open();
    }
    void PressButton() const { stage.board->boxProgressItem->BoxTipButton->Click(); }
    // The stronger piece is worn, the other one dismantled, which may bring a level.
    static void Decide() {
        EquipUICtrl::instance->AutoEquipLogic();
        while (UIMgr::IsOpen("UpGradeLevelUI")) UIMgr::HideUI("UpGradeLevelUI");
    }
    // As a player from before the record knew chests.
    void RestartWithPreferences(int pips, int chests) {
        PlayerProfile::SaveGridMapBoxProgress(pips);
        PlayerProfile::SaveGridMapBoxStageCount(chests);
        // Takes the chest state out of the record, so that Restart has to fall back on the two
        // preferences; a record that has it wins over them.
        Game().DiscardUnknownFields();
        Restart();
    }

    // Moves, pips, chests and pieces.
    using Holdings = std::vector<int64_t>;
    static Holdings Held() {
        return {BoardStage::Boxes(), EquipChestModel::Pips(), EquipChestModel::Chests(),
                EquipModel::EquipData().equips_size()};
    }
    // Drops the board without saving, loads what is on disk and opens the stage again. The test
    // goes on from that reloaded state.
    Holdings HeldAfterAKill() {
        Engine::Scene::DestroyNow(&stage.board->Owner());
        RestartFromDisk();
        stage.Open();
        return Held();
    }
    int pieces = 0;
};

TEST_F(EquipChestModelTest, TenPipsMakeTheFirstChestAndNineEachFurtherOne) {
    // A full bar of ten leaves one pip behind, so nine more fill it again: chests come at pips 10
    // and 19, and one pip remains.
    std::vector<int> chests;
    for (int i = 0; i < 19; i++) {
        const int before = EquipChestModel::Chests();
        EquipChestModel::AddPip();
        if (EquipChestModel::Chests() > before) chests.push_back(i + 1);
    }
    EXPECT_EQ(chests, (std::vector{10, 19}));
    EquipChestModel::EndMove();
    EXPECT_EQ(EquipChestModel::Chests(), 2);
    EXPECT_EQ(EquipChestModel::Pips(), 1);
}

TEST_F(EquipChestModelTest, OldSavesKeepTheirChests) {
    constexpr int largest = std::numeric_limits<int>::max();
    // 25 pips are two chests of nine with 7 left over, and 1 + 2 = 3 chests.
    RestartWithPreferences(25, 1);
    EXPECT_EQ(EquipChestModel::Chests(), 3) << "a surplus of pips makes chests";
    EXPECT_EQ(EquipChestModel::Pips(), 7);
    PlayerProfile::SaveGridMapBoxStageCount(50);
    Restart();
    EXPECT_EQ(EquipChestModel::Chests(), 3) << "from now on the record counts";

    // Turned into chests at nine pips each, this would be over 238 million.
    RestartWithPreferences(largest, largest);
    EXPECT_LT(EquipChestModel::Chests(), 2000) << "a damaged save holds nothing up";
    RestartWithPreferences(-largest, -largest);
    EXPECT_EQ(EquipChestModel::Chests(), 0);
}

TEST_F(EquipChestModelTest, AKillLeavesMovesChestsAndPiecesOfOneMoment) {
    OpenBar(3);
    PressButton();
    Decide();
    const Holdings decided = Held();
    // 300 moves, no pips, 3 - 1 chests and one worn piece. No SaveData comes before the kill, so
    // the decision itself has to save.
    EXPECT_EQ(decided, (Holdings{300, 0, 2, 1}));
    EXPECT_EQ(HeldAfterAKill(), decided);

    GridMapMgr::MoveBlockPair({3, 1}, {2, 1});
    Run(.55);
    ASSERT_GT(EquipChestModel::Pips(), 0);
    // Saved while the move still runs: its pips are already on the bar, but neither they nor the
    // move may reach the disk before it is paid for.
    GameMgr::SaveData();
    EXPECT_EQ(HeldAfterAKill(), decided) << "a move counts when it is paid";

    GridMapMgr::MoveBlockPair({3, 1}, {2, 1});
    Run(.3);
    WaitUntilStill();
    const Holdings moved = Held();
    const Rows board = Read();
    EXPECT_EQ(HeldAfterAKill(), decided) << "nothing was saved";
    EXPECT_NE(Read(), board);

    GridMapMgr::MoveBlockPair({3, 1}, {2, 1});
    Run(.3);
    WaitUntilStill();
    GameMgr::SaveData();
    const Holdings saved = Held();
    const Rows savedBoard = Read();
    EXPECT_EQ(saved[0], moved[0]);
    EXPECT_EQ(HeldAfterAKill(), saved);
    EXPECT_EQ(Read(), savedBoard);

    // None of the four values may depend on the preferences file once they are in the record.
    Engine::Files::Replace(folder / "preferences.json", "damaged");
    EXPECT_EQ(HeldAfterAKill(), saved);
}

TEST_F(EquipChestModelTest, TheButtonOpensOneChestOrTheirLevel) {
    OpenBar(1);
    PressButton();
    EXPECT_EQ(pieces, 1);
    EXPECT_FALSE(UIMgr::IsOpen("ChestLvUpUI"));
    Decide();
    EXPECT_EQ(EquipChestModel::Chests(), 0);
    PressButton();
    EXPECT_EQ(pieces, 1);
    EXPECT_TRUE(UIMgr::IsOpen("ChestLvUpUI"));
}

TEST_F(EquipChestModelTest, AChestOfTheRunningMoveOpensWhenTheMoveIsPaidFor) {
    OpenBar(0);
    // Nine pips are one short of the first chest, so the next pip of the move fills the bar while
    // blocks are still falling.
    for (int pip = 0; pip < 9; pip++) EquipChestModel::AddPip();
    EquipChestModel::EndMove();
    const int64_t before = BoardStage::Boxes();
    Game::GridMapMgr::MoveBlockPair({3, 1}, {2, 1});
    Run(.55);
    ASSERT_EQ(EquipChestModel::Chests(), 1) << "the blocks still fall";
    PressButton();
    EXPECT_FALSE(EquipChestModel::Offered());
    Run(5);
    EXPECT_TRUE(EquipChestModel::Offered());
    EXPECT_EQ(BoardStage::Boxes(), before - 1);
}

TEST_F(EquipChestModelTest, TenChestsOpenOneAfterAnother) {
    OpenBar(9);
    EquipChestModel::EndMove();
    EXPECT_EQ(pieces, 0);
    EquipChestModel::SetChests(12);
    EquipChestModel::EndMove();
    // Ten chests open in a row once a move ends with at least ten; nine opened none. Each stays
    // counted until its piece is decided on. The limit of 20 only stops an endless loop.
    for (int decided = 0; UIMgr::IsOpen("EquipUI"); decided++) {
        ASSERT_LT(decided, 20);
        EXPECT_EQ(EquipChestModel::Chests(), 12 - decided) << "a chest is spent with the decision";
        Decide();
    }
    EXPECT_EQ(pieces, 10);
    EXPECT_EQ(EquipChestModel::Chests(), 2);
}

TEST_F(EquipChestModelTest, ABoardThatPlaysByItselfDecidesToo) {
    OpenBar(12);
    stage.SetBoxes(0);
    GridMapMgr::autoMerge = true;
    EquipChestModel::EndMove();
    for (int i = 0; i < 60 && EquipChestModel::Chests() > 2; i++) {
        Run(.5);
        if (UIMgr::IsOpen("UpGradeLevelUI")) UIMgr::HideUI("UpGradeLevelUI");
    }
    EXPECT_EQ(EquipChestModel::Chests(), 2);
}

TEST_F(EquipChestModelTest, AChestWithoutADecisionIsKept) {
    OpenBar(12);
    EquipChestModel::EndMove();
    UIMgr::HideAllUI();
    EXPECT_EQ(pieces, 1) << "the run has ended";
    EXPECT_EQ(EquipChestModel::Chests(), 12);
    PressButton();
    EXPECT_EQ(pieces, 1) << "it holds what it held before";
    // Compared as text after the restart, to show that the offered piece is stored and not drawn
    // again.
    const std::string piece = EquipChestModel::Offered()->DebugString();
    GameMgr::SaveData();
    HeldAfterAKill();
    PressButton();
    EXPECT_EQ(EquipChestModel::Offered()->DebugString(), piece);
    Decide();
    EXPECT_FALSE(UIMgr::IsOpen("EquipUI"));
    EXPECT_EQ(EquipChestModel::Chests(), 11);
}

TEST_F(EquipChestModelTest, AMoveEndsAlsoWhenAChestCannotOpen) {
    BeginWith("TreasureOutputTableData", "[]");
    stage.SetBoxes(300);
    OpenBar(10);
    // With an empty table the run of ten fails when it opens a chest. The error must not keep the
    // move from completing, which Event_EliminationCompleted shows, nor cost a chest.
    ExpectError("TreasureOutputTableData has no row 1");
    int ended = 0;
    GridMapMgr::Event_EliminationCompleted.Add([&] { ended++; });
    GridMapMgr::MoveBlockPair({3, 1}, {2, 1});
    Run(.3);
    WaitUntilStill();
    EXPECT_EQ(ended, 1);
    EXPECT_GE(EquipChestModel::Chests(), 10);
}
