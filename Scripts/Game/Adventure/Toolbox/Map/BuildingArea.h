#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class SpriteRenderer;
}

namespace Game {

// Marks the cells on which a building stands.
class BuildingArea : public Engine::Component {
public:
    // So many cells wide and high; nothing on an obstacle.
    void Init(int x, int y, bool isObstacle);

private:
    Engine::Ref<Engine::SpriteRenderer> area1x1, area2x2, area1x4, area4x4;
    BOOST_DESCRIBE_CLASS(BuildingArea, (Engine::Component), (), (), (area1x1, area2x2, area1x4, area4x4))
};

}
