/*
 * Shows the waiting screen for ten seconds at most, after which it hides itself.
 */
#include "Scripts/Game/UI/CommonUI/WaitingForUICtrl.h"

#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(WaitingForUICtrl)

void WaitingForUICtrl::OnShow(const OrbFramework::UIArgs&) {
    constexpr float longestWait = 10;
    // Otherwise the timer of an earlier show could cut this one short.
    patience.Kill();
    patience = Engine::Delay(longestWait).SetUnscaled().OnComplete([view = Engine::Ref(this)] {
        if (view) view->HideThisUI();
    });
}

void WaitingForUICtrl::OnHide() {
    patience.Kill();
    UIBase::OnHide();
}

}
