/*
 * Drives the equipment screens as a player would: finds parts by name, clicks buttons and reads
 * labels, then checks both the screen and the model behind it. Some tests build a single panel
 * from its asset with Place, others open screens through UIMgr. Offer puts a piece up for decision
 * as an opened chest would, and the choice made on the screen changes what is worn, the combat
 * power and the copper. Several checks change the model while a screen or panel is shown and
 * expect it to follow by itself.
 */
#include "Engine/Drawing/Canvas.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/EquipUI/EquipDetailsUICtrl.h"
#include "Scripts/Game/UI/EquipUI/EquipUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"
#include "Scripts/Game/UI/MergeSceneUI/ChestCtrlPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroAttrInfoItem.h"
#include "Scripts/Game/UI/UpGradeLevelUI/UpGradeLevelUICtrl.h"
#include "Scripts/Game/Util/EAttrType.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace Game;
using namespace OrbFramework;
using gameNetworkData::EquipItemData;

namespace {

class EquipmentScreensTest : public ScreenTest {
protected:
    // Level 1 and quality 5 are fixed; power and attack are free, so that a test can make a piece
    // weaker in power yet higher in attack.
    static EquipItemData Piece(int slot, int64_t power, float attack = 100) {
        EquipItemData piece;
        piece.set_fieldid(slot);
        piece.set_level(1);
        piece.set_quality(5);
        piece.set_combatpower(power);
        (*piece.mutable_attribute())[static_cast<int>(EAttrType::Attack)] = attack;
        return piece;
    }

    // As a chest's yield.
    static void Offer(const EquipItemData& piece) {
        EquipChestModel::Offer(piece);
        EquipUICtrl::Show(piece);
    }

    template <class Part>
    static Part* Place(const char* asset) {
        return Scene::Instantiate(*ResMgr::Load<SceneObject>(asset))->template GetInChildren<Part>();
    }
};

}

TEST_F(EquipmentScreensTest, SlotsFollowWhatIsWornAndStrengthened) {
    EquipModel::WearEquip(Piece(2, 10));
    auto* panel = Place<ChestCtrlPanel>("ChestPanel");
    panel->Show();
    auto part = [&](int slot, const char* name) {
        // Object names count from 0: slot 2 is equipItems_1.
        return panel->Owner().FindDescendant("equipItems_" + std::to_string(slot - 1))->FindDescendant(name);
    };
    EXPECT_TRUE(part(2, "equipBaseInfoGo")->IsActive());
    EXPECT_FALSE(part(3, "equipBaseInfoGo")->IsActive());

    // Worn while the panel is already shown, so it has to take up the change without another Show.
    EquipModel::WearEquip(Piece(3, 40));
    EXPECT_EQ(part(3, "equipLvTxt")->Get<Label>()->Text(), L10Mgr::GetText(Texts::pieceLevel, 1));
    // The sprite's name is 800 plus the slot, then the level in two digits: 803 and 01.
    EXPECT_EQ(part(3, "equipIcon")->Get<Image>()->GetSprite()->Name(), "80301");
    EXPECT_TRUE(part(3, "vfxs_0")->IsActive());
    EXPECT_EQ(panel->Owner().FindDescendant("powerTxt")->Get<Label>()->Text(),
              std::to_string(Amount(gameNetworkData::playerBattleScore)));

    PlayerModel::ModifyPlayerAttribute(gameNetworkData::Stone, 100);
    EXPECT_TRUE(part(2, "redDot")->IsActive()) << "there is stone to spend";
    // There is stone for either slot, but once slot 2 is a level ahead the dot has to be on slot 3
    // instead.
    EquipModel::UpdateEquipLevel(2);
    EXPECT_FALSE(part(2, "redDot")->IsActive());
    EXPECT_TRUE(part(3, "redDot")->IsActive()) << "the weakest one";
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::Stone, -Amount(gameNetworkData::Stone));
    EXPECT_FALSE(part(3, "redDot")->IsActive());

    // No stone is left at this point, and UpdateEquipLevel works all the same: the price is up to
    // its caller. The first attempt at a slot can't fail, so +1 is certain.
    EquipModel::UpdateEquipLevel(7);
    EXPECT_EQ(part(7, "equipStrengthenTxt")->Get<Label>()->Text(), "+1") << "an empty slot, too";

    GameMgr::SwitchGameState(GameState::AdventureScene);
    panel->Show();
    EXPECT_FALSE(part(2, "equipIcon")->IsActive()) << "it belongs to the home scene";
}

