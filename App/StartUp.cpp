#include "App/StartUp.h"

#include "Engine/Scene/Scene.h"

namespace Game {

void StartUp() { Engine::Scene::Load("Sample"); }

}
