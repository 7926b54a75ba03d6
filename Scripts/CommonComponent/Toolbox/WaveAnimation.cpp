/*
 * Remembers the resting place, sets the object back by range against its up direction and lets a
 * tween swing it to that place and back without end.
 */
#include "Scripts/CommonComponent/Toolbox/WaveAnimation.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Game {

REGISTER_COMPONENT(WaveAnimation)

void WaveAnimation::OnEnabled() {
    Engine::Transform& transform = GetTransform();
    _startPosition = transform.LocalPosition();
    transform.SetLocalPosition(_startPosition - transform.Up() * range);
    _tween = Engine::MoveLocalTo(Owner(), _startPosition, duration);
    _tween.SetEase(Engine::Ease::InOutQuad).SetLoops(-1, Engine::LoopKind::Yoyo);
}

void WaveAnimation::OnDisabled() {
    // Killed first, so that the tween cannot move the object off its restored place, which the
    // next OnEnabled reads again.
    _tween.Kill();
    GetTransform().SetLocalPosition(_startPosition);
}

}
