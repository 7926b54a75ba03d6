#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Moves a hand from where it is to an end point, again and again: drag here. Set the end before the object is shown.
class DragAnimation : public Engine::Component {
public:
    // In the world.
    void SetEndPosition(Engine::Vector2 position) { _endPosition = position; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    float duration = 1;  // seconds
    BOOST_DESCRIBE_CLASS(DragAnimation, (Engine::Component), (), (), (duration))

    Engine::Vector2 _startPosition, _endPosition;
    Engine::Tween _tween;
};

}
