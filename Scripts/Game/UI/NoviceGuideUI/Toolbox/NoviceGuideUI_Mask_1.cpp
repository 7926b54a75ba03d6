/*
 * Turns a click on the mask button into a step forward from the guide on show.
 */
#include "Scripts/Game/UI/NoviceGuideUI/Toolbox/NoviceGuideUI_Mask_1.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_Mask_1)

void NoviceGuideUI_Mask_1::OnCreated() {
    maskButton->Event_Clicked.Add(this, &NoviceGuideUI_Mask_1::OnMaskButtonClick);
}

// The guide is looked up at each click; if there is none, or it has another complete type, the
// click changes nothing.
void NoviceGuideUI_Mask_1::OnMaskButtonClick() {
    auto& guides = NoviceGuideSystem::BaseInstance();
    const auto* shown = guides.GetGuide(guide);
    if (shown && shown->completeType == NoviceGuideSystem::CompleteType_2) guides.ForwardFrom(guide);
}

}
