/*
 * Fades the group in on Show and out on Hide; the guide closes when the fade out completes.
 */
#include "Scripts/Game/UI/NoviceGuideUI/Toolbox/NoviceGuideUI_Arrow.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_Arrow)

void NoviceGuideUI_Arrow::Show(int guideId) {
    NoviceGuideUI::Show(guideId);
    // A fade out still running would otherwise complete and close the guide that has just been
    // shown.
    tween.Kill();
    group->SetAlpha(0);
    group->SetBlocksTouches(true);
    tween = Engine::FadeTo(*group, 1, .4f).SetUnscaled();
}

// While it fades, the next tap is already the game's.
void NoviceGuideUI_Arrow::Hide() {
    tween.Kill();
    group->SetBlocksTouches(false);
    tween = Engine::FadeTo(*group, 0, .5f).SetUnscaled().OnComplete([this] { Close(); });
}

void NoviceGuideUI_Arrow::Close() {
    NoviceGuideUI::Close();
    tween.Kill();
    group->SetAlpha(1);
}

}
