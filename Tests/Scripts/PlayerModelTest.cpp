/*
 * Checks how experience, rewards and account data change a player. Most tests log in a fresh
 * player, replace a table with a few rows so the totals can be worked out by hand, then act
 * through PlayerModel and read back attributes, heroes or recorded events. Listeners and starting
 * balances are taken before the step under test, because the assertions compare against them.
 */
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/ThirdParty/ThirdPartyMgr.h"
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/Game/Util/DateTimeUtil.h"
#include "Scripts/Game/Util/PlayerUtil.h"
#include "Scripts/Support/NewPlayer.h"

using namespace Game;
using namespace gameNetworkData;
using OrbFramework::Article;

class PlayerModelTest : public NewPlayer {
public:
    // The needExp values add up to the experience at which a level begins: level 2 at 10, level 3
    // at 10 + 20 = 30, level 4 at 60. The rewards differ in size, so a change in copper tells
    // which row was paid.
    void BeginWithFourLevels() {
        BeginWith("RoleLevelTableData", R"([
            {"id": 1, "needExp": 10, "reward": [{"id": 101, "count": 1}]},
            {"id": 2, "needExp": 20, "reward": [{"id": 101, "count": 20}, {"id": 777, "count": 5}]},
            {"id": 3, "needExp": 30, "reward": [{"id": 101, "count": 300}]},
            {"id": 4, "needExp": 40, "reward": [{"id": 101, "count": 40}]}])");
    }
};

TEST_F(PlayerModelTest, ExperienceMakesTheLevel) {
    BeginWithFourLevels();
    // Both sides of every threshold are tried. Negative experience gives level 0, and a huge
    // amount stays at 4 because there is no further row.
    std::map<int64_t, int> levels{{-1, 0}, {0, 1}, {9, 1}, {10, 2}, {29, 2}, {30, 3}, {59, 3}, {60, 4}, {1'000'000, 4}};
    for (auto [experience, level] : levels) EXPECT_EQ(PlayerModel::CalculateLevel(experience), level) << experience;
    EXPECT_EQ(PlayerModel::GetExperienceForLevel(1), 0);
    EXPECT_EQ(PlayerModel::GetExperienceForLevel(4), 60);
}

TEST_F(PlayerModelTest, PassingSeveralLevelsGrantsTheFirstRewardOnce) {
    BeginWithFourLevels();
    Restart();  // a second login must not double the reward
    std::vector<std::pair<int, int>> changes, celebrated;
    PlayerModel::OnLevelRewarded.Add([&](int from, int to, const auto&) { celebrated.emplace_back(from, to); });
    PlayerModel::OnLevelChanged.Add([&](int from, int to) { changes.emplace_back(from, to); });
    // This moves the player from level 1 to 2 and pays row 1, so copper is read only afterwards.
    PlayerModel::SetPlayerAttribute(Experience, 10);
    int64_t copper = PlayerModel::GetPlayerAttribute(Copper);
    // 10 + 60 = 70 experience jumps from level 2 to 4. Only row 2, the level being left, pays its
    // 20 copper; the 300 of row 3, which is passed on the way, is not granted.
    PlayerModel::ModifyPlayerAttribute(Experience, 60);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(Copper), copper + 20);
    // Falling back to level 2 raises OnLevelChanged but neither celebrates nor takes back copper.
    PlayerModel::ModifyPlayerAttribute(Experience, -60);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(Copper), copper + 20);
    EXPECT_EQ(changes, (std::vector<std::pair<int, int>>{{1, 2}, {2, 4}, {4, 2}}));
    EXPECT_EQ(celebrated, (std::vector<std::pair<int, int>>{{1, 2}, {2, 4}}));
}

TEST_F(PlayerModelTest, TheHighestLevelPaysWhenItsBarIsFull) {
    BeginWithFourLevels();
    // Level 5 has no row, yet its threshold is defined as the sum of all four: 100.
    const int64_t full = PlayerModel::GetExperienceForLevel(5);
    PlayerModel::SetPlayerAttribute(Experience, full - 1);
    const int64_t copper = PlayerModel::GetPlayerAttribute(Copper);
    // Experience goes 99, 100, 101, 102. The 40 copper of row 4 comes when 100 is reached and must
    // not come again at 101 or 102.
    for (int i = 0; i < 3; i++) PlayerModel::ModifyPlayerAttribute(Experience, 1);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(Copper), copper + 40);
    EXPECT_EQ(PlayerModel::Level(), 4);
}

