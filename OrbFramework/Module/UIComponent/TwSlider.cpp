/*
 * Shows a number as a bar, at once or eased over several frames. SetValue records the start, the
 * target and the duration, OnStep moves currentValue between them, and Show turns it into the size
 * of the foreground. Both foreArea and foreground must be set for a bar that isn't of the Filled
 * kind.
 */
#include "OrbFramework/Module/UIComponent/TwSlider.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"

#include <cmath>

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(TwSlider)

void TwSlider::SetValue(float target) {
    value = target;
    if (!isDynamic) return Show(value);
    lastValue = currentValue;
    // From 2.6 to 3.2 with a time of 1, a move takes 0.6 seconds, or 1 second with
    // OnceAnimationTime.
    animationTime = timeType == TimeType::OnceAnimationTime ? time : std::abs(value - currentValue) * time;
    timer = 0;
    isPlaying = true;
}

void TwSlider::SetValueWithOutAnimation(float target) {
    value = currentValue = lastValue = target;
    SetForegroundSize(target);
}

void TwSlider::OnStep() {
    if (!isPlaying) return;
    timer += Time::Delta();
    // A move without duration jumps to its value and doesn't raise Event_OnAnimationCompleted.
    if (animationTime <= 0) {
        isPlaying = false;
        return Show(value);
    }
    if (timer > animationTime) {
        isPlaying = false;
        timer = 0;
        Show(value);
        return Event_OnAnimationCompleted.Raise();
    }
    float before = currentValue;
    Show(EaseUtil::EasingMethod(timer, lastValue, value - lastValue, animationTime, easeType));
    // A step from 2.9 to 3.1 changes the whole part, so the event is raised with 3.1.
    if (std::trunc(before) != std::trunc(currentValue)) Event_OnValueReachMax.Raise(currentValue);
}

void TwSlider::Show(float shown) {
    currentValue = shown;
    SetForegroundSize(LimitPercent(shown));
}

float TwSlider::LimitPercent(float number) { return number > 1 ? number - std::trunc(number) : std::max(number, 0.f); }

void TwSlider::SetForegroundSize(float share) {
    if (foreground->Kind() == ImageKind::Filled) return foreground->SetFillAmount(share);
    Vector2 full = foreArea->transform.Size();
    foreground->GetTransform().SetSizeDelta(IsVertical(direction) ? Vector2{0, full.y * share}
                                                                  : Vector2{full.x * share, 0});
}

void TwSlider::SetDirection(SliderDirection newDirection) {
    direction = newDirection;
    bool isVertical = IsVertical(direction);
    float edge = IsReversed(direction) ? 1 : 0;
    Transform& fill = foreground->GetTransform();
    // Both anchors lie on the edge where the bar starts and span it crosswise, so
    // SetForegroundSize needs to set only the length.
    fill.SetAnchors(isVertical ? Vector2{0, edge} : Vector2{edge, 0}, isVertical ? Vector2{1, edge} : Vector2{edge, 1});
    fill.SetPivot(isVertical ? Vector2{.5f, edge} : Vector2{edge, .5f});
    GetTransform().SetSizeDelta(isVertical ? Vector2{40, 300} : Vector2{300, 40});
    SetValueWithOutAnimation(value);
}

}
