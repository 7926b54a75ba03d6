/*
 * Runs the pop-up in which the player chooses when automatic chest opening stops. Its toggles and
 * dropdown write straight into EquipChestModel, and ShowAutoModel reads them back from there, so
 * the panel keeps no copy of the settings. The start button only raises an event for others to act
 * on, and the other button closes the pop-up and lets a finger bob for a while.
 */
#include "Scripts/Game/UI/MergeSceneUI/EquipChestInfoPanel.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(EquipChestInfoPanel)

void EquipChestInfoPanel::OnCreated() {
    combatToggle->Event_Changed.Add(&EquipChestModel::SetCombatToggleIsOn);
    chestCountToggle->Event_Changed.Add(&EquipChestModel::SetChestCountToggleIsOn);
    selectQuality->Event_Changed.Add(&EquipChestModel::SetEquipQualityIdx);
    autoStarBtn->Event_Clicked.Add(this, &EquipChestInfoPanel::OnAutoStarBtnClick);
    gotoBtn->Event_Clicked.Add(this, &EquipChestInfoPanel::OnGoToBtnClick);
    selfBtn->Event_Clicked.Add(this, &EquipChestInfoPanel::HideSelf);
}

void EquipChestInfoPanel::ShowAutoModel(const SceneObject& target) {
    Owner().SetActive(true);
    autoModelGo->SetActive(true);
    unLockEquipSlot->SetActive(false);
    Transform& panel = autoModelGo->transform;
    panel.SetPosition(target.transform.Position());
    // The world position must be taken over first, because the lift is added to the local position
    // that results. A target 80 high lifts the panel by 40.
    panel.SetLocalPosition(panel.LocalPosition() + Vector3{0, target.transform.Size().y / 2, 0});
    SetQualityOptions();
    // Set without notifying, as the value has just come from the model and needn't be stored
    // again.
    combatToggle->SetOnWithoutNotify(EquipChestModel::CombatToggleIsOn());
    chestCountToggle->SetOnWithoutNotify(EquipChestModel::ChestCountToggleIsOn());
}

void EquipChestInfoPanel::SetQualityOptions() {
    const std::string suffix = L10Mgr::GetText(Texts::orBetter);
    std::vector<std::string> options;
    for (const auto* row : TableDataMgr::GetAll<EquipmentQualityTableData>()) {
        // Each channel from 0 to 1 becomes two hex digits: 1 gives ff, and .5 gives 127.5, rounded
        // to 128, which is 80.
        const Color color = EquipChestModel::GetEquipQualityName(row->id).textColor;
        options.push_back(fmt::format("<color=#{:02x}{:02x}{:02x}>{}{}</color>", std::lround(color.r * 255),
                                      std::lround(color.g * 255), std::lround(color.b * 255),
                                      L10Mgr::GetText(row->qualityText), suffix));
    }
    selectQuality->SetOptions(std::move(options));
    // The stored choice is an index into these options, in the order of the table's rows, so the
    // options go in first.
    selectQuality->SetValueWithoutNotify(EquipChestModel::EquipQualityIdx());
}

void EquipChestInfoPanel::HideSelf() { Owner().SetActive(false); }

void EquipChestInfoPanel::OnAutoStarBtnClick() {
    Event_StartAutoOpenChest.Raise();
    HideSelf();
}

void EquipChestInfoPanel::OnGoToBtnClick() {
    HideSelf();
    SceneObject& finger = chestLvPopFinger->Owner();
    // While the finger is shown, another tap doesn't restart it.
    if (finger.IsActive()) return;
    finger.SetActive(true);
    // If something else hid the finger midway, its old motion may still be there and would pull
    // against the new one.
    Tweens::KillAll(finger);
    const Vector3 start{-6, 100, 0};
    finger.transform.SetLocalPosition(start);
    // Six legs of half a second take 3 seconds, between heights 100 and 120. An even number ends
    // at the start.
    MoveLocalYTo(finger, start.y + 20, .5f).SetLoops(6, LoopKind::Yoyo).OnComplete([hand = Ref<SceneObject>(&finger)] {
        hand->SetActive(false);
    });
}

}
