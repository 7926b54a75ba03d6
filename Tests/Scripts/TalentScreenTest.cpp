/*
 * Plays the talent screen by its buttons: learning talents, the place where the list opens, and
 * the training rooms from unlocking to collecting. The tests first set level, currencies or
 * statuses in the models, then press buttons and compare what the screen shows with what the
 * models hold. Some change a currency while the screen is open, so it has to follow by itself. The
 * clicks and checks on list rows build their paths from the same row names.
 */
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using namespace OrbFramework;

namespace {

constexpr const char* screen = "TalentUI";

class TalentScreenTest : public ScreenTest {
protected:
    // The level isn't set itself but follows from the experience.
    static void ReachLevel(int level) {
        PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(level));
    }
    static int NormalStatus(int talent) {
        return TalentModel::talentDatas().talentdic().at(talent).normaltalentstatus();
    }
    static SecretRoomDataStatus RoomStatus(int room) {
        return static_cast<SecretRoomDataStatus>(TalentModel::talentDatas().trainingdic().at(room).status());
    }
    // Rows count from 0 and ids from 1, so talent 1 is itemBlueprint_0.
    static std::string Talent(int id, const char* part) {
        return Format("bookHouseTwScrollView/itemBlueprint_{0}/{1}", id - 1, part);
    }
    static std::string Room(int id, const char* part) {
        return Format("penetraliumTwScrollView/itemBlueprint_{0}/{1}", id - 1, part);
    }
};

}

