/*
 * Fills the panel above the home board from the equipment and player models, and answers taps on
 * its buttons and slots. OnCreated subscribes to the models, so that single changes refresh just
 * the part they touch, while Show fills everything at once. The slots hold state that is used
 * again: the red dot is chosen by comparing the slot number and level kept in the items, so these
 * must be filled first.
 */
#include "Scripts/Game/UI/MergeSceneUI/ChestCtrlPanel.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/CommonComponent/BaseEquipItem.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/EquipUI/EquipDetailsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/EquipChestInfoPanel.h"
#include "Scripts/Game/UI/TalentUI/TalentUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ChestCtrlPanel)

void ChestCtrlPanel::OnCreated() {
    talentBtn->Event_Clicked.Add(this, &ChestCtrlPanel::OnTalentBtnClick);
    gemBtn->Event_Clicked.Add(this, &ChestCtrlPanel::OnGemBtnClick);
    for (const auto& item : equipItems) item->Event_BaseEquipItemBtnClick.Add(this, &ChestCtrlPanel::OnEquipItemClick);
    // Both kinds of talent stone get the talent button as their target. The callback holds its own
    // reference to the button and needs nothing of the panel.
    for (int stone : {gameNetworkData::TalentStone, gameNetworkData::BigTalentStone})
        RewardTargets::Set(stone, talentBtn->Owner(),
                           [button = talentBtn](bool) { ComUtil::ShakeObject(button->Owner()); });

    EquipModel::Event_WearEquipSucceed.Add(this, &ChestCtrlPanel::SetEquipItemData);
    EquipModel::Event_UpGradeEquipSucceed.Add(this, &ChestCtrlPanel::Event_UpGradeEquipSucceed);
    EquipModel::Event_OutputLevelUpgrade.Add(this, &ChestCtrlPanel::ShowChestLevel);
    PlayerModel::OnLevelChanged.Add(this, &ChestCtrlPanel::SetFunctionBtnShow);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::playerBattleScore, this,
                                                         &ChestCtrlPanel::ShowPower);
    // A newly worn piece may be the weakest one, and a changed amount of stone may alter what can
    // be strengthened, so both have the dot chosen again.
    EquipModel::Event_WearEquipSucceed.Add(this, &ChestCtrlPanel::ShowStrengthenDot);
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Stone, this,
                                                         &ChestCtrlPanel::ShowStrengthenDot);
}

void ChestCtrlPanel::Show() {
    // Only the visibility depends on the state. The contents are filled in any case.
    SetSceneObjectActive(GameMgr::CurrentState() == GameState::MergeScene);
    chestLvPopFinger->Owner().SetActive(false);
    InfoPanel->Owner().SetActive(false);
    SetEquipItems();
    SetFunctionBtnShow();
    ShowPower();
    ShowChestLevel();
    ShowStrengthenDot();
}

void ChestCtrlPanel::SetSceneObjectActive(bool isActive) {
    // References that are not set are skipped.
    for (const auto& object : {chestCtrlPanelGO, backgroundGO, heroStandGO})
        if (object) object->SetActive(isActive);
}

// ---- what it shows ----

void ChestCtrlPanel::SetEquipItems() {
    // Slots count from 1 and the list from 0, so slot 12 is the item at index 11.
    for (int slot = 1; slot <= std::ssize(equipItems); slot++) {
        if (const auto* piece = EquipModel::IsWornEquip(slot))
            SetEquipItemData(*piece);
        else
            equipItems[static_cast<size_t>(slot - 1)]->SetEmptyEquipItemData(slot);
    }
}

void ChestCtrlPanel::SetEquipItemData(const EquipItemData& piece) {
    // A fieldid of 0 or beyond the list makes at() throw, instead of touching a wrong item.
    BaseEquipItem& item = *equipItems.at(static_cast<size_t>(piece.fieldid() - 1));
    item.SetLockStatus(EquipLockStatus::UnLocked, piece.fieldid());
    item.SetBaseEquipItemInfo(piece);
    item.ShowItemLevel();
}

void ChestCtrlPanel::Event_UpGradeEquipSucceed(int slot) {
    equipItems.at(static_cast<size_t>(slot - 1))->SetGradeLevel();
    ShowStrengthenDot();
}

// One dot tells that there is stone to spend: on the piece in the slot that is strengthened least.
void ChestCtrlPanel::ShowStrengthenDot() {
    // 0 stands for no slot, since slots begin at 1.
    int weakest = 0;
    for (const auto& item : equipItems) {
        const int slot = item->feild;
        if (!EquipModel::IsWornEquip(slot) || !EquipModel::AbleToBeStrengthenedEquipment(slot)) continue;
        // Only a strictly lower level takes over, so the earlier slot wins a tie: with levels 5, 3
        // and 3 in slots 1 to 3, the dot goes to slot 2.
        if (weakest == 0 || item->equipLevel < equipItems[static_cast<size_t>(weakest - 1)]->equipLevel) weakest = slot;
    }
    // Every item is set, not just the chosen one, so that the dot leaves the slot where it was
    // before.
    for (const auto& item : equipItems) item->SetRedDot(weakest != 0 && item->feild == weakest);
}

void ChestCtrlPanel::SetFunctionBtnShow() {
    const bool hasTalents = PlayerModel::Level() >= talentLv;
    ImageExpand::SetGrayMode(*talentBtn, !hasTalents);
    talentNews->SetActive(hasTalents);
    // The gem button is gray at every level, and its tap gives nothing but a toast.
    ImageExpand::SetToGrayMode(*gemBtn);
}

void ChestCtrlPanel::ShowPower() {
    powerTxt->SetText(std::to_string(PlayerModel::GetPlayerAttribute(gameNetworkData::playerBattleScore)));
}

void ChestCtrlPanel::ShowChestLevel() {
    chestLevelTxt->SetText(std::to_string(EquipModel::EquipData().equipoutputlevel()));
}

// ---- taps ----

void ChestCtrlPanel::OnEquipItemClick(BaseEquipItem& item) {
    // A tap on an empty slot does nothing.
    if (const auto* piece = EquipModel::IsWornEquip(item.feild)) EquipDetailsUICtrl::Show(*piece);
}

void ChestCtrlPanel::OnTalentBtnClick() {
    // The same threshold as for the gray look. At exactly talentLv the talents open; one level
    // below, the toast names the level needed.
    if (PlayerModel::Level() < talentLv) return GameLink::ShowToast(Texts::opensAtPlayerLevel, talentLv);
    UIMgr::ShowUI<TalentUICtrl>();
    NoviceModel::StopTalentGuide();
}

void ChestCtrlPanel::OnGemBtnClick() { GameLink::ShowToast(Texts::comingSoon); }

}
