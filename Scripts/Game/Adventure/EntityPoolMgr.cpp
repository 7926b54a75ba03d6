/*
 * Keeps one pool of grid items for each id and, in SetUp, drops these along with the blast and
 * particle pools.
 */
#include "Scripts/Game/Adventure/EntityPoolMgr.h"

#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/Adventure/BoardParticles.h"
#include "Scripts/Game/Adventure/EatCubeEffect_Skeletal.h"

#include <string>

using namespace OrbFramework;

namespace Game {

void EntityPoolMgr::SetUp(Engine::SceneObject& blasts, Engine::SceneObject& particles) {
    poolParent = &blasts;
    objPoolParent = &particles;
    poolDict.clear();
    EatCubeEffect_Skeletal::ClearPools();
    BoardParticles::ClearPools();
}

GridItem& EntityPoolMgr::GetEntity(int id) {
    auto& pool = poolDict[id];
    // Built at the first request: id 10001 loads the template "10001".
    if (!pool) pool = std::make_unique<Pool>(ResMgr::Load<GridItem>(std::to_string(id)), poolParent.Get());
    return *pool->GetInstance();
}

// Data.Id must be the id given to GetEntity; at throws when that id has no entry.
void EntityPoolMgr::Recycle(GridItem& item) { poolDict.at(item.Data.Id)->RecycleInstance(&item); }

}
