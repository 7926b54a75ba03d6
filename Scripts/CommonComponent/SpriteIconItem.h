#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class SpriteRenderer;
}

namespace Game {

// An icon over a place of the map.
class SpriteIconItem : public Engine::Component {
public:
    void Init(int scale);

private:
    Engine::Ref<Engine::SpriteRenderer> sprite;
    BOOST_DESCRIBE_CLASS(SpriteIconItem, (Engine::Component), (), (), (sprite))
};

}
