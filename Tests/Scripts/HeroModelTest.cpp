/*
 * Checks the player's heroes: their records, the seats of the team, pieces, levels and power. Each
 * hero of the tables has a record, owned or not, while HeroTeamDatas holds those who are seated.
 * Many tests change the records, call Restart and then compare Seats() and Power(), since the team
 * is built again from what was saved. A hero is owned when disable() is true, against what the
 * name suggests.
 */
#include "Scripts/Game/PlayerData/HeroModel.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;

class HeroModelTest : public NewPlayer {
public:
    // Turns the team round into seat to hero id. Two heroes on one seat would show up as one here,
    // so tests that care about this compare Power() as well.
    static std::map<int, int> Seats() {
        std::map<int, int> seats;
        for (const auto& [id, hero] : HeroModel::HeroTeamDatas) seats[hero->battle()] = id;
        return seats;
    }
    static int HeroesOfTheTables() {
        return static_cast<int>(OrbFramework::TableDataMgr::GetAll<OrbFramework::HeroTableData>().size());
    }
    static int64_t Power() { return PlayerModel::GetPlayerAttribute(gameNetworkData::playerBattleScore); }
};

TEST_F(HeroModelTest, ANewPlayerHasThreeSeatedHeroes) {
    EXPECT_EQ(HeroModel::heroDatas().size(), HeroesOfTheTables());
    EXPECT_EQ(HeroModel::GetAllOwnedHeros().size(), 3u);
    EXPECT_EQ(Seats(), (std::map<int, int>{{1, 5001}, {2, 5002}, {3, 5003}}));
    // All three owned heroes are seated, so the player's power must be the plain sum of theirs.
    int64_t power = 0;
    for (const auto* hero : HeroModel::GetAllOwnedHeros()) {
        EXPECT_EQ(hero->pieces(), 0);
        EXPECT_EQ(hero->lv(), 1);
        EXPECT_GT(hero->battlescore(), 0);
        power += hero->battlescore();
    }
    EXPECT_EQ(Power(), power);
}

TEST_F(HeroModelTest, TheLineUpComesBackAtTheNextStart) {
    // Leaves a gap on seat 2 and fills seat 4, so a team that is merely filled up in order would
    // not pass.
    HeroModel::RemoveFormTeam(5002);
    PlayerModel::AddRewards({{5009, 1}});
    HeroModel::LaunchHero(5009, 4);
    auto seats = Seats();
    int64_t power = Power();
    int launched = 0;
    // Putting the saved team back must not count as launching anybody.
    HeroModel::Event_HeroLaunch.Add([&](int) { launched++; });
    Restart();
    EXPECT_EQ(Seats(), seats);
    EXPECT_EQ(Power(), power);
    EXPECT_EQ(launched, 0);
}

TEST_F(HeroModelTest, OfTwoWhoWereSavedOnOneSeatOneSits) {
    const auto seats = Seats();
    const int64_t power = Power();
    PlayerModel::AddRewards({{5009, 1}});
    // Written straight into the record, past LaunchHero, to get a save in which 5001 and 5009 both
    // claim seat 1. The restart must keep 5001 and leave the power of 5009 out.
    HeroModel::GetHeroDataById(5009).set_battle(1);
    Restart();
    EXPECT_EQ(Seats(), seats);
    EXPECT_EQ(Power(), power);
}

TEST_F(HeroModelTest, ANewLineUpTellsItsPowerOnce) {
    GameMgr::SwitchGameState(GameState::MergeScene);
    PlayerModel::AddRewards({{5009, 1}});
    // Lets the effects of the reward pass before the hook is set, so that only the new line-up is
    // recorded.
    Run(1);
    std::vector<std::pair<int64_t, int64_t>> told;
    OrbFramework::GameLink::ShowPowerChange = [&](int64_t before, int64_t now) { told.emplace_back(before, now); };
    const int64_t before = Power();
    HeroModel::FillTeam();
    Run(1);
    HeroModel::FillTeam();  // the same once more
    Run(1);
    EXPECT_EQ(told, (std::vector{std::pair(before, Power())}));
    EXPECT_GT(Power(), before);
}

