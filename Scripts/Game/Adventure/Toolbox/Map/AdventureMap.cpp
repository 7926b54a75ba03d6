/*
 * Works out the map's edges from its size, and destroys the map's object when the battle is left.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/AdventureMap.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(AdventureMap)

void AdventureMap::Init() {
    // Converted before halving, so that a width of 15 gives 7.5 and not 7.
    float right = static_cast<float>(mapWidth) / 2, top = static_cast<float>(mapHeight) / 2;
    mapBoundaryInfo = {mapType, top, -top, -right, right};
}

void AdventureMap::OnLeaveBattleSceneHandler() { Scene::Destroy(&Owner()); }

}
