/*
 * Lays out one of two bubble panels, lets it swing in and, if autoHide is set, hides it after 1.5
 * seconds. Both Init methods set text, mirroring, pivot and size, then call Show, which places the
 * bubble, switches the other panel off and restarts the countdown. OnStep counts down and raises
 * Event_Over if recycling was asked for.
 */
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindow.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(MessageDialogueWindow)

// Mirrored with its bubble, a text would be unreadable.
static void Mirror(SceneObject& bubble, Label& text, Vector3 scale) {
    bubble.transform.SetLocalScale(scale);
    text.GetTransform().SetLocalScale(scale);
}

void MessageDialogueWindow::InitUpAndDown(Vector3 position, int direction, std::string_view message, float maxWidth,
                                          bool recycle) {
    dialogueUpAndDownText->SetText(message);
    Mirror(Owner(), *dialogueUpAndDownText, {1, static_cast<float>(direction), 1});
    // The pivot lies on the lower edge, so the bubble stands on the point, and hangs from it when
    // mirrored.
    GetTransform().SetPivot({.5f, 0});
    GetTransform().SetSize({maxWidth, 80});
    Show(*dialoguePanelUpAndDown, *dialoguePanelLeftAndRight, position, recycle);
}

void MessageDialogueWindow::InitLeftAndRight(Vector3 position, int direction, std::string_view message, float maxWidth,
                                             bool recycle) {
    dialogueLeftAndRightText->SetText(message);
    Mirror(Owner(), *dialogueLeftAndRightText, {static_cast<float>(direction), 1, 1});
    GetTransform().SetPivot({.5f, 1});
    // With maxWidth 200 and minWidth 0, a text of 100 gives 140 and one of 300 gives 200. If the
    // limits conflict, maxWidth wins.
    float width =
        std::min(std::max(dialogueLeftAndRightText->PreferredWidth() + 40, static_cast<float>(minWidth)), maxWidth);
    GetTransform().SetSize({width, static_cast<float>(minHight)});
    float height = dialogueLeftAndRightText->PreferredHeight();  // at this width
    // With minHight 80, a text 100 high gives 130; one of up to 80 leaves the height at 80.
    if (height > static_cast<float>(minHight)) GetTransform().SetSize({width, height + 30});
    Show(*dialoguePanelLeftAndRight, *dialoguePanelUpAndDown, position, recycle);
}

void MessageDialogueWindow::Show(SceneObject& panel, SceneObject& other, Vector3 position, bool recycle) {
    GetTransform().SetPosition(position);
    autoHideRecycle = recycle;
    waitTime = 1.5f;
    other.SetActive(false);
    panel.SetActive(true);
    // Tweens left from an earlier showing would overwrite the start values set below.
    Tweens::KillAll(panel);
    auto* group = panel.GetOrAdd<CanvasGroup>();
    panel.transform.SetAngle(playAnimation ? -15 : 0);
    panel.transform.SetLocalScale(playAnimation ? Vector3{.5f, .5f, 1} : Vector3{1, 1, 1});
    group->SetAlpha(playAnimation ? 0 : 1);
    if (!playAnimation) return;
    RotateTo(panel, 0, .2f);
    ScaleTo(panel, 1, .2f);
    FadeTo(*group, 1, .2f);
}

void MessageDialogueWindow::OnStep() {
    if (!autoHide) return;
    waitTime -= Time::Delta();
    if (waitTime > 0) return;
    Owner().SetActive(false);
    // Comes last: a listener may show the bubble again at once, and hiding it afterwards would
    // undo that.
    if (autoHideRecycle) Event_Over.Raise(*this);
}

}
