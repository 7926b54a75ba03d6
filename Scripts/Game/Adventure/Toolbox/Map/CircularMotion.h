#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Lets an object circle around another.
class CircularMotion : public Engine::Component {
public:
    void UpdatePosition(float newAngle);

    void OnStart() override { UpdatePosition(angle); }
    void OnStep() override;

private:
    Engine::Ref<Engine::SceneObject> target, center;
    float radius = 30, speed = 300, angle = 0;  // degrees, and degrees a second
    bool localOrWorld = true;                   // the circle turns and grows with its centre
    BOOST_DESCRIBE_CLASS(CircularMotion, (Engine::Component), (), (),
                         (target, center, radius, speed, angle, localOrWorld))
};

}
