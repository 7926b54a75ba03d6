#include "Scripts/Game/UI/CommonUI/WaitingForUICtrl.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace Game {

void WaitingForUICtrl::HideThisUI() { OrbFramework::UIMgr::HideUI(*this); }

REGISTER_COMPONENT(WaitingForUICtrl)

}