TEST_F(EquipmentScreensTest, TheComparisonShowsWhatTheNewPieceBrings) {
    Offer(Piece(4, 60));
    EXPECT_FALSE(Find("EquipUI", "OldEquip").IsActive());
    EXPECT_FALSE(Find("EquipUI", "breakBtn").IsActive()) << "an empty slot can only be filled";
    EXPECT_NE(TextOf("EquipUI", "combatTxt").find("+60"), std::string::npos);
    // From here on slot 4 wears power 60 and attack 100, with which the cases below are compared:
    // 25 - 60 = -35.
    Click("EquipUI", "equipBtn");
    EXPECT_FALSE(UIMgr::IsOpen("EquipUI"));

    // Attack is compared in whole numbers: 100.9 counts as 100 and shows no arrow, 101 points up
    // and 99 points down.
    struct {
        float attack;
        bool rises, falls;
    } const cases[] = {{100.9f, false, false}, {101, true, false}, {99, false, true}};
    for (const auto& [attack, rises, falls] : cases) {
        Offer(Piece(4, 25, attack));
        EXPECT_TRUE(Find("EquipUI", "OldEquip").IsActive());
        EXPECT_EQ(Find("EquipUI", "breakBtn").Get<Image>()->GetSprite()->Name(), "btn_lantern") << "a weaker piece";
        EXPECT_NE(TextOf("EquipUI", "combatTxt").find("-35"), std::string::npos);
        EXPECT_EQ(Find("EquipUI", "NewEquip/equipMainAttrs_0/attrUp").IsActive(), rises) << attack;
        EXPECT_EQ(Find("EquipUI", "NewEquip/equipMainAttrs_0/attrDown").IsActive(), falls) << attack;
        UIMgr::HideUI("EquipUI");
    }
}

TEST_F(EquipmentScreensTest, AWorseChoiceNeedsAConfirmation) {
    // The worn piece has 50. A question comes only when the stronger piece would be dismantled: on
    // breaking 60 or wearing 40. With equal power either choice goes through at once.
    struct {
        int64_t power;
        const char* button;
        bool asks;
        int64_t worn;  // in the end
    } const cases[] = {{60, "equipBtn", false, 60}, {60, "breakBtn", true, 50}, {50, "equipBtn", false, 50},
                       {50, "breakBtn", false, 50}, {40, "equipBtn", true, 40}, {40, "breakBtn", false, 50}};
    for (const auto& [power, button, asks, worn] : cases) {
        SCOPED_TRACE(fmt::format("{} {}", power, button));
        // Brings back the 50 that the round before may have replaced. Copper is read only
        // afterwards, since replacing a piece pays as well.
        EquipModel::WearEquip(Piece(1, 50));
        const int64_t copper = Amount(gameNetworkData::Copper);
        Offer(Piece(1, power));
        const std::string choice = Find("EquipUI", button).GetInChildren<Label>()->Text();
        Click("EquipUI", button);
        EXPECT_EQ(UIMgr::IsOpen("PopupWindowsUI_Small"), asks);
        if (asks) {
            EXPECT_EQ(TextOf("PopupWindowsUI_Small", "confirmText"), choice);
            Click("PopupWindowsUI_Small", "cancleButton");
            EXPECT_TRUE(UIMgr::IsOpen("EquipUI")) << "the choice is still open";
            Click("EquipUI", button);
            Click("PopupWindowsUI_Small", "confirmButton");
        }
        EXPECT_FALSE(UIMgr::IsOpen("EquipUI"));
        EXPECT_EQ(EquipModel::IsWornEquip(1)->combatpower(), worn);
        EXPECT_GT(Amount(gameNetworkData::Copper), copper) << "one of the two was dismantled";
    }
}

