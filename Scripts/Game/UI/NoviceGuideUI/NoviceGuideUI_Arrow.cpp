/*
 * Fades its group in over .4 s and out over .5 s, and closes when the way out is done. Both
 * directions share one tween, which is killed before a new one starts.
 */
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Arrow.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_Arrow)

void NoviceGuideUI_Arrow::Show(int guideId) {
    NoviceGuideUI::Show(guideId);
    tween.Kill();
    group->SetAlpha(0);
    tween = Engine::FadeTo(*group, 1, .4f).SetUnscaled();
}

void NoviceGuideUI_Arrow::Hide() {
    tween.Kill();
    tween = Engine::FadeTo(*group, 0, .5f).SetUnscaled().OnComplete([this] { Close(); });
}

void NoviceGuideUI_Arrow::Close() {
    NoviceGuideUI::Close();
    tween.Kill();
    // The way out ends at 0, so the group is made opaque again here.
    group->SetAlpha(1);
}

}
