#pragma once

#include "OrbFramework/Module/ObjectPool/SceneObjectPool.h"

#include <map>
#include <string>

namespace Game {

// Objects made from numbered templates, such as "Bullet_{0}", which rest between two uses.
class BlueprintPools {
public:
    explicit BlueprintPools(std::string blueprintName) : blueprintName(std::move(blueprintName)) {}

    Engine::SceneObject& Take(int blueprintId);
    void Return(int blueprintId, Engine::SceneObject& object) { pools.at(blueprintId).RecycleInstance(&object); }

private:
    const std::string blueprintName;
    std::map<int, OrbFramework::SceneObjectPool> pools;
};

}
