#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/IStatus.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusPool.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"

namespace Game {

// Base of the states of one kind of unit. For every unit that a state serves, its fields start as they are written:
//     class Status_MapMonster_Idle_Tower : public StatusOf<MapMonster> {
//         void StatusUpdate() override { ... }
//         float timer = 0;
//     };
//     REGISTER_STATUS(Status_MapMonster_Idle_Tower)
// The class joins its mode in the list of StatusMachineMgr_Chapter or StatusMachineMgr_Tower.
template <class T>
class StatusOf : public IStatus {
public:
    void Initialize(CombatUnitBase& served) override { unit = static_cast<T*>(&served); }

protected:
    T& Unit() const { return *unit; }
    CombatUnitMgr& Units() const { return *unit->BattleSystem->CombatUnitMgr; }
    // Only for the states of a chapter.
    CombatUnitMgr_Chapter& ChapterUnits() const { return *GameModelMgr::Chapter().Units; }
    bool HasValidTarget() const { return Units().IsUnitOptional(unit->AttackTarget()); }
    // None when there is no target, and when a taunt still holds one that has left the battle.
    CombatUnitBase* Target() const { return Units().TryGetCombatUnit(unit->AttackTarget()); }

private:
    T* unit = nullptr;
};

}