TEST_F(HeroModelTest, AnUpdateThatBringsAHeroGivesItARecord) {
    const int last = HeroesOfTheTables() - 1, newHero = Game().heros(last).templateid();
    // Makes a save that knows one hero fewer than the tables. The restart has to add the record
    // again, or the reward would have nowhere to go.
    HeroModel::heroDatas().RemoveLast();
    Restart();
    PlayerModel::AddRewards({{newHero, 1}});
    EXPECT_TRUE(Game().heros(last).disable());
    EXPECT_EQ(HeroModel::heroDatas().size(), HeroesOfTheTables());
}

TEST_F(HeroModelTest, AHeroWhomAnUpdateTakesAwayLeavesHisSeat) {
    const int64_t power = Power();
    PlayerModel::AddRewards({{5009, 1}});
    HeroModel::LaunchHero(5009, 4);
    // Gives the seated hero an id that the tables don't have. After the restart his seat is empty
    // and his power gone, and the sorted list leaves him out, but his record stays and still
    // counts as owned.
    HeroModel::GetHeroDataById(5009).set_templateid(5099);
    Restart();
    EXPECT_EQ(Seats(), (std::map<int, int>{{1, 5001}, {2, 5002}, {3, 5003}}));
    EXPECT_EQ(Power(), power);
    EXPECT_EQ(std::ssize(HeroModel::GetHeroSortedList()), HeroesOfTheTables());
    EXPECT_TRUE(HeroModel::GetHeroDataById(5099).disable()) << "he may come back";
}

TEST_F(HeroModelTest, FreeSeatsAndRefusals) {
    int tips = 0;
    OrbFramework::GameLink::ShowToast = [&](const std::string&) { tips++; };
    EXPECT_EQ(HeroModel::CurrentMaxSeatCount, 4);
    // GetHeroSeat gives the lowest free seat: 4 while the first three are taken, 2 once 5002 has
    // left, and 0 when the team is full.
    EXPECT_EQ(HeroModel::GetHeroSeat(1), 4);
    EXPECT_TRUE(HeroModel::RemoveFormTeam(5002));
    EXPECT_EQ(HeroModel::GetHeroSeat(1), 2);
    EXPECT_EQ(tips, 0);

    // Removing someone who isn't seated returns false and shows two toasts. Launching 5001, who
    // already sits, shows one more and moves nobody.
    EXPECT_FALSE(HeroModel::RemoveFormTeam(5002));
    EXPECT_EQ(tips, 2);
    HeroModel::LaunchHero(5001, 2);
    EXPECT_EQ(tips, 3);
    EXPECT_EQ(Seats(), (std::map<int, int>{{1, 5001}, {3, 5003}}));

    HeroModel::LaunchHero(5002, 2);
    // 5004 has not been granted, yet LaunchHero seats him: owning the hero is not a condition
    // here.
    HeroModel::LaunchHero(5004, 4);
    EXPECT_EQ(HeroModel::GetHeroSeat(1), 0);
    // Both seats are taken, so the two heroes change places.
    HeroModel::MoveHero(4, 1);
    EXPECT_EQ(Seats(), (std::map<int, int>{{1, 5004}, {2, 5002}, {3, 5003}, {4, 5001}}));
}

TEST_F(HeroModelTest, CopiesMakeAHeroAndThenPieces) {
    std::vector<bool> news;
    HeroModel::OnGetHeroPieces.Add([&](bool isNew, int) { news.push_back(isNew); });
    EXPECT_TRUE(HeroModel::IsNewHero(5007));
    // The first of the three copies becomes the hero and two stay as pieces; the next three make
    // it five.
    HeroModel::UpdateGetHeroPieces({5007, 3});
    HeroModel::UpdateGetHeroPieces({5007, 3});
    EXPECT_FALSE(HeroModel::IsNewHero(5007));
    EXPECT_EQ(HeroModel::GetHeroDataById(5007).pieces(), 5);
    EXPECT_EQ(news, (std::vector{true, false}));
    Run(1);
    EXPECT_EQ(CountOpened("GetHeroUI"), 1);
    EXPECT_EQ(CountOpened("CommonAwardUI"), 0) << "whoever gives pieces shows them";

    // An unknown id must add no record. Asking for it afterwards still gives a hero, one with 0
    // pieces.
    HeroModel::UpdateHeroPieces(5999, 3);  // there is no such hero
    EXPECT_EQ(HeroModel::GetHeroDataById(5999).pieces(), 0);
    EXPECT_EQ(HeroModel::heroDatas().size(), HeroesOfTheTables());
}

