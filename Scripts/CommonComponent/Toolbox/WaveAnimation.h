#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Swings an arrow back from its place and up to it again. It moves the way it is turned.
class WaveAnimation : public Engine::Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    float range = 300;
    float duration = 1;  // seconds of one way
    BOOST_DESCRIBE_CLASS(WaveAnimation, (Engine::Component), (), (), (range, duration))

    Engine::Vector2 _startPosition;
    Engine::Tween _tween;
};

}
