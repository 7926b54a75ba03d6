/*
 * Greys a graphic by swapping in a material loaded by name; the header's Restore puts the saved
 * one back.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/UIMaterialGray.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"

namespace OrbFramework {

REGISTER_COMPONENT(UIMaterialGray)

void UIMaterialGray::Gray(Engine::Graphic& graphic) const {
    graphic.SetMaterial(ResMgr::Load<Engine::Material>("GrayMaterial_Image"));
}

}
