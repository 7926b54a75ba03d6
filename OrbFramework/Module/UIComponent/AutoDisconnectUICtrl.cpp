#include "OrbFramework/Module/UIComponent/AutoDisconnectUICtrl.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(AutoDisconnectUICtrl)

}
