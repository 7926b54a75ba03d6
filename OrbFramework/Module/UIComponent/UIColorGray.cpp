/*
 * Registers the component UIColorGray with the engine; it holds no logic.
 */
#include "OrbFramework/Module/UIComponent/UIColorGray.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(UIColorGray)

}
