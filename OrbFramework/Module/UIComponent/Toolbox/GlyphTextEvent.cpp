/*
 * Registers GlyphTextEvent as a component, whose events are declared in its header.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/GlyphTextEvent.h"

#include "Engine/Scene/Register.h"

namespace OrbFramework {

REGISTER_COMPONENT(GlyphTextEvent)

}
