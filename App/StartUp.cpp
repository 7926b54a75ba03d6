/*
 * Creates the managers first, then loads the game's first scene.
 */
#include "App/StartUp.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/Managers.h"

namespace Game {

void StartUp() {
    OrbFramework::CreateManagers();
    Engine::Scene::Load("Loading");
}

}
