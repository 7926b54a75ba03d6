#pragma once

#include "Engine/Scene/Scene.h"

namespace OrbFramework {

// The manager component T: the one in the scene or a new one on an object of this name. Lives across scenes.
template <class T>
T& KeptComponent(std::string_view objectName) {
    static Engine::Ref<T> kept;
    if (kept) return *kept;
    T* found = Engine::Scene::FindComponent<T>();
    kept = found ? found : Engine::Scene::Create(objectName)->template Add<T>();
    Engine::Scene::KeepAcrossLoads(kept->Owner());
    return *kept;
}

}
