/*
 * Registers UIColorGray as a component; its behaviour is in the header.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/UIColorGray.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(UIColorGray)

}
