#pragma once

#include "Engine/Core/Log.h"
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
        if (!pool) pool = std::make_unique<OrbFramework::ScriptletPool<Unit>>(Blueprint(tableId), &PoolMgr::PoolRoot());
        return *pool->GetInstance();
    }
    static void RecycleOne(Unit& unit) { pools.at(unit.TableId)->RecycleInstance(&unit); }

private:
    // Who has no template of its own fights in the common one.
    static Unit* Blueprint(int tableId) {
        const std::string name = Unit::BlueprintOf(tableId);
        if (Unit* own = OrbFramework::ResMgr::Load<Unit>(name)) return own;
        Engine::Log::ContentError(name, "is missing");
        return OrbFramework::ResMgr::Load<Unit>(name.substr(0, name.find('_')));
    }

    static inline std::map<int, std::unique_ptr<OrbFramework::ScriptletPool<Unit>>> pools;
};

using PoolMgr_Castle = UnitPool<Castle>;
using PoolMgr_HeroCombat = UnitPool<HeroCombat>;
using PoolMgr_MapMonster = UnitPool<MapMonster>;

}
