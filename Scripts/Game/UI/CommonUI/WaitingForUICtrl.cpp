#include "Scripts/Game/UI/CommonUI/WaitingForUICtrl.h"

#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(WaitingForUICtrl)

}
