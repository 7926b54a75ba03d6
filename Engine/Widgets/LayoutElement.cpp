/*
 * Registers LayoutElement, whose fields Layout::Measure and LayoutGroup::Children read.
 */
#include "Engine/Widgets/LayoutElement.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(LayoutElement)

}
