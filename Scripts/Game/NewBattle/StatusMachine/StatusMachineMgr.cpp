/*
 * Gives units their state objects and runs them in the fixed step. InitStatus fills a unit's
 * StatusDic from the pools of its kind, and RecycleStatus returns those objects. FixedTick gives
 * each unit its turn until the switch goes off, and Stop checks that the pools have got everything
 * back.
 */
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr.h"

#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

#include <stdexcept>

namespace Game {

void StatusMachineMgr::InitStatus(CombatUnitBase& unit) {
    for (auto& [type, pool] : GetStatusPool(unit)) unit.StatusDic[type] = pool.GetInstance(unit);
}

void StatusMachineMgr::RecycleStatus(CombatUnitBase& unit) {
    Pools& pools = GetStatusPool(unit);
    for (auto& [type, status] : unit.StatusDic) pools.at(type).RecycleInstance(status);
    unit.StatusDic.clear();
}

void StatusMachineMgr::Stop() {
    for (Pools* pools : AllStatusPools())
        for (auto& [type, pool] : *pools)
            if (pool.OutCount() > 0)
                throw std::logic_error(OrbFramework::Format("有状态池子没有正确回收完   {0}", pool.OBJ_TYPE));
}

void StatusMachineMgr::FixedTick() {
    for (CombatUnitBase* unit : BattleSystem().CombatUnitMgr->GetAllCombatUnit()) {
        // Asked before each unit, because one unit's turn can decide the battle and the rest must
        // then stand still.
        if (!statusMachineSwitch) return;
        RunUnit(*unit);
    }
}

void StatusMachineMgr::RunUnit(CombatUnitBase& unit) {
    if (unit.ReleasingSkill || StartReadySkill(unit)) return;
    // One that has left since the step began has no states any more.
    auto status = unit.StatusDic.find(unit.CurrentStatus);
    if (status != unit.StatusDic.end()) status->second->StatusUpdate();
}

bool StatusMachineMgr::StartReadySkill(CombatUnitBase& unit) {
    if (unit.preparedskills.IsEmpty()) return false;
    for (NewSkillBase* skill : unit.preparedskills.ToList()) {
        int stages = skill->DATA().skillTriggerStage;
        // With 0 a skill may start in any state of a living unit; otherwise the value is a mask of
        // StatusType bits, which can also admit dying states.
        bool mayStart = stages == 0 ? !unit.IsDeadOrDying() : (stages & static_cast<int>(unit.CurrentStatus)) != 0;
        if (mayStart && unit.StartReleasingSkill(*skill)) return true;
    }
    return false;
}

}
