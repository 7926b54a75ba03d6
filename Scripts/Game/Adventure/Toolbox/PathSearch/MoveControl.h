#pragma once

#include "Engine/Input/Gestures.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Body;
}

namespace Game {

// Walks a figure over the map the way a joystick points.
class MoveControl : public Engine::Component {
public:
    // Each frame; the amount says only where to, not how fast.
    void Move(Engine::GesturePhase joystick, Engine::Vector2 amount);

    Engine::Vector2 Direction() const { return direction; }
    void SetDirection(Engine::Vector2 value);
    // Where the figure looks: (1, 0) or (-1, 0).
    Engine::Vector2 Flip() const { return flip; }

private:
    Engine::Ref<Engine::Body> unitRigidbody;
    float Speed = .1f;  // units a second
    BOOST_DESCRIBE_CLASS(MoveControl, (Engine::Component), (), (), (unitRigidbody, Speed))
    Engine::Vector2 flip{1, 0}, direction{1, 0};
};

}
