#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <functional>

namespace Engine {
class SpriteRenderer;
}

namespace Game {

// A light that flies in a bow to a place or into an object, and tells when it is there.
class ParticlesFlyItem : public Engine::Component {
public:
    using Arrival = std::function<void(ParticlesFlyItem&)>;

    void Init(int scale);
    // Both give the seconds that it takes.
    float MoveTo(Engine::Vector3 target, Arrival onArrival);
    // Follows the object.
    float MoveTo(Engine::SceneObject& target, Arrival onArrival);

private:
    float Fly(Engine::Vector3 target, Arrival onArrival);
    void Bend(float share);

    Engine::Ref<Engine::SpriteRenderer> sprite;
    BOOST_DESCRIBE_CLASS(ParticlesFlyItem, (Engine::Component), (), (), (sprite))
    Engine::Vector3 purificationTargetPos;
    Engine::Ref<Engine::SceneObject> tagertTransform;  // none: a place
    Engine::Vector2 offsetDirection;                   // how far it bends to the side
    Engine::Tween flight;
};

}
