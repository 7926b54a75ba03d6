/*
 * Takes a typed code, hands it to the settings' model and empties the field once the server has
 * agreed. Closing only deactivates the panel, so the typed text stays and the answer can still
 * come in while it is hidden.
 */
#include "Scripts/Game/UI/SettingNewUI/ExchangeCodePanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextFilter.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ExchangeCodePanel)

void ExchangeCodePanel::OnCreated() {
    confirmBtn->Event_Clicked.Add(this, &ExchangeCodePanel::OnConfirm);
    cancelBtn->Event_Clicked.Add(this, &ExchangeCodePanel::Close);
    closeBtn->Event_Clicked.Add(this, &ExchangeCodePanel::Close);
    SettingNewModel::Event_ExchangeCodeFinish.Add(this, &ExchangeCodePanel::OnExchanged);
}

void ExchangeCodePanel::Close() { Owner().SetActive(false); }

// The code stays until it was accepted.
void ExchangeCodePanel::OnConfirm() {
    const std::string code(TextFilter::TrimBlanks(codeInput->Text()));
    if (code.empty()) return GameLink::ShowToast(Texts::enterGiftCode);
    // True means only that the request is on its way. On false the panel stays open with the code
    // in it.
    if (SettingNewModel::SendExchangeCode(code)) Close();
}

void ExchangeCodePanel::OnExchanged() {
    GameLink::ShowToast(Texts::giftCodeRedeemed);
    if (!Owner().IsActive()) codeInput->SetText("");  // else the next one is being typed
}

}
