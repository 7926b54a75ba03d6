#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Slides a widget from one anchored position to another, again and again: swipe here.
class MoveGestureAnimation : public Engine::Component {
public:
    void PlayAnimation();
    void EndAnimation();

    void OnCreated() override { PlayAnimation(); }

private:
    Engine::Ref<Engine::SceneObject> rectTrans;
    Engine::Vector2 startValue, endValue;
    BOOST_DESCRIBE_CLASS(MoveGestureAnimation, (Engine::Component), (), (), (rectTrans, startValue, endValue))

    Engine::Tween tween;
};

}
