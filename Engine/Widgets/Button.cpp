/*
 * Registers Button as a component; its behaviour is in the class.
 */
#include "Engine/Widgets/Button.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Button)

}
