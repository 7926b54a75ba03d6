#pragma once

#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"

#include <map>
#include <memory>

namespace Game {

class Castle;
class HeroCombat;
class MapMonster;

// Where the units of one kind rest between their lives: one pool for each table id.
template <class Unit>
class UnitPool {
public:
    // Call its Init next.
    static Unit& Get(int tableId) {
        auto& pool = pools[tableId];
        if (!pool) {
            Unit* blueprint = OrbFramework::ResMgr::Load<Unit>(Unit::BlueprintOf(tableId));
            pool = std::make_unique<OrbFramework::ScriptletPool<Unit>>(blueprint, &PoolMgr::PoolRoot());
        }
        return *pool->GetInstance();
    }
    static void RecycleOne(Unit& unit) { pools.at(unit.TableId)->RecycleInstance(&unit); }

private:
    static inline std::map<int, std::unique_ptr<OrbFramework::ScriptletPool<Unit>>> pools;
};

using PoolMgr_Castle = UnitPool<Castle>;
using PoolMgr_HeroCombat = UnitPool<HeroCombat>;
using PoolMgr_MapMonster = UnitPool<MapMonster>;

}
