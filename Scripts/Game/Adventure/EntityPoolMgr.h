#pragma once

#include "Engine/Core/Ref.h"
#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "Scripts/Game/Adventure/GridItem.h"

#include <map>
#include <memory>

namespace Game {

// Keeps removed land pieces and blocks for new ones of the same id; the template of each is named by its id.
class EntityPoolMgr {
public:
    // Where the board's particles fly, and where its blasts play and idle items wait.
    static inline Engine::Ref<Engine::SceneObject> objPoolParent, poolParent;
    // By each board, before it asks for the first item: what waited there went with the last one.
    static void SetUp(Engine::SceneObject& blasts, Engine::SceneObject& particles);

    static GridItem& GetEntity(int id);
    static void Recycle(GridItem& item);

private:
    using Pool = OrbFramework::ScriptletPool<GridItem>;
    static inline std::map<int, std::unique_ptr<Pool>> poolDict;
};

}
