/*
 * Feeds GiftUIModel with prepared server replies and checks what it keeps of them. Answer has to
 * come before the request it is meant for, and AwaitEvent holds the test until the model has
 * handled the reply. The rooms loaded first are used again by the later steps, both to leave out
 * heroes and to name the hero of a reward. The talent test hands its reply straight to the
 * handler.
 */
#include "Scripts/Game/PlayerData/GiftUIModel.h"

#include "Scripts/Game/PlayerData/SecretRoomDataStatus.h"
#include "Scripts/Support/ServerTest.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace Game;

namespace {

class GiftUIModelTest : public ServerTest {
protected:
    static void AddRoom(gameNetwork::RequestSecretRoomOpenPanelResponse& reply, int id, int hero) {
        auto* room = reply.add_secretroomdata();
        room->set_id(id);
        room->set_heroid(hero);
        room->set_status(static_cast<int>(SecretRoomDataStatus::Training));
    }
    static void AddHero(gameNetwork::OpenHeroPanelResponse& reply, int id, int power, int seat,
                        bool isDisabled = false) {
        auto* hero = reply.add_heros();
        hero->set_templateid(id);
        hero->set_battlescore(power);
        hero->set_battle(seat);
        hero->set_disable(isDisabled);
    }
};

}

TEST_F(GiftUIModelTest, RoomsAndTheHeroesForThemComeFromTheServer) {
    gameNetwork::RequestSecretRoomOpenPanelResponse rooms;
    // Room 1 comes twice. The later entry replaces the earlier one and keeps its place at the
    // front, so two rooms remain.
    AddRoom(rooms, 1, 0);
    AddRoom(rooms, 2, 5004);
    AddRoom(rooms, 1, 5002);
    Answer(cmd::SecretRoomOpenPanel, rooms);
    GiftUIModel::OpenSecretRoomWindow();
    AwaitEvent(GiftUIModel::Event_OpenSecretRoomRequestHandle);
    ASSERT_EQ(GiftUIModel::secretRoomDatas().size(), 2);
    EXPECT_EQ(GiftUIModel::secretRoomDatas().front().heroid(), 5002) << "the later one of the same room";

    gameNetwork::OpenHeroPanelResponse heroes;
    // 5002 is the strongest and seated but already in a room, and 5006 has the disable flag, so
    // both drop out. Of the rest 5003 leads by its seat in spite of its power of 5, then come 5005
    // with 20 and 5001 with 10.
    AddHero(heroes, 5001, 10, 0);
    AddHero(heroes, 5002, 99, 1);
    AddHero(heroes, 5003, 5, 2);
    AddHero(heroes, 5005, 20, 0);
    AddHero(heroes, 5006, 90, 0, true);
    Answer(cmd::OpenHeroPanelEvent, heroes);
    GiftUIModel::OpenHeroPanle(GiftUIModel::secretRoomDatas().front());
    AwaitEvent(GiftUIModel::Event_OpenHeroPanleResponse);
    std::vector<int> ids;
    for (const auto& hero : GiftUIModel::heroDatas()) ids.push_back(hero.templateid());
    EXPECT_EQ(ids, (std::vector{5003, 5005, 5001})) << "the seated one first, none that is in a room or can't go";

    // The reply holds only the number of pieces. Hero 5004 comes from the stored room 2, so the
    // rooms must have been loaded before.
    gameNetwork::RequestSecretRoomRewardsResponse reward;
    reward.set_piecesnum(7);
    Answer(cmd::SecretRoomRewards, reward);
    std::pair<int, int> granted;
    GiftUIModel::Event_GetSecretRoomRewardsResponse.Add([&](int hero, int pieces) { granted = {hero, pieces}; });
    GiftUIModel::GetSecretRoomRewards(2);
    AwaitEvent(GiftUIModel::Event_GetSecretRoomRewardsResponse);
    EXPECT_EQ(granted, std::pair(5004, 7));
}

TEST_F(GiftUIModelTest, ADotTellsOfATalentThatCanBePaid) {
    gameNetwork::RequestTalentOpenResponse talents;
    for (int id = 1; id <= 4; id++) {
        auto* talent = talents.add_talentdata();
        talent->set_level(id);
        // Talents 1 and 2 have a status other than 0 and count as open. Talent 3 has only a great
        // level, which does not open it.
        talent->set_normaltalentstatus(id == 1 ? 2 : id == 2 ? 1 : 0);
        talent->set_greatlevel(id == 3 ? 3 : 0);
    }
    // -1 tells a listener that was not called from one that was told 0.
    int dot = -1;
    GiftUIModel::Event_BookHouseRedDot.Add([&](int count) { dot = count; });
    PlayerModel::SetPlayerAttribute(gameNetworkData::TalentStone, 100);
    GiftUIModel::OpenTalentWindowResponse(talents);
    EXPECT_EQ(GiftUIModel::maxTalentLevel, 4);
    EXPECT_EQ(GiftUIModel::openTalents, (std::map<int, bool>{{1, true}, {2, true}, {3, false}, {4, false}}));
    EXPECT_EQ(dot, 0) << "talent 2 takes level 2";
    // The stones were there before; only the player's level held talent 2 back. Talent 1, with
    // status 2, adds nothing to the count.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(2));
    EXPECT_TRUE(GiftUIModel::JudgedRedDot());
    EXPECT_EQ(dot, 1);
    int both = -1;
    GiftUIModel::JudgedRedDot([&](int count) { both = count; });
    EXPECT_EQ(both, 1);
}
