/*
 * Fills an equipment slot with a piece, or with the slot's default icon when it is empty. Both
 * ways store feild before they call SetGradeLevel, which looks up the strengthening by it: that
 * level belongs to the slot, not to the piece, so an empty slot shows it too. OnCreated ties the
 * red dot to its event and passes taps on with the slot itself.
 */
#include "Scripts/CommonComponent/BaseEquipItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Protocol/Collections.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/Util/EquipQuality.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BaseEquipItem)

void BaseEquipItem::OnCreated() {
    redDot->Init(Event_redDotChange);
    selfBtn->Event_Clicked.Add(this, [this] { Event_BaseEquipItemBtnClick.Raise(*this); });
}

void BaseEquipItem::SetBaseEquipItemInfo(const gameNetworkData::EquipItemData& piece) {
    feild = piece.fieldid();
    pieceLevel = piece.level();
    // Purple gives index 0 and the quality after it 1; a lower quality gives a negative index,
    // which switches every shine off.
    SetVfx(piece.quality() - static_cast<int>(EquipQuality::Purple));
    equipNameTxt->SetText(EquipModel::GetEquipName(piece.level(), feild));
    const auto quality = EquipChestModel::GetEquipQualityName(piece.quality());
    equipQualityTxt->SetText(quality.text);
    equipQualityTxt->SetColor(quality.textColor);
    equipIcon->SetSprite(SpriteAtlasMgr::LoadSprite(EquipModel::GetEquipIcon(piece.level(), feild), "Equip"));
    equipQualityIcon->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality_Equip(piece.quality()));
    SetGradeLevel();
}

void BaseEquipItem::SetEmptyEquipItemData(int slot) {
    feild = slot;
    HideVfx();
    ShowEmptyIcon(slot);
    equipQualityIcon->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality_Equip(1));
    SetGradeLevel();
}

void BaseEquipItem::SetLockStatus(EquipLockStatus status, int slot) {
    // The status is only kept for others to read; what changes on screen is the icon.
    lockStatus = status;
    ShowEmptyIcon(slot);
}

void BaseEquipItem::ShowEmptyIcon(int slot) {
    constexpr int firstIcon = 801;
    // Slots count from 1: slot 1 takes equip_default_801, slot 3 equip_default_803.
    equipIcon->SetSprite(SpriteAtlasMgr::LoadSprite(Format("equip_default_{0}", firstIcon + slot - 1), "Equip"));
}

void BaseEquipItem::SetGradeLevel() {
    const auto* state = Protocol::Find(EquipModel::EquipData().equipupgradeleveldata(), feild);
    // A slot without an entry counts as level 0, which hides the label.
    equipLevel = state ? state->upgradelevel() : 0;
    equipStrengthenTxt->Owner().SetActive(equipLevel > 0);
    equipStrengthenTxt->SetText(Format("+{0}", equipLevel));
}

// Shows the level that SetBaseEquipItemInfo stored, so it belongs after that call.
void BaseEquipItem::ShowItemLevel() {
    TextExpansion::SetText(equipLvTxt, Texts::pieceLevel, pieceLevel);
    equipBaseInfoGo->SetActive(true);
}

void BaseEquipItem::SetVfx(int index) {
    // Goes through all of them, so the shine of the previous piece goes out as well.
    for (int i = 0; i < std::ssize(vfxs); i++) vfxs[static_cast<size_t>(i)]->SetActive(i == index);
}

void BaseEquipItem::SetItemSelectStatus(bool isSelected) { selectGo->SetActive(isSelected); }

void BaseEquipItem::ShowEquipOtherInfo(bool isShown) { equipOtherInfoGo->SetActive(isShown); }

}
