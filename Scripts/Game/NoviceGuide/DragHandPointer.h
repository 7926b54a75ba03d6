#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class SpriteRenderer;
}

namespace Game {

// A hand in the world that shows a drag so many times: it rests on the start, moves, rests on the target and fades.
class DragHandPointer : public Engine::Component {
public:
    enum class State { Start = 0, Move = 1, End = 2, Hide = 3 };
    static inline Engine::Ref<DragHandPointer> Instance;  // the last one made

    void ShowDrag(Engine::Vector2 from, Engine::Vector2 target, int times);
    // Fades from where it is, and stays away.
    void Hide();

    void OnCreated() override;
    void OnStep() override;

private:
    void ChangeState(State value);
    void StartPoint();
    void DragUpdate(float timePassed);

    float delayOnFromPoint = 0, moveDuration = 0, delayOnTargetPoint = 0, hideDuration = 0;  // seconds
    Engine::Ref<Engine::SpriteRenderer> spriteRenderer;
    BOOST_DESCRIBE_CLASS(DragHandPointer, (Engine::Component), (), (),
                         (delayOnFromPoint, moveDuration, delayOnTargetPoint, hideDuration, spriteRenderer))

    State state = State::Hide;
    double stateChangeTime = 0;  // Time::Now()
    Engine::Vector2 fromPosition, targetPosition;
    int count = 0;  // still to be shown
};

}