TEST_F(TalentScreenTest, ATalentIsLearnedForItsExactPrice) {
    const int64_t power = Amount(gameNetworkData::playerBattleScore);
    // The price is 6, so 5 is the nearest miss, and the 6 given later must leave exactly 0.
    PlayerModel::SetPlayerAttribute(gameNetworkData::TalentStone, 5);
    UIMgr::ShowUI(screen);
    EXPECT_TRUE(IsShown(screen, Talent(1, "normalLvUpRedDot_1"))) << "it costs too much";
    Click(screen, Talent(1, "normalItem"));
    Click(screen, "lvUpBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::tooFewSlips));
    EXPECT_TRUE(UIMgr::IsOpen("CommonHintUI")) << "it tells where to get them";
    EXPECT_EQ(NormalStatus(1), TalentModel::Unlockable);

    // The screen stays open with talent 1 still picked. The dot changes from _1 to _0 with the new
    // amount, and the same button now works.
    PlayerModel::SetPlayerAttribute(gameNetworkData::TalentStone, 6);
    EXPECT_TRUE(IsShown(screen, Talent(1, "normalLvUpRedDot_0")));
    Click(screen, "lvUpBtn");
    EXPECT_EQ(Amount(gameNetworkData::TalentStone), 0);
    EXPECT_EQ(NormalStatus(1), TalentModel::Learned);
    EXPECT_FALSE(IsShown(screen, "popMaskItem"));
    EXPECT_GT(Amount(gameNetworkData::playerBattleScore), power);

    // Talent 2 can be picked although its level isn't reached, but then another button takes the
    // place of the one for learning.
    Click(screen, Talent(2, "normalItem"));
    EXPECT_TRUE(IsShown(screen, "unlockBtn")) << "it takes level 2";
    EXPECT_FALSE(IsShown(screen, "lvUpBtn"));
}

TEST_F(TalentScreenTest, TheListOpensAtTheGreatTalentThatIsLeft) {
    ReachLevel(50);
    constexpr int left = 39;
    // Leaves great talent 39 as the open one. Talent 41 is opened after the loop, so that the loop
    // can't mark it learned, and operator[] makes its record if the map has none. The save then
    // holds an open talent that the list has no row for, and the screen must not be led astray by
    // it.
    for (auto& [id, talent] : *TalentModel::talentDatas().mutable_talentdic()) {
        talent.set_normaltalentstatus(TalentModel::Learned);
        talent.set_greattalentstatus(id == left ? TalentModel::Unlockable : TalentModel::Learned);
    }
    (*TalentModel::talentDatas().mutable_talentdic())[41].set_normaltalentstatus(TalentModel::Unlockable);
    UIMgr::ShowUI(screen);
    // Find throws for a row that isn't there, so this also checks that the list has made the row
    // of talent 39.
    EXPECT_TRUE(IsShown(screen, Talent(left, "expertItem")));
    EXPECT_ANY_THROW(Find(screen, Talent(41, "normalItem"))) << "an update has taken it away";
}

TEST_F(TalentScreenTest, WhoHasLearnedAllFindsWhatTheNextLevelBrings) {
    ReachLevel(25);
    for (auto& [id, talent] : *TalentModel::talentDatas().mutable_talentdic()) {
        // Everything up to level 25 is learned and the rest locked. No talent is open, so the list
        // can only turn to the next locked one.
        const bool isOpen = TableDataMgr::GetSingle<TalentTableData>(id)->playerLevel <= 25;
        talent.set_normaltalentstatus(isOpen ? TalentModel::Learned : TalentModel::Locked);
        talent.set_greattalentstatus(isOpen ? TalentModel::Learned : TalentModel::Locked);
    }
    UIMgr::ShowUI(screen);
    EXPECT_TRUE(IsShown(screen, Talent(22, "normalItem"))) << "it takes level 26";
}

TEST_F(TalentScreenTest, ARoomIsUnlockedTrainsAHeroAndIsCollected) {
    UIMgr::ShowUI(screen);
    Click(screen, "trainningBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::opensAtPlayerLevel, 8));
    ReachLevel(8);
    Click(screen, "trainningBtn");
    EXPECT_TRUE(IsShown(screen, Room(2, "lockBtn")));
    // One short of the price of 200, so the click must leave the room locked.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, 199);
    Click(screen, Room(2, "lockBtn"));
    EXPECT_TRUE(IsShown(screen, Room(2, "lockBtn"))) << "it costs one more";
    // The colour is part of the label's raw text, so reaching the price changes that text while
    // the screen is open. The amounts stay with the player, and the 200 then pay for room 2.
    for (auto [room, currency, price] :
         {std::tuple(3, gameNetworkData::Copper, 40000), {2, gameNetworkData::Banknote, 200}}) {
        const auto& shown = *Find(screen, Room(room, "lockBtnTxt")).Get<Engine::Label>();
        // A copy, which keeps the text from before the amount changes.
        const std::string lacking = shown.Text();
        PlayerModel::SetPlayerAttribute(currency, price);
        EXPECT_NE(shown.Text(), lacking) << "it has another colour";
    }
    Click(screen, Room(2, "lockBtn"));
    EXPECT_EQ(Amount(gameNetworkData::Banknote), 0);
    EXPECT_FALSE(IsShown(screen, Room(2, "lockBtn")));

    Click(screen, "penetraliumTwScrollView/itemBlueprint_1");
    EXPECT_TRUE(IsShown(screen, "selectHero"));
    Click(screen, "heroScrollView/itemBlueprint_0");
    EXPECT_FALSE(IsShown(screen, "selectHero"));
    EXPECT_EQ(RoomStatus(2), SecretRoomDataStatus::Training);
    // Row 0 is room 1. The same hero still stands first in its list but can't be chosen, as nobody
    // trains in two rooms at once.
    Click(screen, "penetraliumTwScrollView/itemBlueprint_0");
    EXPECT_FALSE(Find(screen, "heroScrollView/itemBlueprint_0").Get<Engine::Button>()->IsInteractable())
        << "the hero is in the other room";

    // Two hours and 30 seconds make 2 pieces and leave a little under an hour to the third. The
    // seconds are left out of the comparison, as they may shift with the frames.
    Run(2 * 3600 + 30, 1);
    EXPECT_EQ(TextOf(screen, Room(2, "puzzleTxt")), "2/8");
    EXPECT_EQ(TextOf(screen, Room(2, "timeTxt")).substr(0, 6), "00:59:");
    // Now it is 8 hours and 30 seconds, so the room is full and shows its reward.
    Run(6 * 3600, 1);
    EXPECT_TRUE(IsShown(screen, Room(2, "rewards")));
    // Read before the click, while the hero is still in the room.
    const int hero = TalentModel::talentDatas().trainingdic().at(2).heroid();
    Click(screen, "penetraliumTwScrollView/itemBlueprint_1");
    EXPECT_EQ(HeroModel::GetHeroDataById(hero).pieces(), 8);
    EXPECT_EQ(RoomStatus(2), SecretRoomDataStatus::Idel);
    EXPECT_FALSE(IsShown(screen, Room(2, "heroAnim")));
}
