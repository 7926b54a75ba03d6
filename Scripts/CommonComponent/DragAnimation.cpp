/*
 * Moves its object to the end point in a loop while enabled; disabling stops the tween, then
 * restores the start, which the next OnEnabled reads anew.
 */
#include "Scripts/CommonComponent/DragAnimation.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Game {

REGISTER_COMPONENT(DragAnimation)

void DragAnimation::OnEnabled() {
    _startPosition = GetTransform().Position();
    _tween = Engine::MoveTo(Owner(), _endPosition, duration);
    _tween.SetEase(Engine::Ease::InOutQuad).SetLoops(-1);
}

void DragAnimation::OnDisabled() {
    _tween.Kill();
    GetTransform().SetPosition(_startPosition);
}

}
