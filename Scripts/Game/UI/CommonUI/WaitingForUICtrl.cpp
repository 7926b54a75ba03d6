#include "Scripts/Game/UI/CommonUI/WaitingForUICtrl.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace Game {

REGISTER_COMPONENT(WaitingForUICtrl)

void WaitingForUICtrl::HideThisUI() { OrbFramework::UIMgr::HideUI(*this); }

}
