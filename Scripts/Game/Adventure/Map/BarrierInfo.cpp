/*
 * Only registers BarrierInfo as a component; no method is defined here.
 */
#include "Scripts/Game/Adventure/Map/BarrierInfo.h"

#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/Map/CustomRuleTile.h"

namespace Game {

REGISTER_COMPONENT(BarrierInfo)

}
