/*
 * Lists the state classes for the tower's heroes and monsters; the base class draws a unit's
 * objects from the list that GetStatusPool picks.
 */
#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr.h"

namespace Game {

// The states of a tower battle.
class StatusMachineMgr_Tower : public StatusMachineMgr {
public:
    using StatusMachineMgr::StatusMachineMgr;

protected:
    Pools& GetStatusPool(const CombatUnitBase& unit) override;
    std::vector<Pools*> AllStatusPools() override { return {&heroStatus, &monsterStatus}; }

private:
    // Heroes have Move2Gate here and no Move2Idle.
    Pools heroStatus{
        {StatusType::Idle, "Status_Hero_Idle_Tower"},
        {StatusType::Move2Attack, "Status_Hero_Move2Attack_Tower"},
        {StatusType::Attack, "Status_Hero_Attack_Tower"},
        {StatusType::DeadAnimation, "Status_Hero_DeadAnimation_Tower"},
        {StatusType::Dead, "Status_Hero_Dead_Tower"},
        {StatusType::Move2Gate, "Status_Hero_Move2Gate"},
    };
    // There is no Move, since Idle leads to Move2Attack. The two death classes also serve
    // chapters, but their objects come from this manager's own pools.
    Pools monsterStatus{
        {StatusType::Idle, "Status_MapMonster_Idle_Tower"},
        {StatusType::Move2Attack, "Status_MapMonster_Move2Attack_Tower"},
        {StatusType::Attack, "Status_MapMonster_Attack_Tower"},
        {StatusType::DeadAnimation, "Status_MapMonster_DeadAnimation"},
        {StatusType::Dead, "Status_MapMonster_Dead"},
    };
};

}