TEST_F(HeroModelTest, PiecesOfAKnownHeroHideNoOtherReward) {
    // 5001 is already owned, so his pieces bring no new hero. The reward list must still appear
    // for them and the copper.
    Rewards::Grant({{5001, 3}, {gameNetworkData::Copper, 50}});
    Run(.1);
    EXPECT_TRUE(Engine::Scene::FindPath("itemList_1"));
}

TEST_F(HeroModelTest, AnUpgradeCostsItsPriceAndRaisesAttributes) {
    auto& hero = HeroModel::GetHeroDataById(5001);
    EXPECT_FALSE(HeroModel::UpgradeHero(hero));
    // One piece is enough for level 2, together with 30 meat. The other heroes have none, so the
    // count of those who can rise is 1.
    hero.set_pieces(1);
    int64_t meat = PlayerModel::GetPlayerAttribute(gameNetworkData::Meat);
    float attack = HeroModel::GetAttributValue(hero, EAttrType::Attack);
    EXPECT_EQ(HeroModel::GetHeroUpgradableCount(), 1);
    EXPECT_TRUE(HeroModel::UpgradeHero(hero));
    EXPECT_EQ(hero.lv(), 2);
    EXPECT_EQ(hero.pieces(), 0);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(gameNetworkData::Meat), meat - 30);
    EXPECT_GT(HeroModel::GetAttributValue(hero, EAttrType::Attack), attack);

    // The second argument is the number of levels to add, not the level to reach. From level 2
    // this would go past the top, so the result is cut there, and one more level changes nothing.
    HeroModel::UpdateHeroLevel(hero, HeroModel::MaxHeroLevel);
    HeroModel::UpdateHeroLevel(hero, 1);
    EXPECT_EQ(hero.lv(), HeroModel::MaxHeroLevel);
}

TEST_F(HeroModelTest, LevelsAndTalentsOfSeatedHeroesCountInTheNextBattle) {
    PlayerModel::AddRewards({{5009, 1}});
    HeroModel::LaunchHero(5009, 4);
    // After a restart the team is the one rebuilt from the save. Changes to the hero's record must
    // reach that team too, not just one put together by LaunchHero.
    Restart();
    // Builds the fighting heroes anew at each call, so every reading includes the changes made
    // just before.
    auto fightingAttack = [] {
        return HeroModel::GetAttributValue(*HeroModel::SetHeroAttributeByEquip()[5009], EAttrType::Attack);
    };
    const float atFirst = fightingAttack();
    HeroModel::UpdateHeroLevel(HeroModel::GetHeroDataById(5009), 10);
    const float trained = fightingAttack();
    EXPECT_GT(trained, atFirst);
    TalentModel::ChangeAttribute(*OrbFramework::TableDataMgr::GetSingle<OrbFramework::TalentTableData>(1),
                                 TalentModel::Normal);
    EXPECT_GT(fightingAttack(), trained);
}

TEST_F(HeroModelTest, SeveralLevelsAtOnceBringWhatEachOfThemBrings) {
    // Two separate records of the same hero, so the way one is raised can't touch the other.
    auto stepwise = HeroModel::CreateHero(5003), atOnce = HeroModel::CreateHero(5003);
    while (stepwise.lv() < HeroModel::MaxHeroLevel) HeroModel::UpdateHeroLevel(stepwise, 1);
    HeroModel::UpdateHeroLevel(atOnce, HeroModel::MaxHeroLevel);
    EXPECT_EQ(atOnce.battlescore(), stepwise.battlescore());
}

TEST_F(HeroModelTest, SortsSeatedThenOwnedThenByPower) {
    PlayerModel::AddRewards({{5020, 1}, {5010, 1}});
    auto heroes = HeroModel::GetHeroSortedList();
    auto rank = [](const auto* hero) {
        // false sorts before true, so seated heroes come first and then owned ones; the minus puts
        // the strongest first within a group.
        return std::tuple(hero->battle() == 0, !hero->disable(), -hero->battlescore());
    };
    EXPECT_TRUE(std::ranges::is_sorted(heroes, {}, rank));
    // Places 0 to 2 are the seated heroes, 3 and 4 the two just granted, and 5 the first who is
    // not owned.
    EXPECT_FALSE(heroes[4]->battle());
    EXPECT_TRUE(heroes[4]->disable());
    EXPECT_FALSE(heroes[5]->disable());
}
