/*
 * Plays whole chapter battles and checks how they are won, who takes part and that one battle
 * leaves nothing behind for the next. Fight is the core: it starts a battle with a seed and writes
 * down once a second where the units stand and how much life they have. Two such records can then
 * be compared line by line. That works only if the same seed gives the same course, so chance
 * outside the seed is shut out in the constructor.
 */
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

#include <fmt/format.h>
#include <numeric>

using namespace Game;
using namespace OrbFramework;

class ChapterTest : public NewPlayer {
public:
    // Bonus cards of one quality: which quality is drawn follows no seed.
    ChapterTest() {
        BeginWith("AdditionRandomTableData", R"([
            {"id": 1, "needExp": 6, "qualityRandomList": [{"id": 3, "weights": 1}]},
            {"id": 2, "needExp": 8, "qualityRandomList": [{"id": 5, "weights": 1}]}])");
    }
    // Every second, who stands where with how much life, until the battle is over. Ids count from the battle's first.
    std::vector<std::string> Fight(int chapter, uint64_t seed) {
        BattleStage::Start(GameModel::Chapter, chapter, seed);
        // Ids go on counting from battle to battle. Taken relative to the castle's, they are the
        // same in two runs of one battle.
        int firstId = BattleStage::Units().TheCastle->OnlyId;
        std::vector<std::string> course;
        // The limit of 600 entries, one per second, stops a battle that would not end.
        while (BattleStage::IsRunning() && course.size() < 600) {
            std::string moment;
            // Units are written in the order of the list, so a change in that order counts as a
            // difference too.
            for (const CombatUnitBase* unit : BattleStage::Units().GetAllCombatUnit())
                moment += fmt::format("{}:{} {} at {:.3f},{:.3f} with {:.1f}; ", unit->OnlyId - firstId, unit->TableId,
                                      Format("{0}", unit->CurrentStatus), unit->Pos().x, unit->Pos().y, unit->HP());
            course.push_back(moment);
            Run(1, BattleStage::frame);
        }
        return course;
    }
    // The object itself counts as one, its descendants are added by recursion.
    static int CountObjects(const Engine::SceneObject& object) {
        int count = 1;
        for (int i = 0; i < object.ChildCount(); i++) count += CountObjects(*object.Child(i));
        return count;
    }
    void RaiseTeam(int level) {
        for (const auto& [id, hero] : HeroModel::HeroTeamDatas) HeroModel::UpdateHeroLevel(*hero, level);
    }

    BattleStage stage;
};

TEST_F(ChapterTest, IsWonWhenTheLastMonsterHasFallen) {
    int sent = 0, fallen = 0;
    // The running sum goes in as the start value, so the waves of level 1 add up across rows.
    for (const WaveTableData* wave : TableDataMgr::GetAll<WaveTableData>())
        if (wave->level == 1) sent = std::accumulate(wave->monsterCount.begin(), wave->monsterCount.end(), sent);
    BattleStage::Units().Event_OnMonsterDead.Add([&](MapMonster&) { fallen++; });
    RaiseTeam(5);
    Fight(1, 1);
    EXPECT_EQ(fallen, sent);
    EXPECT_FALSE(BattleStage::IsRunning());
    EXPECT_EQ(CountOpened("BattleResultUI"), 1);
}

TEST_F(ChapterTest, ABossComesWhereAllOfItIsSeen) {
    constexpr int midnight = 6206;
    BattleStage::Start(GameModel::Chapter, 1);
    // Twenty tries, because a single one could land near the middle by chance.
    for (int i = 0; i < 20; i++) GameModelMgr::Chapter().MonsterWavaMgr->InitMonster(1, midnight);
    for (const MapMonster* monster : BattleStage::Units().GetAllMonsters()) EXPECT_LT(std::abs(monster->Pos().x), 2);
}

