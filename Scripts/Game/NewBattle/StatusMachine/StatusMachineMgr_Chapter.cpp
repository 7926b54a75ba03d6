/*
 * Chooses the state pools for a chapter's units and directs its heroes by two events of the unit
 * manager. When a monster approaches, free heroes are sent to their nearest targets, or one busy
 * hero is turned to the newcomer. When all monsters have left, the heroes waiting to go back are
 * switched to Move2Idle. The handlers live from Start to Stop.
 */
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr_Chapter.h"

#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

#include <stdexcept>

using Engine::Vector2;

namespace Game {

static CombatUnitMgr_Chapter& Units() { return *GameModelMgr::Chapter().Units; }

StatusMachineMgr::Pools& StatusMachineMgr_Chapter::GetStatusPool(const CombatUnitBase& unit) {
    if (dynamic_cast<const HeroCombat*>(&unit)) return heroStatus;
    if (dynamic_cast<const MapMonster*>(&unit)) return monsterStatus;
    if (dynamic_cast<const Castle*>(&unit)) return CASTLE_STATUS;
    throw std::logic_error(OrbFramework::Format("unit {0} has no states in a chapter", unit.OnlyId));
}

void StatusMachineMgr_Chapter::Start() {
    CombatUnitMgr_Chapter& units = Units();
    approach = units.Event_OnMonsterApproach.Add([this](MapMonster& monster) { SplitHero2Attack(monster); });
    allLeave = units.Event_OnMonsterAllLeave.Add([this] { SwitchHero2Idle(); });
    StatusMachineMgr::Start();
}

// The tokens from Start are needed here, since both handlers capture this object.
void StatusMachineMgr_Chapter::Stop() {
    Units().Event_OnMonsterApproach.Remove(approach);
    Units().Event_OnMonsterAllLeave.Remove(allLeave);
    StatusMachineMgr::Stop();
}

// All who are free go; when everybody is busy, the nearest who can be spared turns to the newcomer.
void StatusMachineMgr_Chapter::SplitHero2Attack(MapMonster& monster) {
    CombatUnitMgr_Chapter& units = Units();
    std::vector<HeroCombat*> idle, spare;
    for (HeroCombat* hero : units.Heroes()) {
        if (hero->CurrentStatus == StatusType::Idle || hero->CurrentStatus == StatusType::Move2Idle)
            idle.push_back(hero);
        else if (CanBeSpared(*hero))
            spare.push_back(hero);
    }
    // Each takes the target nearest to itself, which needn't be the newcomer. Without one, the
    // hero stays in its state.
    for (HeroCombat* hero : idle) {
        auto target = units.GetNearestHeroAttackTarget(*hero);
        hero->SetAttackTarget(target);
        if (target) hero->SwitchStatus(StatusType::Move2Attack);
    }
    // One free hero is enough to leave the busy ones alone.
    if (!idle.empty() || spare.empty()) return;
    // Squared lengths sort the same way as lengths and need no root. The chosen hero gets a new
    // target but no switch of state.
    auto distance = [&](const HeroCombat* hero) { return Vector2(hero->Pos() - monster.Pos()).SquaredLength(); };
    (*std::ranges::min_element(spare, {}, distance))->SetAttackTarget(monster.OnlyId);
}

bool StatusMachineMgr_Chapter::CanBeSpared(const HeroCombat& hero) const {
    const CombatUnitMgr_Chapter& units = Units();
    // A target that is missing, gone or dying holds nobody back.
    if (!units.IsUnitOptional(hero.AttackTarget())) return true;
    auto attackers = units.monsterAttackers.find(*hero.AttackTarget());
    // Of two heroes on one monster either may go, but a lone attacker stays, so that its monster
    // isn't left unfought.
    return attackers != units.monsterAttackers.end() && attackers->second.size() > 1;
}

// Each leaves the set with its switch.
void StatusMachineMgr_Chapter::SwitchHero2Idle() {
    // A reference, because the loop ends when the set itself is empty; a copy would never shrink.
    auto& walking = Units().need2Move2IdleHeroes;
    while (!walking.empty()) (*walking.begin())->SwitchStatus(StatusType::Move2Idle);
}

}
