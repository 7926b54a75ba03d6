/*
 * Registers the three marker components, whose few methods stand in the header.
 */
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Markers.h"

#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_ActualClickRange)
REGISTER_COMPONENT(NoviceGuideUI_ShowClickRange)
REGISTER_COMPONENT(NoviceGuideUI_Hand)

}
