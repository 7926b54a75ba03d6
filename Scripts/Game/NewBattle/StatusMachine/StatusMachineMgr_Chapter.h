/*
 * Lists which state class serves each StatusType for a chapter's castle, heroes and monsters.
 * GetStatusPool picks one of the three lists for a unit, and the base class then draws one object
 * from each pool in it.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr.h"

namespace Game {

class HeroCombat;
class MapMonster;

// The states of a chapter battle. Idle heroes run to monsters that come near, and back when all have left.
class StatusMachineMgr_Chapter : public StatusMachineMgr {
public:
    using StatusMachineMgr::StatusMachineMgr;
    void Start() override;
    void Stop() override;

protected:
    Pools& GetStatusPool(const CombatUnitBase& unit) override;
    // What Stop checks for states still lent out. A list for a further kind of unit must be named
    // here too, or its leftovers go unnoticed.
    std::vector<Pools*> AllStatusPools() override { return {&heroStatus, &CASTLE_STATUS, &monsterStatus}; }

private:
    void SplitHero2Attack(MapMonster& monster);
    void SwitchHero2Idle();
    // Without a target, or sharing it with another hero.
    bool CanBeSpared(const HeroCombat& hero) const;

    Engine::EventToken approach, allLeave;
    // A castle has no other states: in any other status RunUnit finds nothing to update.
    Pools CASTLE_STATUS{
        {StatusType::Idle, "Status_Castle_Idle"},
        {StatusType::DeadAnimation, "Status_Castle_DeadAnimation"},
    };
    Pools heroStatus{
        {StatusType::Idle, "Status_Hero_Idle_Chapter"},
        {StatusType::Move2Idle, "Status_Hero_Move2Idle"},
        {StatusType::Move2Attack, "Status_Hero_Move2Attack_Chapter"},
        {StatusType::Attack, "Status_Hero_Attack_Chapter"},
        {StatusType::DeadAnimation, "Status_Hero_DeadAnimation_Chapter"},
        {StatusType::Dead, "Status_Hero_Dead_Chapter"},
    };
    // The names are looked up when a unit is given its states, so a misspelt one throws then and
    // not at compile time.
    Pools monsterStatus{
        {StatusType::Idle, "Status_MapMonster_Idle_Chapter"},
        {StatusType::Move, "Status_MapMonster_Move"},
        {StatusType::Move2Attack, "Status_MapMonster_Move2Attack_Chapter"},
        {StatusType::Attack, "Status_MapMonster_Attack_Chapter"},
        {StatusType::DeadAnimation, "Status_MapMonster_DeadAnimation"},
        {StatusType::Dead, "Status_MapMonster_Dead"},
    };
};

}
