/*
 * Runs a small state machine that repeats a drag gesture. ShowDrag stores the path and the count,
 * and OnStep leads through Start, Move, End and Hide by the time since the last change. After each
 * fade StartPoint either begins the next round or switches the object off.
 */
#include "Scripts/Game/NoviceGuide/DragHandPointer.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

#include <algorithm>

namespace Game {

REGISTER_COMPONENT(DragHandPointer)

void DragHandPointer::OnCreated() {
    Instance = this;
    // Stays off until ShowDrag asks for it.
    Owner().SetActive(false);
}

void DragHandPointer::ShowDrag(Engine::Vector2 from, Engine::Vector2 target, int times) {
    fromPosition = from;
    targetPosition = target;
    count = times;
    StartPoint();
}

// With times = 2 the first call leaves 1 and the second 0; the third finds none left and switches
// the object off.
void DragHandPointer::StartPoint() {
    Owner().SetActive(count >= 1);
    if (count < 1) return;
    count--;
    GetTransform().SetPosition(fromPosition);
    // The fade of the round before has left it transparent.
    spriteRenderer->SetAlpha(1);
    ChangeState(State::Start);
}

void DragHandPointer::Hide() {
    // With no rounds left, the end of the fade switches the object off instead of starting again.
    count = 0;
    ChangeState(State::Hide);
}

void DragHandPointer::ChangeState(State value) {
    state = value;
    // Each state measures its time from here, so a change of state must go through this method.
    stateChangeTime = Engine::Time::Now();
}

void DragHandPointer::OnStep() {
    const float timePassed = static_cast<float>(Engine::Time::Now() - stateChangeTime);
    switch (state) {
    case State::Start:
        if (timePassed < delayOnFromPoint) return;
        ChangeState(State::Move);
        return DragUpdate(0);
    case State::Move: return DragUpdate(timePassed);
    case State::End:
        if (timePassed >= delayOnTargetPoint) ChangeState(State::Hide);
        return;
    case State::Hide:
        // Returns before the alpha is set, since StartPoint may just have made the hand visible
        // again.
        if (timePassed > hideDuration) return StartPoint();
        return spriteRenderer->SetAlpha(1 - timePassed / hideDuration);
    }
}

void DragHandPointer::DragUpdate(float timePassed) {
    // The clamp makes a late step end exactly on the target: 1.2 seconds of a 1 second move give
    // 1.
    const float share = std::clamp(timePassed / moveDuration, 0.f, 1.f);
    GetTransform().SetPosition(Engine::Lerp(fromPosition, targetPosition, share));
    if (timePassed >= moveDuration) ChangeState(State::End);
}

}
