/*
 * Sets up the texts and buttons around the start button and forwards taps to the launch, server
 * and agreement code. It starts no login itself; LaunchUICtrl does that after asking for the state
 * of the agreement toggle.
 */
#include "Scripts/Game/UI/LaunchUI/EnterGameUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Toggle.h"
#include "Engine/Widgets/ToggleGroup.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/UI/LaunchUI/ServerMgr.h"
#include "Scripts/Game/UI/LaunchUI/SimpelUICtrl.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EnterGameUI)

void EnterGameUI::OnCreated() {
    TextExpansion::SetText(protocolText, Texts::agreeTo);
    TextExpansion::SetText(protocolUserAgreementBtnTxt, Texts::termsOfService);
    TextExpansion::SetText(protocolPrivacyPolicyBtnTxt, Texts::privacyPolicy);
    // The toggle starts switched on, so a player who never touches it passes the check before the
    // login.
    protocolToggle->SetOn(true);
    NoticeBtn->Event_Clicked.Add(this, [] { LaunchMgr::ShowNormalAnnouncement(); });
    ChooseServerBtn->Event_Clicked.Add(this, [] { ServerMgr::InitServerListData(); });
    protocolUserAgreementBtn->Event_Clicked.Add(this, [] { SimpelUICtrl::ShowTermsOfService(); });
    protocolPrivacyPolicyBtn->Event_Clicked.Add(this, [] { SimpelUICtrl::ShowPrivacyPolicy(); });
}

// Read at the moment of the tap on the start button, so a later change of the toggle counts for
// the next tap.
bool EnterGameUI::IsProtocolToggleOn() const { return protocolToggle->IsOn(); }

}
