/*
 * Lends out objects from one pool for each number. Take loads the template and makes the pool on
 * first use; Return expects that pool to exist, and throws otherwise.
 */
#include "Scripts/Game/NewBattle/BlueprintPools.h"

#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"

using Engine::SceneObject;

namespace Game {

SceneObject& BlueprintPools::Take(int blueprintId) {
    auto pool = pools.find(blueprintId);
    if (pool == pools.end()) {
        auto* blueprint = OrbFramework::ResMgr::Load<SceneObject>(OrbFramework::Format(blueprintName, blueprintId));
        pool = pools.try_emplace(blueprintId, blueprint, &PoolMgr::PoolRoot()).first;
    }
    return *pool->second.GetInstance();
}

}
