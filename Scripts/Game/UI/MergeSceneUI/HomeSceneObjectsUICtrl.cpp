#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace Game {

REGISTER_COMPONENT(HomeSceneObjectsUICtrl)

void HomeSceneObjectsUICtrl::OnCreated() {
    settingtBtn->Event_Clicked.Add(this, &HomeSceneObjectsUICtrl::OnSettingBtnClick);
}

void HomeSceneObjectsUICtrl::OnSettingBtnClick() { OrbFramework::UIMgr::ShowUI("SettingNewUI"); }

}
