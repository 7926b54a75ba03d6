#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Game {

// Its children are clouds that make way when the map camera comes closer, and close again when it leaves.
class CloudEffect : public Engine::Component {
public:
    void AdjustCloudPosition(float size);

    void OnStart() override;
    void OnStep() override;

private:
    struct Cloud {
        Engine::Ref<Engine::SceneObject> object;
        Engine::Vector2 start;
    };
    float scaleValue = 1;  // how far they go
    BOOST_DESCRIBE_CLASS(CloudEffect, (Engine::Component), (), (), (scaleValue))
    std::vector<Cloud> clouds;
    float cachedSize = 0;
};

}
