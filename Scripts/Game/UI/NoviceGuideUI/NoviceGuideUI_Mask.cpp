/*
 * Fades a layer in behind a guide's words and, for guides of CompleteType_2, lets a tap on it
 * forward the guide after a second. Show resets the timer and both flags, OnStep counts up and
 * sets canClick, and the button's handler obeys that flag. Hide has no fade.
 */
#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Mask.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(NoviceGuideUI_Mask)

void NoviceGuideUI_Mask::OnCreated() { maskButton->Event_Clicked.Add(this, &NoviceGuideUI_Mask::OnMaskButtonClick); }

void NoviceGuideUI_Mask::Show(int guideId) {
    NoviceGuideUI::Show(guideId);
    const auto* shown = NoviceGuideSystem::BaseInstance().GetGuide(guide);
    canTimer = shown && shown->completeType == NoviceGuideSystem::CompleteType_2;
    canClick = false;
    timer = 0;
    describe->Owner().SetActive(false);
    showAnimation.Kill();
    // Hide leaves the group opaque and notes the frame. Hidden and shown again in frame 100, the
    // mask stays dark between two guides; shown in frame 101, it fades in from 0.
    if (hiddenIn != Time::FrameCount()) canvasGroup->SetAlpha(0);
    showAnimation = FadeTo(*canvasGroup, 1, .4f).SetUnscaled();
}

void NoviceGuideUI_Mask::OnStep() {
    // Once canClick is set the count stops, so the hint's animation starts once per Show.
    if (!canTimer || canClick) return;
    timer += Time::UnscaledDelta();
    if (timer < 1) return;
    canClick = true;
    describe->Owner().SetActive(true);
    PlayDescribeAnimation();
}

void NoviceGuideUI_Mask::OnMaskButtonClick() {
    if (canClick) NoviceGuideSystem::BaseInstance().ForwardFrom(guide);
}

void NoviceGuideUI_Mask::PlayDescribeAnimation() {
    describeAnimation.Kill();
    // A killed loop may have left the hint at any size between 1 and 1.2.
    describe->GetTransform().SetLocalScale({1, 1, 1});
    describeAnimation =
        ScaleTo(describe->Owner(), 1.2f, .8f).SetEase(Ease::InOutQuad).SetLoops(-1, LoopKind::Yoyo).SetUnscaled();
}

void NoviceGuideUI_Mask::Hide() {
    showAnimation.Kill();
    describeAnimation.Kill();
    canvasGroup->SetAlpha(1);
    hiddenIn = Time::FrameCount();
    Deactivate();
}

}
