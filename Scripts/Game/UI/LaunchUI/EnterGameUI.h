/*
 * Declares the part of the launch screen that holds the agreement toggle and the buttons beside
 * the start button.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
class Toggle;
}

namespace Game {

// What surrounds the start button: the announcements, the choice of a server, and the agreements to read.
class EnterGameUI : public OrbFramework::BindableScriptlet {
public:
    void OnCreated() override;
    // LaunchUICtrl shows a toast instead of logging in while this is false.
    bool IsProtocolToggleOn() const;

private:
    // Kept private, so that other classes can read its state through the method above but not
    // change it.
    Engine::Ref<Engine::Toggle> protocolToggle;
    Engine::Ref<Engine::Label> protocolText, protocolUserAgreementBtnTxt, protocolPrivacyPolicyBtnTxt;
    Engine::Ref<Engine::Button> NoticeBtn, ChooseServerBtn;
    Engine::Ref<Engine::Button> protocolUserAgreementBtn, protocolPrivacyPolicyBtn;
    BOOST_DESCRIBE_CLASS(EnterGameUI, (OrbFramework::BindableScriptlet), (), (),
                         (NoticeBtn, ChooseServerBtn, protocolToggle, protocolText, protocolUserAgreementBtnTxt,
                          protocolPrivacyPolicyBtnTxt, protocolUserAgreementBtn, protocolPrivacyPolicyBtn))
};

}
