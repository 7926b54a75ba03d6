#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusPool.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusType.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <map>
#include <vector>

namespace Game {

// In each fixed step a unit starts one of its ready skills or lives through its state.
class StatusMachineMgr : public SubModuleMgr {
public:
    using SubModuleMgr::SubModuleMgr;
    struct Pools : std::map<StatusType, StatusPool> {
        Pools(std::initializer_list<std::pair<StatusType, const char*>> classes) {
            for (auto [type, name] : classes) emplace(type, name);
        }
    };

    bool statusMachineSwitch = true;  // off from the result on

    void InitStatus(CombatUnitBase& unit);
    void RecycleStatus(CombatUnitBase& unit);

    void Start() override { statusMachineSwitch = true; }
    void FixedTick() override;
    // Throws when a unit still has states.
    void Stop() override;

protected:
    // By kind of unit; throws for one that this mode doesn't know.
    virtual Pools& GetStatusPool(const CombatUnitBase& unit) = 0;
    virtual std::vector<Pools*> AllStatusPools() = 0;

private:
    static void RunUnit(CombatUnitBase& unit);
    static bool StartReadySkill(CombatUnitBase& unit);
};

}
