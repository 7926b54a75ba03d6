#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace Game {

// A finger that shows, again and again, from where to where to drag.
class TutorialFingerDrag : public Engine::Component {
public:
    // In the world. Nothing changes while it runs.
    void Init(Engine::Vector2 newStart, Engine::Vector2 newEnd);
    void Clear();

private:
    void PlayAnimation();

    Engine::Ref<Engine::SceneObject> finger;
    float moveTime = .667f;
    BOOST_DESCRIBE_CLASS(TutorialFingerDrag, (Engine::Component), (), (), (finger, moveTime))
    Engine::Vector2 start, end;
    Engine::Tween wait, move;
    bool play = false;
};

}
