#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class SkeletonView;
}

namespace Game {

// Gives a map depth: what lies further away follows the map camera a little. Its figures begin to move one by one.
class TerrianMindMove : public Engine::Component {
public:
    void OnStart() override;
    void OnStep() override;

private:
    struct Layer {
        Engine::Ref<Engine::SceneObject> object;
        Engine::Vector3 start;
        float share;  // of the camera's way
    };
    std::vector<Engine::Ref<Engine::SceneObject>> allList, cloudMoveList;  // the terrain; the clouds
    std::vector<Engine::Ref<Engine::SkeletonView>> allSkeletal;
    Engine::Vector3 centerPostion{0, 40, -10};  // with the camera here all stand where they did at first
    BOOST_DESCRIBE_CLASS(TerrianMindMove, (Engine::Component), (), (),
                         (allList, cloudMoveList, allSkeletal, centerPostion))
    std::vector<Layer> layers;
};

}
