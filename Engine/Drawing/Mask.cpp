/*
 * Registers Mask as a component; its methods are in the header.
 */
#include "Engine/Drawing/Mask.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Mask)

}
