/*
 * Binds its id to the label on the same object once, on creation, through TextExpansion.
 */
#include "OrbFramework/Module/UIComponent/TextId.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(TextId)

void TextId::OnCreated() { TextExpansion::SetText(Owner().Get<Label>(), id); }

}
