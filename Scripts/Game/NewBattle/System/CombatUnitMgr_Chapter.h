#pragma once

#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

#include <set>

namespace Game {

class Castle;
class FindMonsterRange;

// The castle and its heroes, and which monsters are near them.
class CombatUnitMgr_Chapter : public CombatUnitMgr {
public:
    using CombatUnitMgr::CombatUnitMgr;

    Castle* TheCastle = nullptr;                    // none between battles
    std::set<HeroCombat*> need2Move2IdleHeroes;     // on their way to a target
    std::map<int, std::set<int>> monsterAttackers;  // heroes by the monster that they hold as target

    bool IsMonsterOrResourceInRange(int id) const { return monstersInRange.contains(id); }
    void ChangeMonsterAttackers(std::optional<int> monsterId, int hero, bool isAdd) override;
    // From the range, and when a monster is removed.
    void OnMonsterTrigger(MapMonster& monster, bool isEnter);

    // Of those in range, the one that has come furthest down.
    std::optional<int> GetNearestHeroAttackTarget(const HeroCombat& hero) const override;
    // The nearest hero within reach, or the castle when that is nearer.
    std::optional<int> GetNearestMonsterAttackTarget(const MapMonster& monster, double maxDis) const override;

    void RemoveCombatunit(CombatUnitBase& unit) override;
    // The battle is won when no monster is left, on the field or in a wave.
    void CheckVictory() override;
    void Start() override;
    void Stop() override;

private:
    void SpawnCastle();

    std::set<int> monstersInRange;
    Engine::Ref<FindMonsterRange> findMonsterRange;
};

}
