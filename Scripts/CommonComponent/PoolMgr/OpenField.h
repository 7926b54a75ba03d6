#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"

namespace Engine {
class Camera;
class SceneObject;
}

namespace Game {

// What is free to be read of the world: a display may lie along the screen's upper edge.
class OpenField {
public:
    // Both count while they are on the screen.
    static inline Engine::Ref<Engine::SceneObject> display;
    static inline Engine::Ref<Engine::SceneObject> speech;  // a bubble in the world: numbers keep clear of it

    static Engine::Rect SeenBy(const Engine::Camera& camera);
};

}