TEST_F(ChapterTest, AFullTeamFightsInEachMode) {
    HeroModel::CurrentMaxSeatCount = 10;
    // Fills the team from id 5001 upwards, skipping heroes who are already in it, until no seat is
    // given any more.
    for (int id = 5001, seat; (seat = HeroModel::GetHeroSeat(1)) != 0; id++)
        if (!HeroModel::HeroTeamDatas.Contains(id)) HeroModel::LaunchHero(id, seat);
    for (GameModel mode : {GameModel::Chapter, GameModel::Tower}) {
        BattleStage::Start(mode, 1);
        Run(2, BattleStage::frame);
        EXPECT_EQ(GameModelMgr::SystemOf(mode).CombatUnitMgr->Heroes().size(), 10);
        GameModelMgr::EndGame(mode);
    }
}

TEST_F(ChapterTest, AnEndThatIsRefusedLeavesTheUsualSpeed) {
    BattleStage::Start(GameModel::Chapter, 1);
    GameModelMgr::SetBattleTimeScale(4);
    // Only a chapter is running, so ending the tower is refused with an exception. The speed must
    // have been set back by then.
    EXPECT_THROW(GameModelMgr::EndGame(GameModel::Tower), std::logic_error);
    EXPECT_EQ(Engine::Time::Scale(), 1);
}

TEST_F(ChapterTest, NobodyComesWhileTimeStandsStill) {
    BeginWith("WaveTableData", R"([{"id": 1, "level": 1, "wave": 1, "monsterLevel": 1, "monsterId": [6001],
        "monsterCount": [9], "refreshGapTime": {"min": 0, "max": 0}, "waveGapTime": {"min": 0, "max": 0}}])");
    BattleStage::Start(GameModel::Chapter, 1);
    // With gaps of 0 the first of nine monsters comes in this one frame.
    RunFrame(BattleStage::frame);
    Engine::Time::SetScale(0);
    // Many frames pass, but at scale 0 none of them may bring another monster.
    Run(1, BattleStage::frame);
    EXPECT_EQ(BattleStage::Units().GetAllMonsters().size(), 1);
}

// What one battle leaves behind, whether it was won or given up in the middle, must not reach the next.
TEST_F(ChapterTest, IsTheSameOnUsedObjectsAsOnFreshOnes) {
    RaiseTeam(5);
    std::vector<std::string> onFreshObjects = Fight(1, 5);
    // What still goes on after the end gets time to finish before the next start.
    Run(5, BattleStage::frame);
    // Another chapter with another seed, so that the objects are used in a different way before
    // the first battle is repeated.
    BattleStage::Start(GameModel::Chapter, 2, 9);
    Run(40, BattleStage::frame);
    // The battle may have been decided within the 40 s, and then there is nothing left to give up.
    if (BattleStage::IsRunning()) GameModelMgr::EndGame(GameModel::Chapter);
    Run(5, BattleStage::frame);
    std::vector<std::string> onUsedObjects = Fight(1, 5);
    for (size_t second = 0; second < onFreshObjects.size(); second++) {
        ASSERT_LT(second, onUsedObjects.size());
        // Stops at the first second that differs, since whatever comes later would only follow
        // from it.
        ASSERT_EQ(onFreshObjects[second], onUsedObjects[second]) << "after " << second << " s";
    }
}

TEST_F(ChapterTest, TheSameBattleNeedsNoMoreObjectsThanBefore) {
    RaiseTeam(5);
    std::vector<int> counts;
    for (int battle = 0; battle < 4; battle++) {  // the third one's screen celebrates the level that the second brought
        Fight(1, 5);
        Run(5, BattleStage::frame);
        counts.push_back(0);
        // Goes through all roots of the scene, so objects that wait in pools below a root are
        // counted as well.
        for (const Engine::SceneObject* root : Engine::Scene::Roots()) counts.back() += CountObjects(*root);
    }
    // The earlier battles may still add objects; after that the same battle has to manage with
    // those at hand.
    EXPECT_EQ(counts[2], counts[3]);
}
