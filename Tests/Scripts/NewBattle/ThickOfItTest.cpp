/*
 * Fights long battles with teams taken from the hero table and asserts the state of the units
 * after each frame. Seat must come before BattleStage::Start, since it replaces the team in
 * HeroModel::HeroTeamDatas with which the battle is fought. FightOn then runs the frames and hands
 * the units to Check, which remembers in fallingSince how long each has been dying. EndGame closes
 * a battle before the next one starts.
 */
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Support/BattleStage.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using Engine::Time;
using OrbFramework::HeroTableData;
using OrbFramework::TableDataMgr;

// Battles with all that the tables have, and what must hold in every frame of them.
class ThickOfItTest : public NewPlayer {
protected:
    static const std::vector<const HeroTableData*>& Heroes() { return TableDataMgr::GetAll<HeroTableData>(); }
    // Seven of them, from this one on.
    static void Seat(size_t first, int level) {
        HeroModel::HeroTeamDatas.Clear();
        for (int seat = 1; seat <= 7; seat++) {
            // The index wraps at the end of the table: with 10 heroes and first at 7, the seats
            // take rows 8, 9, 0, 1, 2, 3 and 4.
            const int id = Heroes()[(first + static_cast<size_t>(seat)) % Heroes().size()]->id;
            auto hero = std::make_shared<gameNetworkData::HeroData>(HeroModel::CreateHero(id));
            HeroModel::UpdateHeroLevel(*hero, level);
            hero->set_battle(seat);
            HeroModel::HeroTeamDatas[hero->templateid()] = std::move(hero);
        }
    }
    static void CastAllCards(CombatUnitBase& unit) {
        bool isHero = dynamic_cast<HeroCombat*>(&unit), isMonster = dynamic_cast<MapMonster*>(&unit);
        // targetType is a set of bits: a card with 3 goes to heroes (1) and monsters (2), but not
        // to other units such as the castle (4).
        int kind = isHero ? 1 : isMonster ? 2 : 4;
        for (const auto* card : TableDataMgr::GetAll<OrbFramework::AdditionTableData>())
            if (card->targetType & kind)
                unit.BattleSystem->BuffMgr->CastBuffToTarget(card->addition, unit.OnlyId, unit, unit.Attribute,
                                                             card->id);
    }
    void FightOn(BattleSystemBase& battle, double seconds) {
        // Times left from an earlier battle would count against a unit that has the same OnlyId in
        // this one.
        fallingSince.clear();
        for (double end = Time::Now() + seconds; battle.GameSwitch() && Time::Now() < end;) {
            RunFrame(BattleStage::frame);
            for (const CombatUnitBase* unit : battle.CombatUnitMgr->GetAllCombatUnit()) Check(*unit);
        }
    }

    BattleStage stage;

private:
    // A failed ASSERT leaves only this method, so the fight goes on and the same unit may be
    // reported again in later frames.
    void Check(const CombatUnitBase& unit) {
        constexpr double longestFall = 4;  // seconds
        SCOPED_TRACE(OrbFramework::Format("{0}, {1}", unit.TableId, unit.CurrentStatus));
        ASSERT_TRUE(unit.HP() > 0 || unit.IsDeadOrDying());
        ASSERT_TRUE(!unit.ReleasingSkill || unit.ReleasingSkill->progress >= SkillProgress::WindUp);
        // A lock is held by the buff that set it. If the buff were gone from the unit but still in
        // one of these sets, nothing would be left to release the lock.
        for (const auto* locks : {&unit.lockMove, &unit.lockSkillRelease, &unit.taunt})
            for (const BuffBase* lock : *locks) ASSERT_TRUE(unit.HasBuff(*lock));
        // try_emplace keeps the time of the first frame of dying: a unit that began at 10 s passes
        // at 13.9 s and fails at 14 s. Leaving the status erases the entry, so a revived unit that
        // falls again is timed anew.
        if (unit.CurrentStatus != StatusType::DeadAnimation)
            fallingSince.erase(unit.OnlyId);
        else
            ASSERT_LT(Time::Now() - fallingSince.try_emplace(unit.OnlyId, Time::Now()).first->second, longestFall);
    }

    std::map<int, double> fallingSince;
};

// What a new hero lacks is a content error: a template, a part of its figure or of its shadow's, a picture.
TEST_F(ThickOfItTest, EveryHeroTakesTheField) {
    const std::vector<OrbFramework::AttributeValue> strength{{1, 10}, {2, 1000}, {3, 200}};
    // The step equals the number of seats, so the teams together cover the whole table; the last
    // one wraps round to row 0.
    for (size_t first = 0; first < Heroes().size(); first += 7) {
        Seat(first, 30);
        BattleStage::Start(GameModel::Chapter, 9);
        // Each hero also meets a monster made from its own TableId, which puts its figure on the
        // other side as well.
        for (const HeroCombat* hero : BattleStage::Units().Heroes())
            BattleStage::Units().InstantiateMonster(1, hero->TableId, strength).UpdatePos({0, 20});
        FightOn(GameModelMgr::Chapter(), 20);
        GameModelMgr::EndGame(GameModel::Chapter);
    }
    for (const HeroTableData* hero : Heroes()) {
        HeroLooks::Picture(*hero);
        SpriteAtlasMgr::GetHeroHead(hero->id);
        SpriteAtlasMgr::GetHeroAvatar(hero->id);
        for (int skill : hero->skillType) HeroLooks::SkillIcon(skill, 1);
    }
}

TEST_F(ThickOfItTest, NobodyInAChapterIsStuck) {
    for (int chapter : {9, 20}) {
        Seat(chapter, 6);
        BattleStage::Start(GameModel::Chapter, chapter);
        CombatUnitMgr_Chapter& units = BattleStage::Units();
        // A castle that fell would end the battle before its 60 s are over.
        units.TheCastle->Attribute.ResetAttrValue(EAttrType::MaxHp, 1e9f);
        units.TheCastle->SetHP(1e9f);
        for (CombatUnitBase* unit : units.GetAllCombatUnit()) CastAllCards(*unit);
        // The loop above reaches only the units already on the field; those that spawn later get
        // their cards through this event.
        units.Event_OnUnitSpawn.Add(&CastAllCards);
        FightOn(GameModelMgr::Chapter(), 60);
        GameModelMgr::EndGame(GameModel::Chapter);
    }
}

TEST_F(ThickOfItTest, EveryFloorIsDecidedInTime) {
    for (int floor : {5, 20, 35, 50, 59}) {
        // The level follows the floor in whole numbers: 4 + 5 / 2 is 6 on floor 5, and 4 + 59 / 2
        // is 33 on floor 59.
        Seat(static_cast<size_t>(floor) * 7, 4 + floor / 2);  // as strong as their guards
        BattleStage::Start(GameModel::Tower, floor, static_cast<uint64_t>(floor));
        FightOn(GameModelMgr::Tower(), 80);
        // FightOn also returns when its 80 s are up, so only the switch tells whether the floor
        // was decided.
        EXPECT_FALSE(GameModelMgr::Tower().GameSwitch()) << floor;
        GameModelMgr::EndGame(GameModel::Tower);
    }
}