TEST_F(PlayerModelTest, RewardsGoWhereTheyBelong) {
    std::vector<int> changed;
    PlayerModel::OnPlayerAttributeChanged.Add([&](int type, int64_t, int64_t) { changed.push_back(type); });
    int64_t copper = PlayerModel::GetPlayerAttribute(Copper);
    // Of the three units of hero 5010, one goes to the hero itself and two become pieces. Only the
    // two attributes raise a change event, in the order given, and the unknown id 99999 leaves no
    // attribute behind.
    PlayerModel::AddRewards({{5010, 3}, {Copper, 50}, {99999, 4}, {VariableNil, 2}});
    EXPECT_TRUE(HeroModel::GetHeroDataById(5010).disable());
    EXPECT_EQ(HeroModel::GetHeroDataById(5010).pieces(), 2);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(Copper), copper + 50);
    EXPECT_EQ(PlayerModel::GetPlayerAttribute(VariableNil), 2);
    EXPECT_EQ(changed, (std::vector<int>{Copper, VariableNil}));
    EXPECT_FALSE(Protocol::Find(Game().playerattributes(), 99999));
}

TEST_F(PlayerModelTest, CountsTheTimeWithoutAPurchase) {
    Run(20, 1);
    EXPECT_EQ(PlayerModel::GetNoPurchaseSeconds(), 20);
    PlayerModel::UpdateLastPurchaseTime();
    Run(5, 1);
    EXPECT_EQ(PlayerModel::GetNoPurchaseSeconds(), 5);
}

TEST_F(PlayerModelTest, TheDeviceRemembersWhoPlayed) {
    PlayerModel::UpdateAccountData("token", 1234, "1.0", "20010101");
    ThirdPartyInfo login;
    login.nickName = "Moth";
    // This overload carries only the nickname here, so it has to leave the stored user id and
    // birthday alone.
    PlayerModel::UpdateAccountData(login);
    // The reset clears the data in memory but not what the device holds, which is why initializing
    // can bring it back.
    PlayerModel::ResetAccountData();
    EXPECT_EQ(PlayerModel::PlayerAccountData.userId, 0);
    PlayerModel::InitializeAccountData();
    EXPECT_EQ(PlayerModel::PlayerAccountData.userId, 1234);
    EXPECT_EQ(PlayerModel::PlayerAccountData.nickName, "Moth");
    EXPECT_EQ(PlayerModel::PlayerAccountData.birthday, "20010101");
}

TEST_F(PlayerModelTest, HelpersOfThePlayer) {
    // Counts of equal ids are added, 5 + 7 = 12, and the order of first appearance is kept.
    EXPECT_EQ(ArticleUtil::MergeArticles({{101, 5}, {103, 2}, {101, 7}}), (std::vector<Article>{{101, 12}, {103, 2}}));

    const int64_t noon = PlayerModel::AccountData().registertime(), hour = 3600;  // in UTC+8
    // Midnight itself belongs to the new day: one second before it counts 0, the exact moment
    // counts 1. Sixty hours after noon is the third midnight, and going back 13 hours crosses one
    // in reverse.
    EXPECT_EQ(DateTimeUtil::CountMidnightsBetween(noon, noon + 12 * hour - 1), 0);
    EXPECT_EQ(DateTimeUtil::CountMidnightsBetween(noon, noon + 12 * hour), 1);
    EXPECT_EQ(DateTimeUtil::CountMidnightsBetween(noon, noon + 60 * hour), 3);
    EXPECT_EQ(DateTimeUtil::CountMidnightsBetween(noon, noon - 13 * hour), -1);

    // First names are read only up to the first row without one, so "never" is not used, while all
    // three last names are. A hundred draws make it practically certain that each combination
    // turns up.
    BeginWith("RandomNameTableData", R"([{"id": 1, "firstName": "A", "lastName": "x"}, {"id": 2, "lastName": "y"},
                                         {"id": 3, "firstName": "never", "lastName": "z"}])");
    std::set<std::string> names;
    for (int i = 0; i < 100; i++) names.insert(PlayerUtil::GenerateNickName());
    EXPECT_EQ(names, (std::set<std::string>{"Ax", "Ay", "Az"}));

    BeginWith("RandomNameTableData", R"([{"id": 1, "type": 101, "firstName": "小", "lastName": "鱼"},
                                         {"id": 2, "type": 102, "firstName": "Tiny", "lastName": "Fish"},
                                         {"id": 3, "type": 102, "lastName": "Fish"}])");
    // With language 102 only rows of that type may supply names, which rules out row 1.
    OrbFramework::GameLink::GetLanguageId = [] { return 102; };
    for (int i = 0; i < 20; i++) EXPECT_EQ(PlayerUtil::GenerateNickName(), "TinyFish");
}
