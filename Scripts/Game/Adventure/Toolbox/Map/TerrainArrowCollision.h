#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class BoxCollider;
}

namespace Game {

// The edges of what the camera shows of the adventure map, as colliders, and a row of clouds along the lower one.
class TerrainArrowCollision : public Engine::Component {
public:
    void OnStep() override;

private:
    Engine::Ref<Engine::BoxCollider> up, down, left, right;
    std::vector<Engine::Ref<Engine::SceneObject>> coludList;
    BOOST_DESCRIBE_CLASS(TerrainArrowCollision, (Engine::Component), (), (), (up, down, left, right, coludList))
};

}
