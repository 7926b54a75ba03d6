/*
 * Registers a component that has no data or behaviour of its own.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/AdventureMapTip.h"

#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(AdventureMapTip)

}
