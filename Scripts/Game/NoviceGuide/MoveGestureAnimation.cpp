/*
 * Slides a widget in an endless linear loop that starts on creation.
 */
#include "Scripts/Game/NoviceGuide/MoveGestureAnimation.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Game {

REGISTER_COMPONENT(MoveGestureAnimation)

void MoveGestureAnimation::PlayAnimation() {
    // Ends a slide still running, so two tweens never pull at one widget.
    EndAnimation();
    tween = Engine::MoveAnchoredTo(*rectTrans, endValue, 1);
    tween.SetEase(Engine::Ease::Linear).SetLoops(-1).SetDelay(.2f);
}

void MoveGestureAnimation::EndAnimation() {
    tween.Kill();
    rectTrans->transform.SetAnchoredPosition(startValue);
}

}