TEST_F(EquipmentScreensTest, EveryChestsPieceIsOfferedAndDecided) {
    Place<BoxProgressItem>("GridMapMgr");
    EquipChestModel::SetChests(12);
    int created = 0, dismantled = 0;
    EquipModel::Event_EquipCreated.Add([&](const EquipItemData&) { created++; });
    // Each dismantled piece changes the experience once, so the listener counts pieces.
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Experience,
                                                         [&](int64_t, int64_t) { dismantled++; });

    EquipChestModel::OpenChest();
    EquipChestModel::EndMove();
    EXPECT_EQ(created, 1) << "a move that ends while the screen is open opens no chest";
    // The first chest is opened by hand and ten more follow as the run, so 11 of the 12 are used.
    // The limit of 50 only stops an endless loop.
    for (int i = 0; UIMgr::IsOpen("EquipUI") && i < 50; i++) {
        EquipUICtrl::instance->AutoEquipLogic();
        while (UIMgr::IsOpen("UpGradeLevelUI")) UIMgr::HideUI("UpGradeLevelUI");  // the run waits for it
    }
    EXPECT_EQ(created, 11) << "the run of ten goes on";
    EXPECT_EQ(EquipChestModel::Chests(), 1);
    // A stronger piece replaces the worn one, which is then dismantled; a weaker one is dismantled
    // itself. So each created piece is either worn at the end or was counted by the listener.
    EXPECT_EQ(dismantled + static_cast<int>(EquipModel::EquipData().equips().size()), created) << "none got lost";
}

TEST_F(EquipmentScreensTest, TheNextPieceWaitsForALevelUp) {
    Place<BoxProgressItem>("GridMapMgr");
    EquipChestModel::SetChests(2);
    // The level-up is already waiting when the chest opens, so its screen has to come first and
    // the piece may appear only after it is closed.
    PlayerModel::OnLevelRewarded.Raise(1, 2, {});
    EquipChestModel::OpenChest();
    Run(1);
    EXPECT_EQ(UIMgr::CurrentUI()->Name(), "UpGradeLevelUI");
    EXPECT_FALSE(UIMgr::IsOpen("EquipUI"));
    UIMgr::HideUI("UpGradeLevelUI");
    Run(.1);
    EXPECT_TRUE(UIMgr::IsOpen("EquipUI"));
}

TEST_F(EquipmentScreensTest, APieceThatOneChestInTenYieldsShines) {
    // The weights add up to 101. Quality 5 has 11 / 101 = 10.9% and just misses one in ten;
    // quality 6 has 9 / 101 = 8.9% and quality 7 has 1%, so both shine.
    BeginWith("TreasureOutputTableData", R"([{"id": 1, "outputQuality": [
        {"id": 4, "weights": 80}, {"id": 5, "weights": 11}, {"id": 6, "weights": 9}, {"id": 7, "weights": 1}]}])");
    for (const auto& [quality, shines] : {std::pair(4, false), {5, false}, {6, true}, {7, true}}) {
        EquipItemData piece = Piece(4, 60);
        piece.set_quality(quality);
        Offer(piece);
        EXPECT_EQ(IsShown("EquipUI", "NewEquip/rays"), shines) << quality;
        Run(.26);
        EXPECT_TRUE(Find("EquipUI", "outLine").Get<CanvasGroup>()->BlocksTouches()) << "its buttons don't work yet";
        UIMgr::HideUI("EquipUI");
    }
}

