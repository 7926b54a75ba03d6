#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <optional>

namespace Engine {
class BoxCollider;
}

namespace Game {

enum class GameState;

// Strips along the edges of the screen: what is dragged onto one moves the map camera on. It fills a canvas.
class BoundaryLimit : public Engine::Component {
public:
    // The place of the strip under the pointer; none when it is on none.
    static std::optional<Engine::Vector3> CheckCanMoveCamer();
    // There are strips in the home scene and in fights.
    void ChangeBoundary(GameState state);

    void OnCreated() override;

private:
    Engine::Rect MainSence, LevelSence;  // how thick the strips are: x top, y bottom, width left, height right
    Engine::Ref<Engine::BoxCollider> upBoxCollider2D, downBoxCollider2D, leftBoxCollider2D, rightBoxCollider2D;
    BOOST_DESCRIBE_CLASS(BoundaryLimit, (Engine::Component), (), (),
                         (MainSence, LevelSence, upBoxCollider2D, downBoxCollider2D, leftBoxCollider2D,
                          rightBoxCollider2D))
};

}
