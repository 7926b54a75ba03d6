/*
 * Registers both sorting marks and notes the object's name at creation; later renaming doesn't
 * change objectName.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/SortingOrderTag.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace OrbFramework {

REGISTER_COMPONENT(SortingOrderTag)
REGISTER_COMPONENT(SortingOrderTagImmune)

void SortingOrderTag::OnCreated() { objectName = Owner().Name(); }

}