TEST_F(EquipmentScreensTest, ChestsRiseForTheirExactPrice) {
    // Shares are weights over the sum of their row: at level 1, quality 3 has 2 / 4 = 50%; at
    // level 2, quality 1 has 831 / 10000 = 8.31%. There is no row 3, so level 2 is the highest
    // even though its row names a price.
    BeginWith("TreasureOutputTableData", R"([
        {"id": 1, "upgradeConsume": {"id": 110, "count": 5},
         "outputQuality": [{"id": 1, "weights": 1}, {"id": 2, "weights": 1}, {"id": 3, "weights": 2}]},
        {"id": 2, "upgradeConsume": {"id": 110, "count": 9},
         "outputQuality": [{"id": 1, "weights": 831}, {"id": 2, "weights": 9169}]}])");
    PlayerModel::SetPlayerAttribute(gameNetworkData::RecruitTicket, 4);
    auto* bar = Place<BoxProgressItem>("GridMapMgr");
    EquipChestModel::SetChests(1);  // which the chest itself would open
    bar->Owner().FindDescendant("chestLevelButton")->Get<Button>()->Click();
    ASSERT_TRUE(UIMgr::IsOpen("ChestLvUpUI"));
    EXPECT_EQ(TextOf("ChestLvUpUI", "itemBlueprint_2/quality"), L10Mgr::GetText(112000004));
    EXPECT_EQ(TextOf("ChestLvUpUI", "itemBlueprint_2/currentLv"), "50%");
    EXPECT_EQ(TextOf("ChestLvUpUI", "itemBlueprint_0/nextLv"), "8.31%");

    Click("ChestLvUpUI", "lvUpBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewTokens));
    EXPECT_EQ(EquipModel::EquipData().equipoutputlevel(), 1);

    PlayerModel::SetPlayerAttribute(gameNetworkData::RecruitTicket, 5);
    EXPECT_EQ(TextOf("ChestLvUpUI", "costCount"), "5/5");
    Click("ChestLvUpUI", "lvUpBtn");
    EXPECT_EQ(Amount(gameNetworkData::RecruitTicket), 0);
    EXPECT_EQ(EquipModel::EquipData().equipoutputlevel(), 2);
    EXPECT_EQ(bar->Owner().FindDescendant("resourceText")->Get<Label>()->Text(), L10Mgr::GetText(Texts::maxLevel));
    // Exactly the 9 that row 2 asks for, so it is the lack of a next row and not the amount that
    // rules out the upgrade.
    PlayerModel::SetPlayerAttribute(gameNetworkData::RecruitTicket, 9);
    EXPECT_FALSE(EquipModel::CanUpgradeChestLevel()) << "nothing calls for a tap";
    EXPECT_TRUE(Find("ChestLvUpUI", "fullGo").IsActive());
    EXPECT_EQ(TextOf("ChestLvUpUI", "itemBlueprint_0/nextLv"), "-");
    Click("ChestLvUpUI", "lvUpBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::chestAtMaxLevel));
}

TEST_F(EquipmentScreensTest, TheSumReadsLikeThePieces) {
    auto* sum = Place<HeroAttrInfoItem>("HeroAttrInfoItem");
    // The same .21 is written by type: Attack drops the fraction, MoveSpeed shows 100 times the
    // value without a sign, CritAttackRate adds a percent sign and SkillCoolDown a minus as well.
    const std::pair<EAttrType, const char*> cases[] = {{EAttrType::Attack, "0"},
                                                       {EAttrType::MoveSpeed, "21"},
                                                       {EAttrType::CritAttackRate, "21.0%"},
                                                       {EAttrType::SkillCoolDown, "-21.0%"}};
    for (const auto& [type, text] : cases) {
        sum->SetItemData(static_cast<int>(type), .21f);
        EXPECT_EQ(sum->Owner().FindDescendant("valueTxt")->Get<Label>()->Text(), text);
    }
}

TEST_F(EquipmentScreensTest, EachLevelUpHasItsOwnTime) {
    // While the board plays by itself, the screen closes after about three seconds. The second
    // level-up comes at 2, so at 4 a timer left over from the first would already have closed it;
    // it has to stay for the full time after its own Show.
    GridMapMgr::autoMerge = true;
    UpGradeLevelUICtrl::Show(4, 5, std::vector<Article>());
    Run(2);
    UIMgr::ShowUI("ChestLvUpUI");
    UpGradeLevelUICtrl::Show(5, 6, std::vector<Article>());
    Run(2);
    EXPECT_TRUE(UIMgr::IsOpen("UpGradeLevelUI"));
    Run(1.1);
    EXPECT_FALSE(UIMgr::IsOpen("UpGradeLevelUI"));
}

TEST_F(EquipmentScreensTest, ALevelUpClosesItselfWhileTheBoardPlays) {
    for (bool playsByItself : {false, true}) {
        GridMapMgr::autoMerge = playsByItself;
        int flown = 0;
        GameLink::FlyReward = [&](int, int64_t) { flown++; };
        UpGradeLevelUICtrl::Show(4, 6, std::vector<Article>{{101, 50}, {102, 3}});
        EXPECT_EQ(TextOf("UpGradeLevelUI", "textNowLevel"), L10Mgr::GetText(Texts::playerLevel, 6));
        EXPECT_TRUE(Find("UpGradeLevelUI", "list_1").IsActive());
        EXPECT_FALSE(Find("UpGradeLevelUI", "list_2").IsActive());
        // Just over the time after which the screen closes itself, which it does only while
        // autoMerge is on.
        Run(3.1);
        EXPECT_EQ(UIMgr::IsOpen("UpGradeLevelUI"), !playsByItself);
        if (!playsByItself) Click("UpGradeLevelUI", "btnClose");
        // A click sends off one flight for each article, while closing by itself sends none.
        EXPECT_EQ(flown, playsByItself ? 0 : 2);
    }
}

TEST_F(EquipmentScreensTest, TheHintDialogDescribesAWornPiece) {
    EquipItemData piece = Piece(7, 60);
    piece.set_id(70105);
    EquipModel::WearEquip(piece);
    UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_ItemDescribe})->CommonHint_ItemDescribe_Equip("70105");
    EXPECT_EQ(TextOf("CommonHintUI", "commonHint_ItemDescribe/titleText"), EquipModel::GetEquipName(1, 7));
}

