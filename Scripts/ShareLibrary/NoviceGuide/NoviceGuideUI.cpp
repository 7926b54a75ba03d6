/*
 * Ends a guide part's display by switching off the object that owns it.
 */
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI)

void NoviceGuideUI::Deactivate() { Owner().SetActive(false); }

}
