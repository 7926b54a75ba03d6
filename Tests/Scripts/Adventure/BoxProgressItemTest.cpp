/*
 * Plays the chest bar of the merge board: pips add up to chests, and an opened chest yields a
 * piece of equipment that waits for a decision. OpenBar writes both counters to the profile before
 * the stage opens, because the bar takes its start values from there. Tests then feed it pips,
 * click its button or start the run of ten chests. Decide settles the piece on show, and with that
 * the chest is spent.
 */
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Adventure/BoardTest.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/UI/EquipUI/EquipUICtrl.h"

using namespace OrbFramework;
using Game::BoxProgressItem;
using Game::EquipModel;
using Game::EquipUICtrl;

class BoxProgressItemTest : public BoardTest {
public:
    BoxProgressItemTest() {
        UIMgr::Initialize(Engine::Camera::Active().front());
        // Counts a piece when it is created, which is before the decision, so its chest may still
        // be in StageCount.
        EquipModel::Event_EquipCreated.Add([this](const EquipModel::EquipItemData&) { pieces++; });
    }
    BoxProgressItem& OpenBar(int progress, int chests) {
        PlayerProfile::SaveGridMapBoxProgress(progress);
        PlayerProfile::SaveGridMapBoxStageCount(chests);
        stage.Open();
        return *stage.board->boxProgressItem;
    }
    // The stronger piece is worn, the other one dismantled, which may bring a level.
    static void Decide() {
        EquipUICtrl::instance->AutoEquipLogic();
        while (UIMgr::IsOpen("UpGradeLevelUI")) UIMgr::HideUI("UpGradeLevelUI");
    }
    int pieces = 0;
};

TEST_F(BoxProgressItemTest, TenPipsMakeTheFirstChestAndNineEachFurtherOne) {
    BoxProgressItem& bar = OpenBar(0, 0);
    std::vector<int> chests;
    // Ten pips give a chest and take 9 off: 1 stays, and nine more reach 10 again at pip 19.
    for (int i = 0; i < 19; i++)
        if (bar.RefreshBoxProgress(1)) chests.push_back(i + 1);
    EXPECT_EQ(chests, (std::vector{10, 19}));
    EXPECT_EQ(bar.StageCount(), 2);
    EXPECT_EQ(PlayerProfile::LoadGridMapBoxProgress(), 1);
    EXPECT_EQ(PlayerProfile::LoadGridMapBoxStageCount(), 2);
}

TEST_F(BoxProgressItemTest, TurnsASavedSurplusIntoChests) {
    // 25 - 9 = 16 and 16 - 9 = 7, so two chests join the saved one; 7 is below 10 and stays.
    EXPECT_EQ(OpenBar(25, 1).StageCount(), 3);
    EXPECT_EQ(PlayerProfile::LoadGridMapBoxProgress(), 7);
}

TEST_F(BoxProgressItemTest, ADamagedSaveHoldsNothingUp) {
    constexpr int largest = std::numeric_limits<int>::max();
    EXPECT_LT(OpenBar(largest, largest).StageCount(), 2000);
    // The first board has to go before OpenBar builds another from the new counters.
    Engine::Scene::DestroyNow(&stage.board->Owner());
    EXPECT_EQ(OpenBar(-largest, -largest).StageCount(), 0);
}

TEST_F(BoxProgressItemTest, TheButtonOpensOneChestOrTheirLevel) {
    BoxProgressItem& bar = OpenBar(0, 1);
    bar.BoxTipButton->Click();
    EXPECT_EQ(pieces, 1);
    EXPECT_FALSE(UIMgr::IsOpen("ChestLvUpUI"));
    Decide();
    EXPECT_EQ(bar.StageCount(), 0);
    bar.BoxTipButton->Click();
    EXPECT_EQ(pieces, 1);
    EXPECT_TRUE(UIMgr::IsOpen("ChestLvUpUI"));
}

TEST_F(BoxProgressItemTest, TenChestsOpenOneAfterAnother) {
    BoxProgressItem& bar = OpenBar(0, 9);
    bar.CheckMergeOverCreateEquip();
    EXPECT_EQ(pieces, 0);
    bar.SetStageCount(12);
    bar.CheckMergeOverCreateEquip();
    // Nine chests were too few to start the run. From 12 it opens ten and leaves 2; the limit of
    // 20 stops a run that doesn't end.
    for (int decided = 0; UIMgr::IsOpen("EquipUI"); decided++) {
        ASSERT_LT(decided, 20);
        EXPECT_EQ(bar.StageCount(), 12 - decided) << "a chest is spent with the decision";
        Decide();
    }
    EXPECT_EQ(pieces, 10);
    EXPECT_EQ(bar.StageCount(), 2);
}

TEST_F(BoxProgressItemTest, AChestWithoutADecisionIsKept) {
    BoxProgressItem& bar = OpenBar(0, 12);
    bar.CheckMergeOverCreateEquip();
    // Closing the window decides nothing, so the piece exists but its chest isn't paid for.
    UIMgr::HideAllUI();
    EXPECT_EQ(pieces, 1) << "the run has ended";
    EXPECT_EQ(bar.StageCount(), 12);
    bar.CheckCreateOneEquip();
    Decide();
    EXPECT_FALSE(UIMgr::IsOpen("EquipUI"));
    EXPECT_EQ(bar.StageCount(), 11);
}

TEST_F(BoxProgressItemTest, AMoveEndsAlsoWhenAChestCannotOpen) {
    BeginWith("TreasureOutputTableData", "[]");
    stage.SetBoxes(300);
    Save({"43252324", "45534322", "52145245", "34314522", "35155432"});
    BoxProgressItem& bar = OpenBar(0, 10);
    ExpectError("TreasureOutputTableData has no row 1");
    int ended = 0;
    GridMapMgr::Event_EliminationCompleted.Add([&] { ended++; });
    // Brings the 1 from (3, 1) under the 1 at (2, 2) and above the one at (2, 0), a line of three.
    GridMapMgr::MoveBlockPair({3, 1}, {2, 1});
    Run(.3);
    WaitUntilStill();
    EXPECT_EQ(ended, 1);
    EXPECT_GE(bar.StageCount(), 10);
}
