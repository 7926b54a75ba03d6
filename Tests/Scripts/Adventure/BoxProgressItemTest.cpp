#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Adventure/BoardTest.h"
#include "Scripts/Game/PlayerData/EquipModel.h"

#include <fstream>

using namespace OrbFramework;
using Game::BoxProgressItem;
using Game::EquipModel;

namespace {

// Stands in for the screen that shows a new piece.
class PieceUICtrl : public UIBase {
    BOOST_DESCRIBE_CLASS(PieceUICtrl, (UIBase), (), (), ())
};
REGISTER_COMPONENT(PieceUICtrl)

}

class BoxProgressItemTest : public BoardTest {
public:
    BoxProgressItemTest() {
        EquipModel::Event_EquipCreated.Add([this](const EquipModel::EquipItemData&) { pieces++; });
    }
    BoxProgressItem& OpenBar(int progress, int chests) {
        PlayerProfile::SaveGridMapBoxProgress(progress);
        PlayerProfile::SaveGridMapBoxStageCount(chests);
        stage.Open();
        return *stage.board->boxProgressItem;
    }
    // Puts the stand-in where the game looks for the screen.
    void PrepareScreen() {
        std::filesystem::create_directories(folder / "content/Views");
        std::ofstream(folder / "content/Views/EquipUI.json") << R"({"Canvas": {}, "PieceUICtrl": {}})";
        std::ofstream(folder / "content/resIni.txt") << *Engine::Assets::ReadFile("resIni.txt") << "EquipUI|Views\n";
        Engine::Assets::OpenFolder(folder / "content");
        ResMgr::Initialize();
    }
    int pieces = 0;
};

TEST_F(BoxProgressItemTest, TenPipsMakeTheFirstChestAndNineEachFurtherOne) {
    BoxProgressItem& bar = OpenBar(0, 0);
    std::vector<int> chests;
    for (int i = 0; i < 19; i++)
        if (bar.RefreshBoxProgress(1)) chests.push_back(i + 1);
    EXPECT_EQ(chests, (std::vector{10, 19}));
    EXPECT_EQ(bar.StageCount(), 2);
    EXPECT_EQ(PlayerProfile::LoadGridMapBoxProgress(), 1);
    EXPECT_EQ(PlayerProfile::LoadGridMapBoxStageCount(), 2);
}

TEST_F(BoxProgressItemTest, TurnsASavedSurplusIntoChests) {
    EXPECT_EQ(OpenBar(25, 1).StageCount(), 3);
    EXPECT_EQ(PlayerProfile::LoadGridMapBoxProgress(), 7);
}

TEST_F(BoxProgressItemTest, TheButtonOpensOneChestOrTheirLevel) {
    BoxProgressItem& bar = OpenBar(0, 1);
    bar.BoxTipButton->Click();
    EXPECT_EQ(bar.StageCount(), 0);
    EXPECT_EQ(pieces, 1);
    EXPECT_FALSE(UIMgr::IsOpen("ChestLvUpUI"));
    bar.BoxTipButton->Click();
    EXPECT_EQ(pieces, 1);
    EXPECT_TRUE(UIMgr::IsOpen("ChestLvUpUI"));
}

TEST_F(BoxProgressItemTest, TenChestsOpenOneAfterAnother) {
    PrepareScreen();
    BoxProgressItem& bar = OpenBar(0, 9);
    bar.CheckMergeOverCreateEquip();
    EXPECT_EQ(pieces, 0);
    bar.SetStageCount(12);
    bar.CheckMergeOverCreateEquip();
    EXPECT_EQ(bar.StageCount(), 11);
    for (int closed = 0; UIMgr::IsOpen("EquipUI"); closed++) {
        ASSERT_LT(closed, 20);
        UIMgr::HideUI("EquipUI");
    }
    EXPECT_EQ(pieces, 10);
    EXPECT_EQ(bar.StageCount(), 2);
}

TEST_F(BoxProgressItemTest, NoChestIsSpentWhileAPieceIsShown) {
    PrepareScreen();
    BoxProgressItem& bar = OpenBar(0, 13);
    bar.CheckCreateOneEquip();
    bar.CheckMergeOverCreateEquip();
    EXPECT_EQ(bar.StageCount(), 12);
    UIMgr::HideUI("EquipUI");
    EXPECT_EQ(bar.StageCount(), 11) << "then the run begins";
}
