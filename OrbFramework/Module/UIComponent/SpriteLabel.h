#pragma once

#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class SpriteRenderer;
}

namespace OrbFramework {

// An icon in the world that takes its place among a list of others.
class SpriteLabel : public Engine::Component {
public:
    void Init(std::string_view icon, std::string_view atlas);
    void SetPos(float x, float y, float z);
    // Lists of 1, 4, 9 and 16 lie above each other; other counts change nothing.
    void SetLayer(int listCount, std::string_view layer, int index);

private:
    Engine::Ref<Engine::SpriteRenderer> sprite;
    BOOST_DESCRIBE_CLASS(SpriteLabel, (Engine::Component), (), (), (sprite))
};

}
