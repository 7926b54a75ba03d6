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
    static inline Engine::Ref<Engine::SceneObject> display;  // counts while it is on the screen

    static Engine::Rect SeenBy(const Engine::Camera& camera);
};

}
