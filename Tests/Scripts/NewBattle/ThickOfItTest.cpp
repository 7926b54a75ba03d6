#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using Engine::Time;

// Battles with all that the tables have, and what must hold in every frame of them.
class ThickOfItTest : public NewPlayer {
protected:
    // Seven of the game's heroes, from this one on.
    static void Seat(int first, int level) {
        HeroModel::HeroTeamDatas.Clear();
        for (int seat = 1; seat <= 7; seat++) {
            auto hero = std::make_shared<gameNetworkData::HeroData>(HeroModel::CreateHero(5001 + (first + seat) % 20));
            HeroModel::UpdateHeroLevel(*hero, level);
            hero->set_battle(seat);
            HeroModel::HeroTeamDatas[hero->templateid()] = std::move(hero);
        }
    }
    static void CastAllCards(CombatUnitBase& unit) {
        bool isHero = dynamic_cast<HeroCombat*>(&unit), isMonster = dynamic_cast<MapMonster*>(&unit);
        int kind = isHero ? 1 : isMonster ? 2 : 4;
        for (const auto* card : OrbFramework::TableDataMgr::GetAll<OrbFramework::AdditionTableData>())
            if (card->targetType & kind)
                unit.BattleSystem->BuffMgr->CastBuffToTarget(card->addition, unit.OnlyId, unit, unit.Attribute,
                                                             card->id);
    }
    void FightOn(BattleSystemBase& battle, double seconds) {
        fallingSince.clear();
        for (double end = Time::Now() + seconds; battle.GameSwitch() && Time::Now() < end;) {
            RunFrame(BattleStage::frame);
            for (const CombatUnitBase* unit : battle.CombatUnitMgr->GetAllCombatUnit()) Check(*unit);
        }
    }

    BattleStage stage;

private:
    void Check(const CombatUnitBase& unit) {
        constexpr double longestFall = 4;  // seconds
        SCOPED_TRACE(OrbFramework::Format("{0}, {1}", unit.TableId, unit.CurrentStatus));
        ASSERT_TRUE(unit.HP() > 0 || unit.IsDeadOrDying());
        ASSERT_TRUE(!unit.ReleasingSkill || unit.ReleasingSkill->progress >= SkillProgress::WindUp);
        for (const auto* locks : {&unit.lockMove, &unit.lockSkillRelease, &unit.taunt})
            for (const BuffBase* lock : *locks) ASSERT_TRUE(unit.HasBuff(*lock));
        if (unit.CurrentStatus != StatusType::DeadAnimation)
            fallingSince.erase(unit.OnlyId);
        else
            ASSERT_LT(Time::Now() - fallingSince.try_emplace(unit.OnlyId, Time::Now()).first->second, longestFall);
    }

    std::map<int, double> fallingSince;
};

TEST_F(ThickOfItTest, NobodyInAChapterIsStuck) {
    for (int chapter : {9, 20}) {
        Seat(chapter, 6);
        BattleStage::Start(GameModel::Chapter, chapter);
        CombatUnitMgr_Chapter& units = BattleStage::Units();
        units.TheCastle->Attribute.ResetAttrValue(EAttrType::MaxHp, 1e9f);
        units.TheCastle->SetHP(1e9f);
        for (CombatUnitBase* unit : units.GetAllCombatUnit()) CastAllCards(*unit);
        units.Event_OnUnitSpawn.Add(&CastAllCards);
        FightOn(GameModelMgr::Chapter(), 60);
        GameModelMgr::EndGame(GameModel::Chapter);
    }
}

TEST_F(ThickOfItTest, EveryFloorIsDecidedInTime) {
    for (int floor : {5, 20, 35, 50, 59}) {
        Seat(floor * 7, 4 + floor / 2);  // as strong as their guards
        BattleStage::Start(GameModel::Tower, floor, static_cast<uint64_t>(floor));
        FightOn(GameModelMgr::Tower(), 80);
        EXPECT_FALSE(GameModelMgr::Tower().GameSwitch()) << floor;
        GameModelMgr::EndGame(GameModel::Tower);
    }
}
