/*
 * Registers the component; CustomRuleTile.h is included because the header only declares that
 * class.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/BarrierInfo.h"

#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/Toolbox/Map/CustomRuleTile.h"

namespace Game {

REGISTER_COMPONENT(BarrierInfo)

}
