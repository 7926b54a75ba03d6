/*
 * Forwards its guide on a press after the first second, or by itself once stay is over; with the
 * default, infinity, only a press does it.
 */
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_NextTap.h"

#include "Engine/Input/Input.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_NextTap)

void NoviceGuideUI_NextTap::Show(int guideId) {
    NoviceGuideUI::Show(guideId);
    shownFor = 0;
}

// With the press: the release may already close the screen.
void NoviceGuideUI_NextTap::OnStep() {
    shownFor += Engine::Time::UnscaledDelta();
    // Only the start of a press counts: one at .8 s is ignored, even if held past the second.
    const bool isTappedAway = shownFor > 1 && Engine::Input::Pointer().phase == Engine::TouchPhase::Began;
    if (isTappedAway || shownFor > stay) NoviceGuideSystem::BaseInstance().ForwardFrom(guide);
}

}