TEST_F(EquipmentScreensTest, AWornPieceLeadsToTheStrengtheningOfItsSlot) {
    EquipItemData piece = Piece(7, 60);
    (*piece.mutable_entry())[static_cast<int>(EAttrType::CritAttackRate)] = .05f;
    EquipModel::WearEquip(piece);
    EquipDetailsUICtrl::Show(piece);
    EXPECT_EQ(TextOf("EquipDetailsUI", "equipNameTxt"), EquipModel::GetEquipName(1, 7));
    EXPECT_EQ(TextOf("EquipDetailsUI", "mainAttrs_0/attrNumTxt"), "100");
    EXPECT_EQ(TextOf("EquipDetailsUI", "entrys_0/attrNumTxt"), "5.0%");
    EXPECT_FALSE(IsShown("EquipDetailsUI", "entrys_1"));

    Click("EquipDetailsUI", "strengthenBtn");
    // Entry 6, counted from 0, is slot 7: the details screen has to pass on the slot of its piece.
    EXPECT_TRUE(IsShown("EquipStrengthenUI", "equipList_6/selectGo"));
    PlayerModel::SetPlayerAttribute(gameNetworkData::Stone, 1);
    Click("EquipStrengthenUI", "strengthenBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewStones));

    // The first attempt costs 2, so 1 is left, the same amount with which the click before was
    // refused.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Stone, 3);
    const int64_t power = Amount(gameNetworkData::playerBattleScore);
    Click("EquipStrengthenUI", "strengthenBtn");
    EXPECT_EQ(Amount(gameNetworkData::Stone), 1) << "the first attempt always succeeds";
    EXPECT_EQ(TextOf("EquipStrengthenUI", "attrCurrentValueTxt_0"), "1");
    EXPECT_EQ(TextOf("EquipStrengthenUI", "equipList_6/equipStrengthenTxt"), "+1");
    EXPECT_FALSE(IsShown("EquipStrengthenUI", "equipList_6/redDot")) << "the next one can't be paid";
    EXPECT_NE(Amount(gameNetworkData::playerBattleScore), power);

    auto& state = (*EquipModel::EquipData().mutable_equipupgradeleveldata())[7];
    // A chance of -1 fails whatever is drawn; the stone only has to be enough to get as far as the
    // attempt.
    state.set_upgradeprobability(-1);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Stone, 100);
    Click("EquipStrengthenUI", "strengthenBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::strengthenFailed));
    // Written straight into the record, which tells the screen nothing; the click on entry 6 makes
    // it show the slot anew.
    state.set_upgradelevel(EquipModel::MaxEquipLevel);
    Click("EquipStrengthenUI", "equipList_6");
    EXPECT_FALSE(IsShown("EquipStrengthenUI", "strengthenBtn"));
    EXPECT_TRUE(IsShown("EquipStrengthenUI", "strengthenMaxTxt"));
    EXPECT_EQ(TextOf("EquipStrengthenUI", "attrNextValueTxt_1"), "-");
}
