/*
 * Shows one piece of equipment and, on the side of the new piece, how it compares with the worn
 * one. Show stores a copy of the piece first, since the later steps all read equipData; then come
 * the basic data and, for a new piece, the difference and the unpacking effect. The buttons and
 * AutoEquipLogic end in the same two events, and whoever listens to these does the wearing or
 * dismantling.
 */
#include "Scripts/Game/UI/EquipUI/EquipInfo.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/ComText.h"
#include "Scripts/CommonComponent/BaseEquipItem.h"
#include "Scripts/CommonComponent/ButtonLook.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/UI/EquipUI/EquipMainAttr.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EquipInfo)

void EquipInfo::OnCreated() {
    // The side of the worn piece may lack the buttons, so they are touched only for a new one.
    if (!isNewEquip) return;
    equipBtn->Event_Clicked.Add(this, &EquipInfo::OnEquipBtnClick);
    breakBtn->Event_Clicked.Add(this, &EquipInfo::OnBreakBtnClick);
}

void EquipInfo::Show(const EquipItemData& piece) {
    Owner().SetActive(true);
    // A new object each time instead of a change to the old one: a click handler that still holds
    // the previous piece isn't disturbed.
    equipData = std::make_shared<const EquipItemData>(piece);
    SetEquipInfo();
    if (!isNewEquip) return;
    SetDiffData();
    Unpack();
}

void EquipInfo::Hide() { Owner().SetActive(false); }

void EquipInfo::SetEquipInfo() {
    equipItem->SetBaseEquipItemInfo(*equipData);
    equipItem->ShowItemLevel();
    const auto quality = EquipChestModel::GetEquipQualityName(equipData->quality());
    equipName_Quality->SetText("[" + quality.text + "] " +
                               EquipModel::GetEquipName(equipData->level(), equipData->fieldid()));
    equipName_Quality->SetColor(quality.textColor);
    powerTxt->SetText(L10Mgr::GetText(Texts::power) + " " + ComText::ConvertIntToString_K(equipData->combatpower()));
    EquipMainAttr::ShowAll(equipMainAttrs, equipData->attribute());
    EquipMainAttr::ShowAll(equipEntrys, equipData->entry());
}

void EquipInfo::SetDiffData() {
    const int64_t gained = EquipModel::CombatDiffWithOldEquip(*equipData);
    // The sign is written apart and the number made positive: a loss of 300 gives a red "-"
    // followed by the text for 300. No change leaves the label empty.
    combatTxt->SetText(gained == 0 ? ""
                                   : Format("{0} <color={1}>{2}{3}</color>", L10Mgr::GetText(Texts::power),
                                            gained > 0 ? "#0b8f1d" : "#b01e1e", gained > 0 ? "+" : "-",
                                            ComText::ConvertIntToString_K(std::abs(gained))));
    const auto* old = EquipModel::IsWornEquip(equipData->fieldid());
    breakBtn->Owner().SetActive(old != nullptr);  // an empty slot can only be filled
    // The better choice has the colour that wants to be tapped.
    ButtonLook::lantern.PutOn((IsBetter() ? equipBtn : breakBtn)->Owner());
    // Each look goes to exactly one button, so both are set anew for every piece and nothing
    // remains of the last choice.
    ButtonLook::paper.PutOn((IsBetter() ? breakBtn : equipBtn)->Owner());
    // Fills the lines a second time, now with marks. For an empty slot the unmarked lines from
    // SetEquipInfo stay.
    if (old) EquipMainAttr::ShowAll(equipMainAttrs, equipData->attribute(), old->attribute());
}

// A rare piece shines.
void EquipInfo::Unpack() {
    const bool isRare = EquipModel::IsRare(equipData->quality());
    SoundMgr::Instance().Play(isRare ? SDEnum::sfx_ui_lottery_reward : SDEnum::sfx_ui_open_box);
    rays->SetActive(isRare);
    unpacking->SetTrigger(isRare ? "rare" : "common");
}

bool EquipInfo::IsBetter() const {
    // Any piece beats an empty slot, whatever its power. Against a worn piece it must be truly
    // stronger; a tie counts as not better, so AutoEquipLogic then raises the break event.
    const bool isFree = !EquipModel::IsWornEquip(equipData->fieldid());
    return isFree || EquipModel::CombatDiffWithOldEquip(*equipData) > 0;
}

void EquipInfo::AutoEquipLogic() {
    if (IsBetter())
        OnEquipBtnClick();
    else
        OnBreakBtnClick();
}

// The screen may show the next piece before the listeners are done with this one.
void EquipInfo::OnEquipBtnClick() {
    // This second shared_ptr keeps the piece alive until Raise returns, even if a listener calls
    // Show and equipData moves on.
    const auto piece = equipData;
    Event_OnEquipBtnClick.Raise(*piece);
}

void EquipInfo::OnBreakBtnClick() {
    const auto piece = equipData;
    Event_OnBreakBtnClick.Raise(*piece);
}

}
