/*
 * Wires the panel's two buttons when it is created. GetNewEquipButton starts inactive, so it has
 * to be activated from elsewhere before a tap on it can reach EquipModel::CreateEquip.
 */
#include "Scripts/Game/UI/MergeSceneUI/Toolbox/CommonMainSceneObjectCtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/PlayerData/EquipModel.h"

namespace Game {

REGISTER_COMPONENT(CommonMainSceneObjectCtrl)

void CommonMainSceneObjectCtrl::OnCreated() {
    GetNewEquipButton->Owner().SetActive(false);
    taskButton->Event_Clicked.Add(this, &CommonMainSceneObjectCtrl::OnTaskButtonHandler);
    GetNewEquipButton->Event_Clicked.Add(this, &CommonMainSceneObjectCtrl::GetNewEquipClickHandler);
}

void CommonMainSceneObjectCtrl::GetNewEquipClickHandler() { EquipModel::CreateEquip(); }

}
