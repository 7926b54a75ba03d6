/*
 * Puts the text with the given id into the label by way of TextExpansion.
 */
#include "OrbFramework/Module/UIComponent/EmptyMessage.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"

namespace OrbFramework {

REGISTER_COMPONENT(EmptyMessage)

void EmptyMessage::InitEmptyText(int textId) { TextExpansion::SetText(textEmptyInfo, textId); }

}
