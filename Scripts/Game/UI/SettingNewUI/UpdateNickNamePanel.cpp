/*
 * Lets the player type a new name, checks it and leaves the renaming and the payment to the
 * settings' model. OnConfirm passes through a row of early exits, from an empty name to too few
 * banknotes, and asks before it spends any. A successful rename closes the panel from outside,
 * through the settings screen.
 */
#include "Scripts/Game/UI/SettingNewUI/UpdateNickNamePanel.h"

#include "Engine/Drawing/Fonts.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TextFilter.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/PriceText.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/PayMallUI/PayMallUICtrl.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/Game/Util/ConstValue.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(UpdateNickNamePanel)

static int LongestName() { return ConstValue(1003); }
// Compares with the same price that UpdateNickName checks and takes.
static bool CanPay() {
    return PlayerModel::PlayerAttributeGreaterThan(gameNetworkData::Banknote, SettingNewModel::RenamePrice());
}

void UpdateNickNamePanel::OnCreated() {
    // The placeholder and the field's limit use the same number, so the player is told what really
    // applies.
    TextExpansion::SetText(placeholder, Texts::longestName, LongestName());
    updateNickNameInputField->SetCharacterLimit(LongestName());
    // Keeps the text the field last reported, for OnConfirm to compare with.
    updateNickNameInputField->Event_Changed.Add(this, [this](const std::string& text) { knownText = text; });
    updateNickNameCloseBtn->Event_Clicked.Add(this, &UpdateNickNamePanel::Close);
    updateNickNameCancelBtn->Event_Clicked.Add(this, &UpdateNickNamePanel::Close);
    updateNickNameConfirmBtn->Event_Clicked.Add(this, &UpdateNickNamePanel::OnConfirm);
}

void UpdateNickNamePanel::Open() {
    // Read at each opening, since the last rename may have used up the free ones.
    SetUpdateNickNameInfo(PlayerModel::AccountData().freerenamecount());
    TransformExpansion::PlayUIAnimation4Panel(Owner(), UIAnimationEnum::Appear);
}

void UpdateNickNamePanel::Close() { Owner().SetActive(false); }

void UpdateNickNamePanel::SetUpdateNickNameInfo(int freeRenameCount) {
    bool isFree = freeRenameCount > 0;
    freeStatus->Owner().SetActive(isFree);
    costStatus->Owner().SetActive(!isFree);
    // Filled even while a free rename hides it. A price of 100 reads "x100".
    costStatusInfo->SetText(PriceText::Marked(Format("x{0}", SettingNewModel::RenamePrice()), CanPay()));
}

// What the filter has changed must be seen first, and confirmed again.
void UpdateNickNamePanel::OnConfirm() {
    const std::string& text = updateNickNameInputField->Text();
    const std::string name(TextFilter::TrimBlanks(text));
    if (name.empty()) return GameLink::ShowToast(Texts::enterName);
    if (!Engine::Fonts::HasAll(name)) return GameLink::ShowToast(Texts::nameNotShowable);
    // Takes over the new text while comparing the old, so only the first tap is stopped: with
    // "abcd" known and "ab" in the field, it shows the toast, and the second tap goes on.
    if (std::exchange(knownText, text) != text) return GameLink::ShowToast(Texts::nameWasChanged);
    // Costs nothing, so no question is asked.
    if (PlayerModel::AccountData().freerenamecount() > 0) return SettingNewModel::UpdateNickName(name);
    if (!CanPay()) return PayMallUICtrl::ShowDiamonds();
    // The answer comes after this method has returned, so the handler holds its own copy of the
    // name. UpdateNickName checks the banknotes again at that time.
    if (auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_TwoBtn}))
        hint->CommonHint_TwoBtn(
            {}, [name] { SettingNewModel::UpdateNickName(name); }, Texts::renameTitle,
            L10Mgr::GetText(Texts::renameQuestion, SettingNewModel::RenamePrice()), Texts::renameCancel,
            Texts::renameConfirm, CommonHintBtn::Red, CommonHintBtn::Green);
}

}
