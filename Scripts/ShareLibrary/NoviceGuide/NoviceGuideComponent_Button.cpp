/*
 * Passes a click on the button beside it to the tutorial, with the id of its guide, so that a late
 * click doesn't complete another guide.
 */
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideComponent_Button.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideComponent_Button)

void NoviceGuideComponent_Button::AddEvent(int guide) {
    guideId = guide;
    Owner().Get<Engine::Button>()->Event_Clicked.Add(this, &NoviceGuideComponent_Button::OnTargetButtonClick);
}

void NoviceGuideComponent_Button::OnTargetButtonClick() { NoviceGuideSystem::BaseInstance().ForwardFrom(guideId); }

}
