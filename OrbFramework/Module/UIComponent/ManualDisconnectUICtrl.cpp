/*
 * Shows the error and holds back reconnecting for waitingSeconds. RefreshUI starts the countdown,
 * OnStep runs it in unscaled time, and ShowReconnect draws the button from canClick and timer.
 * RefreshUI has to follow each show, because OnShow only plays the animation and leaves the old
 * countdown as it is.
 */
#include "OrbFramework/Module/UIComponent/ManualDisconnectUICtrl.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/Constant.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(ManualDisconnectUICtrl)

void ManualDisconnectUICtrl::OnCreate() {
    reconnectButton->Event_Clicked.Add(this, &ManualDisconnectUICtrl::OnReconnectClick);
}

void ManualDisconnectUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*background, UIAnimationEnum::Appear);
}

void ManualDisconnectUICtrl::RefreshUI(DisconnectionType, int errorCode) {
    TextExpansion::SetText(describe, Texts::contactLost, errorCode);
    timer = waitingSeconds;
    canClick = false;
    ShowReconnect();
}

void ManualDisconnectUICtrl::OnStep() {
    if (canClick) return;
    timer -= Time::UnscaledDelta();
    canClick = timer <= 0;
    // Also runs in the frame that ends the wait, so that the grey button gives way to the green
    // one; after that OnStep returns early.
    ShowReconnect();
}

void ManualDisconnectUICtrl::ShowReconnect() {
    std::string text = L10Mgr::GetText(Texts::reconnect);
    // The cast drops the fraction: the text counts 5 right after RefreshUI, 4 at 4.9 seconds, and
    // 0 during the last second.
    reconnectText->SetText(canClick ? text : Format("{0}({1})", text, static_cast<int>(timer)));
    std::string sprite(canClick ? Constant::Button_Green_0 : Constant::Button_Grey_0);
    reconnectImage->SetSprite(Assets::Load<Sprite>("Common/" + sprite));
}

void ManualDisconnectUICtrl::OnReconnectClick() {
    // The grey sprite alone stops no clicks, so those during the wait are dropped here.
    if (canClick) HideThen([] { GameLink::OnGameClientManualReconnect(); });
}

}
