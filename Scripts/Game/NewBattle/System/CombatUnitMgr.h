#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

#include <algorithm>
#include <array>
#include <functional>
#include <map>
#include <vector>

namespace gameNetworkData {
class HeroData;
}

namespace Game {

class HeroCombat;
class MapMonster;

// The units of the battle by their ids, and the one road of damage, healing and death between them.
class CombatUnitMgr : public SubModuleMgr {
public:
    using SubModuleMgr::SubModuleMgr;

    static const std::array<Engine::Vector2, 10> HERO_SPAWN_POS;  // by seat, from 1 on

    Engine::Event<CombatUnitBase&> Event_OnUnitSpawn;
    Engine::Event<MapMonster&> Event_OnMonsterApproach;  // comes near the heroes
    Engine::Event<> Event_OnMonsterAllLeave;
    // The only one whose subscribers outlive a battle: tasks count for the whole run.
    Engine::Event<MapMonster&> Event_OnMonsterDead;

    // ---- who is there ----
    void AddCombatunit(CombatUnitBase& unit);
    virtual void RemoveCombatunit(CombatUnitBase& unit);
    // Takes it out of the battle for good.
    void RecycleUnit(CombatUnitBase& unit);
    MapMonster& InstantiateMonster(int lv, int tableId, CombatUnitBase::Attributes attrs);

    // Throws for an id that isn't registered.
    CombatUnitBase& GetCombatUnit(int id) const { return *combatUnits.at(id); }
    MapMonster& GetMonster(int id) const;
    CombatUnitBase* TryGetCombatUnit(std::optional<int> id) const;
    // Registered, and neither dead nor dying.
    bool IsUnitOptional(std::optional<int> id) const;
    // In the order in which they came. Lists may be walked while units come and go.
    std::vector<MapMonster*> GetAllMonsters() const;
    std::vector<CombatUnitBase*> GetAllCombatUnit() const;
    const std::vector<HeroCombat*>& Heroes() const { return heroes; }  // those who have left, too

    // ---- damage, healing, death ----
    // The assailant's numbers come from when it cast; it may be gone by now. Throws for damage of 0 or less.
    void CauseDamage(std::optional<int> assailant, const AttributeCollection& assailantAttr, CombatUnitBase& victim,
                     Hit hit, bool canCritical);
    // Does nothing when the victim no longer lives.
    void CauseDamage(std::optional<int> assailant, const AttributeCollection& assailantAttr, std::optional<int> victim,
                     Hit hit, bool canCritical);
    void CauseHaal(CombatUnitBase& theTreated, float treatmentAmount) { theTreated.ApplyHeal(treatmentAmount); }
    void CauseHeal(int theTreated, float treatmentAmount);
    void Kill(CombatUnitBase& victim, CombatUnitBase* assailant);

    // ---- who is where ----
    virtual std::optional<int> GetNearestHeroAttackTarget(const HeroCombat& hero) const = 0;
    virtual std::optional<int> GetNearestMonsterAttackTarget(const MapMonster& monster, double maxDis) const = 0;
    // The castle is as wide as the field: only the height counts.
    static float CalculateDis(const CombatUnitBase& a, const CombatUnitBase& b);
    // The nearest living one of these; none when all are farther away.
    template <class Unit>
    Unit* FindNearest(const std::vector<Unit*>& units, const CombatUnitBase& seeker, double maxDistance) const {
        Unit* nearest = nullptr;
        for (Unit* unit : units) {
            double distance = (unit->Pos() - seeker.Pos()).Length();
            if (distance < maxDistance && IsUnitOptional(unit->OnlyId)) nearest = unit, maxDistance = distance;
        }
        return nearest;
    }
    // Also one that lies dying; none when all are farther away.
    MapMonster* FindNearestMapMonster(Engine::Vector2 position, float maxDistance) const;
    // Living units of one kind.
    template <class T = CombatUnitBase>
    std::vector<T*> GetUnitInCircle(Engine::Vector3 position, float radius, std::optional<size_t> maxCount = {}) const {
        std::vector<T*> found;
        for (auto& [id, unit] : combatUnits) {
            if (found.size() == maxCount) break;
            T* match = dynamic_cast<T*>(unit);
            if (match && IsUnitOptional(id) && (unit->Pos() - position).Length() <= radius) found.push_back(match);
        }
        return found;
    }
    enum class HealthOrder { AsTheyCame, WeakestFirst, StrongestFirst };
    template <class T>
    std::vector<T*> GetTheLowestOrHightestHealthUnitInCircle(Engine::Vector3 position, float radius, size_t maxCount,
                                                             HealthOrder order) const {
        std::vector<T*> found = GetUnitInCircle<T>(position, radius);
        if (order == HealthOrder::WeakestFirst) std::ranges::stable_sort(found, std::less(), &T::HP);
        if (order == HealthOrder::StrongestFirst) std::ranges::stable_sort(found, std::greater(), &T::HP);
        if (found.size() > maxCount) found.resize(maxCount);
        return found;
    }

    // ---- what only a chapter knows ----
    virtual void ChangeMonsterAttackers(std::optional<int>, int, bool) {}
    virtual void CheckVictory() {}

    void Update() override;
    void Stop() override;

protected:
    void SpawnHeroes();
    int NextId() { return ++combatIndex; }

    std::map<int, CombatUnitBase*> combatUnits;  // ids only grow: this is the order of their arrival
    std::vector<HeroCombat*> heroes;

private:
    HeroCombat& InstantiateHeroCombat(const gameNetworkData::HeroData& data, Engine::Vector2 seat);

    std::vector<CombatUnitBase*> removed;  // back to their pools with Stop: bullets and buffs may still know them
    int combatIndex = 0;                   // the last id; none is given twice in a run
};

}
