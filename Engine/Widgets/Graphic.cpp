/*
 * Registers TouchArea, the graphic that catches touches without drawing anything.
 */
#include "Engine/Widgets/Graphic.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(TouchArea)

}
