#include "Scripts/Game/Adventure/EntityPoolMgr.h"

#include "OrbFramework/Module/ResMgr/ResMgr.h"

#include <string>

using namespace OrbFramework;

namespace Game {

GridItem& EntityPoolMgr::GetEntity(int id) {
    auto& pool = poolDict[id];
    if (!pool) pool = std::make_unique<Pool>(ResMgr::Load<GridItem>(std::to_string(id)), poolParent.Get());
    return *pool->GetInstance();
}

void EntityPoolMgr::Recycle(GridItem& item) { poolDict.at(item.Data.Id)->RecycleInstance(&item); }

}
