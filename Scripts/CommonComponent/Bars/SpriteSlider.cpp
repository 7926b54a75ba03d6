/*
 * Draws a bar by changing the width of its sprite, measured against the full size that OnCreated
 * reads once. The width comes from SetValue, at once or by a tween, or from OnStep, which follows
 * up to two timers. Init clears what an earlier user left, so it belongs before SetValue and
 * SetTimer.
 */
#include "Scripts/CommonComponent/Bars/SpriteSlider.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIComponent/SetSpriteAndSkeletalLayer.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(SpriteSlider)

void SpriteSlider::OnCreated() {
    fullSize = spriteRenderer->Size();
    if (addSpeedButton) addSpeedButton->Event_Clicked.Add(this, [this] { Event_AddSpeedButtonClick.Raise(); });
}

SpriteSlider& SpriteSlider::Init(bool showText, int newDirection) {
    tweener.Kill();  // of whoever had it before
    timer = 0;
    timeFormData = {};
    // With a maximum of 0 Follow returns at once, so no timer moves the bar until SetTimer gives a
    // new one.
    maxValue = 0;
    direction = newDirection;
    timeText->Owner().SetActive(showText);
    if (addSpeedButton) addSpeedButton->Owner().SetActive(false);
    return *this;
}

SpriteSlider& SpriteSlider::Init(bool showText, std::string_view sortingLayer, int sortingOrder, int newDirection) {
    Owner().GetOrAdd<SetSpriteAndSkeletalLayer>()->SetLayerData(sortingLayer, sortingOrder);
    return Init(showText, newDirection);
}

SpriteSlider& SpriteSlider::SetColor(Engine::Color color) {
    spriteRenderer->SetColor(color);
    return *this;
}

// ---- a share ----

void SpriteSlider::SetWidth(float width) { spriteRenderer->SetSize({std::min(width, fullSize.x), fullSize.y}); }

void SpriteSlider::SetValue(float share, int newDirection) {
    direction = newDirection;
    if (share < 0) return;
    tweener.Kill();
    SetWidth(fullSize.x * share);
}

void SpriteSlider::SetValue(float share, float seconds, int newDirection) {
    direction = newDirection;
    if (share < 0) return;
    tweener.Kill();
    // Starts from the width shown now, so the bar goes on smoothly from where a killed tween
    // stopped.
    tweener = Engine::AnimateValue(&Owner(), spriteRenderer->Size().x, std::min(share, 1.f) * fullSize.x, seconds,
                                   [this](float width) { SetWidth(width); })
                  .SetEase(Engine::Ease::Linear);
}

// ---- a timer ----

void SpriteSlider::SetTimer(int newTimer, float maximum, int newDirection) {
    timer = newTimer;
    maxValue = maximum;
    direction = newDirection;
    // Follow ignores this maximum, which also keeps it from dividing by 0.
    if (maximum == 0) Debug::LogE("计时器最大值不能为0");
}

void SpriteSlider::SetTimer(const TimeFormData& data, float maximum, int newDirection) {
    timeFormData = data;
    maxValue = maximum;
    direction = newDirection;
}

void SpriteSlider::OnStep() {
    Follow(timer);
    Follow(timeFormData.needTimer);
}

void SpriteSlider::Follow(int timerId) {
    if (maxValue <= 0 || TimerMgr::GetTimerStatus(timerId) == TimerStatus::Closed) return;
    float seconds = TimerMgr::GetRemainTimeToSecond(timerId);
    // With 15 of 60 seconds left the share is 45 / 60 = .75: direction 1 shows three quarters,
    // another direction one quarter.
    float share = (maxValue - seconds) / maxValue;
    // With more time left than the maximum the share is negative: the filling bar is held at 0
    // here, the emptying one at full size by SetWidth.
    SetWidth(fullSize.x * std::max(direction == 1 ? share : 1 - share, 0.f));
    timeText->SetText(ComUtil::ConvertSecondsToCountdown_Colon(seconds));
}

}
