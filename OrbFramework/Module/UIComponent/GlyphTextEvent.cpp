/*
 * Registers GlyphTextEvent as a component and adds no behaviour here.
 */
#include "OrbFramework/Module/UIComponent/GlyphTextEvent.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(GlyphTextEvent)

}
