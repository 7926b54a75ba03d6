#include "Scripts/Game/UI/SettingNewUI/ExchangeCodePanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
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

void ExchangeCodePanel::OnConfirm() {
    if (codeInput->Text().empty()) return GameLink::ShowToast(Texts::enterGiftCode);
    SettingNewModel::SendExchangeCode(codeInput->Text());
    codeInput->SetText("");
    Close();
}

void ExchangeCodePanel::OnExchanged() {
    GameLink::ShowToast(Texts::giftCodeRedeemed);
    Close();
}

}
