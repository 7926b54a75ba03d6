#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace Game {

// A hand in the world that points down at a place for a while.
class HandPointer : public Engine::Component {
public:
    static inline Engine::Ref<HandPointer> Instance;  // the last one made

    // The hand stays for so many seconds.
    void PointAt(Engine::Vector2 position, float seconds);
    void Hide();

    void OnCreated() override { Instance = this; }
    void OnStep() override;

private:
    BOOST_DESCRIBE_CLASS(HandPointer, (Engine::Component), (), (), ())

    double startPointTime = 0;  // Time::Now()
    float delay = 0;
};

}
