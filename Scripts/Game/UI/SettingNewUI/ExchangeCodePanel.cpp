#include "Scripts/Game/UI/SettingNewUI/ExchangeCodePanel.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ExchangeCodePanel)

void ExchangeCodePanel::OnCreated() {
    TextExpansion::SetText(titleTxt, 129001018);
    TextExpansion::SetText(inputFieldPlaceHolderTxt, 129005002);
    TextExpansion::SetText(confirmBtnTxt, 128005004);
    TextExpansion::SetText(cancelBtnTxt, 128005003);
    confirmBtn->Event_Clicked.Add(this, &ExchangeCodePanel::OnConfirm);
    cancelBtn->Event_Clicked.Add(this, &ExchangeCodePanel::Close);
    closeBtn->Event_Clicked.Add(this, &ExchangeCodePanel::Close);
    SettingNewModel::Event_ExchangeCodeFinish.Add(this, &ExchangeCodePanel::OnExchanged);
}

void ExchangeCodePanel::Close() { Owner().SetActive(false); }

void ExchangeCodePanel::OnConfirm() {
    if (codeInput->Text().empty()) return AnimMgr::ShowThirdLevelTip(L10Mgr::GetText(129005005));
    SettingNewModel::SendExchangeCode(codeInput->Text());
    codeInput->SetText("");
    Close();
}

void ExchangeCodePanel::OnExchanged() {
    AnimMgr::ShowThirdLevelTip(L10Mgr::GetText(129005008));
    Close();
}

}
