/*
 * Keeps the icon spinning from OnShow until OnHide. Showing the screen and pressing the space key
 * both go through Turn, which replaces the running tween.
 */
#include "OrbFramework/Module/UIComponent/AutoDisconnectUICtrl.h"

#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace OrbFramework {

REGISTER_COMPONENT(AutoDisconnectUICtrl)

void AutoDisconnectUICtrl::OnShow(const UIArgs&) { Turn(); }

void AutoDisconnectUICtrl::OnStep() {
    if (Engine::Input::WentDown(Engine::Key::Space)) Turn();
}

void AutoDisconnectUICtrl::OnHide() {
    tween.Kill();
    UIBase::OnHide();
}

// The sign goes on from where it stands, once around in a second.
void AutoDisconnectUICtrl::Turn() {
    // The loops never end by themselves, so the old tween is ended before its handle is
    // overwritten.
    tween.Kill();
    // From 90 degrees the target is -270, a full turn from the present angle.
    tween = Engine::RotateTo(*iconWifi, iconWifi->transform.LocalEulerAngles().z - 360, 1);
    tween.SetEase(Engine::Ease::Linear).SetLoops(-1).SetUnscaled();
}

}
