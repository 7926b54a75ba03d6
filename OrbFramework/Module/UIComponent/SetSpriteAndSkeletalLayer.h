#pragma once

#include "Engine/Scene/Component.h"

#include <string_view>
#include <vector>

namespace Engine {
class Visual;
}

namespace OrbFramework {

// Moves all that is drawn at and below its object into another sorting layer, and keeps their order among themselves.
class SetSpriteAndSkeletalLayer : public Engine::Component {
public:
    void OnCreated() override;
    // Back to their own orders.
    void SetLayerData();
    void SetLayerData(std::string_view layer, int baseOrder);

private:
    struct Renderer {
        Engine::Ref<Engine::Visual> visual;
        int order = 0;  // its own
    };
    std::vector<Renderer> renderers;
    BOOST_DESCRIBE_CLASS(SetSpriteAndSkeletalLayer, (Engine::Component), (), (), ())
};

}
