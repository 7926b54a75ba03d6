/*
 * Sets a two-colour shade on the label while enabled and removes it when disabled; the object must
 * have a Label.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/TextGradient.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(TextGradient)

void TextGradient::OnEnabled() { Owner().Get<Label>()->SetShade(TextShade{topColor, bottomColor}); }

void TextGradient::OnDisabled() { Owner().Get<Label>()->SetShade(std::nullopt); }

}
