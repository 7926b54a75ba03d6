#include "OrbFramework/Module/UIAnimation/UIAnimation.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"

#include <algorithm>

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(UIAnimation)

constexpr float shortestDelay = .01f;
constexpr Color night{25 / 255.f, 32 / 255.f, 43 / 255.f, 0};

// ---- requests ----

void UIAnimation::InitAnimation(Image* ownMask) {
    mask = ownMask;
    if (mask) mask->Owner().SetActive(false);
    SetHasMask(true);
    for (ChangeEnum kind : {ChangeEnum::Alpha, ChangeEnum::MaskAlpha, ChangeEnum::Move}) Of(kind).isOn = true;
}

UIAnimation& UIAnimation::PlayAnimation(UIAnimationEnum state, UIAnimationDirEnum direction, float time,
                                        bool withMask) {
    SetHasMask(withMask);
    if (mask) mask->Owner().SetActive(false);
    if (time == 0) {
        Hide();
        return *this;
    }
    animationTime = time;
    if (direction != UIAnimationDirEnum::Center) GetTransform().SetLocalScale({1, 1, 1});
    derType = direction;
    auto* group = Owner().GetOrAdd<CanvasGroup>();
    if (state == UIAnimationEnum::Hide && !IsAppearing()) return *this;

    currentState = state;
    startPlayAnimation = true;
    delayTime = shortestDelay;
    timer = 0;
    KillTweens();
    Event_Start.Clear();
    Event_Over.Clear();
    Event_Update.Clear();
    if (!IsAppearing()) {
        hasMask = false;
        return *this;
    }
    StopTouches();
    curve = nullptr;
    Owner().SetActive(true);
    GetTransform().SetLocalScale({.1f, .1f, 1});
    group->SetAlpha(0);
    maskColor = night;
    return SetIntervalValue(ChangeEnum::MaskAlpha, 0, INIT_MASK_MAX_ALPHA);
}

// Until the panel is there: an impatient finger would press what lies behind it, or close it unseen.
void UIAnimation::StopTouches() {
    if (!mask) return;
    mask->Owner().SetActive(true);
    Owner().Get<CanvasGroup>()->SetBlocksTouches(false);
}

void UIAnimation::Hide() {
    currentState = UIAnimationEnum::Hide;
    startPlayAnimation = false;
    KillTweens();
    Owner().SetActive(false);
    if (mask) mask->Owner().SetActive(false);
}

UIAnimation& UIAnimation::SetDelay(float seconds) {
    delayTime = std::max(seconds, shortestDelay);
    timer = 0;
    return *this;
}

// In the place of all that listened before.
static void SetOnly(auto& event, auto callback) {
    event.Clear();
    event.Add(std::move(callback));
}

UIAnimation& UIAnimation::OnStart(std::function<void()> callback) {
    SetOnly(Event_Start, std::move(callback));
    return *this;
}

UIAnimation& UIAnimation::OnComplete(std::function<void()> callback) {
    SetOnly(Event_Over, std::move(callback));
    return *this;
}

UIAnimation& UIAnimation::OnUpdate(std::function<void(float)> callback) {
    SetOnly(Event_Update, std::move(callback));
    return *this;
}

UIAnimation& UIAnimation::SetCurve(EaseCurve value) {
    curve = std::move(value);
    return *this;
}

UIAnimation& UIAnimation::SetAffectByTimeScale(bool value) {
    affectTimeScale = !value;
    return *this;
}

UIAnimation& UIAnimation::SetAnimationAttribute(ChangeEnum kind, float start, float end, float time) {
    return SetIntervalValue(kind, start, end).SetAnimationTime(kind, time);
}

UIAnimation& UIAnimation::SetIntervalValue(ChangeEnum kind, float start, float end) {
    Change& change = Of(kind);
    change.startValue = start;
    change.overValue = end;
    change.isOn = change.isPending = true;
    return *this;
}

UIAnimation& UIAnimation::SetAnimationTime(ChangeEnum kind, float seconds) {
    Change& change = Of(kind);
    change.animationTime = seconds;
    change.isOn = change.isPending = true;
    return *this;
}

// ---- the mask ----

// Just behind the panel. What closes the view with a tap beside the panel has to stay above it.
static int PlaceOfMask(const SceneObject& panel) {
    const int place = panel.SiblingIndex();
    const bool hasCloseArea = place > 0 && panel.Parent()->Child(place - 1)->Get<TouchArea>();
    return hasCloseArea ? place - 1 : place;
}

void UIAnimation::SetHasMask(bool value) {
    hasMask = value;
    if (mask && !hasMask) mask->SetColor(night);  // unseen, it still stops touches
    if (!hasMask || mask) return;
    SceneObject& object = *Scene::Create("Mask", Owner().Parent());
    object.SetSiblingIndex(PlaceOfMask(Owner()));
    object.SetLayer(Owner().Layer());
    object.transform.SetSizeDelta({2000, 2000});
    mask = object.Add<Image>();
    mask->SetColor({0, 0, 0, 0});
    object.Add<Button>()->Event_Clicked.Add(this, [this] { Event_MaskDown.Raise(); });
    object.SetActive(false);
}

UIAnimation& UIAnimation::SetMaskEnable(bool value) {
    Of(ChangeEnum::MaskAlpha).isOn = value;
    SetHasMask(value);
    return *this;
}

UIAnimation& UIAnimation::SetMaskSprite(Ref<Sprite> sprite) {
    SetHasMask(true);
    maskSprite = sprite;
    return *this;
}

UIAnimation& UIAnimation::SetMaskColor(Color color) {
    SetHasMask(true);
    maskColor = color;
    return *this;
}

UIAnimation& UIAnimation::SetMaskClickCallBack(std::function<void()> callback) {
    SetHasMask(true);
    SetOnly(Event_MaskDown, std::move(callback));
    return *this;
}

// ---- playing ----

void UIAnimation::OnStep() {
    if (startPlayAnimation) {
        timer += Time::UnscaledDelta();
        if (timer >= delayTime) Play();
    } else if (mainTween.IsPlaying() && mainTween.ElapsedShare() < .99f) {
        Event_Update.Raise(mainTween.ElapsedShare());
    }
}

void UIAnimation::Play() {
    startPlayAnimation = false;
    timer = 0;
    KillTweens();
    if (IsAppearing()) PlaceForAppear();
    if (derType == UIAnimationDirEnum::Center || derType == UIAnimationDirEnum::PlayerSet) {
        mainTween = Run(ScaleTween());
    } else {
        if (std::exchange(Of(ChangeEnum::Scale).isOn, false)) Run(ScaleTween());
        mainTween = Run(MoveTween());
    }
    if (curve) mainTween.SetCurve(curve);
    mainTween.OnStart([this] { Event_Start.Raise(); });
    mainTween.OnComplete([this] { Finish(); });
    if (std::exchange(Of(ChangeEnum::Rotation).isOn, false)) PlayRotation();
    if (Of(ChangeEnum::Alpha).isOn) PlayAlpha();
    if (Of(ChangeEnum::MaskAlpha).isOn) PlayMask();
}

void UIAnimation::Finish() {
    Event_Over.Raise();
    if (startPlayAnimation) return;  // a handler wants the next one
    if (!IsAppearing()) return Owner().SetActive(false);
    GetTransform().SetLocalScale({1, 1, 1});
    auto* group = Owner().GetOrAdd<CanvasGroup>();
    group->SetAlpha(1);
    group->SetBlocksTouches(true);
    if (mask && !hasMask) mask->Owner().SetActive(false);
}

void UIAnimation::PlaceForAppear() {
    GetTransform().SetAngle(0);
    Vector2 screen = Screen::Size();
    switch (derType) {
    case UIAnimationDirEnum::Center: return GetTransform().SetAnchoredPosition({0, 0});
    case UIAnimationDirEnum::Up: return GetTransform().SetAnchoredPosition({0, screen.y + 100});
    case UIAnimationDirEnum::Down: return GetTransform().SetAnchoredPosition({0, 100 - screen.y});
    case UIAnimationDirEnum::Left: return GetTransform().SetAnchoredPosition({100 - screen.x, 0});
    case UIAnimationDirEnum::Right: return GetTransform().SetAnchoredPosition({screen.x + 100, 0});
    case UIAnimationDirEnum::PlayerSet: return;
    }
}

Tween UIAnimation::ScaleTween() {
    SceneObject& panel = Owner();
    const Change* given = TakePending(ChangeEnum::Scale);
    float time = given ? given->animationTime : animationTime;
    if (!IsAppearing()) return ScaleTo(panel, given && given->startValue == 1 ? 1 : .2f, time).SetEase(Ease::Linear);
    if (given) {
        panel.transform.SetLocalScale({given->startValue, given->startValue, 1});
        return ScaleTo(panel, given->overValue, time).SetEase(Ease::Linear);
    }
    if (!hasMask) {
        panel.transform.SetLocalScale({.94f, .94f, 1});
        return ScaleTo(panel, 1, PAGE_ANIMATION_TIME);
    }
    panel.transform.SetLocalScale({.4f, .4f, 1});
    Sequence pop(&panel);
    pop.Append(ScaleTo(panel, Vector3{.98f, 1.18f, 1}, .1f));
    pop.Append(ScaleTo(panel, Vector3{1.04f, .93f, 1}, .05f));
    pop.Append(ScaleTo(panel, Vector3{.97f, 1.05f, 1}, .083f));
    pop.Append(ScaleTo(panel, Vector3{1, 1, 1}, .0333f));
    return pop;
}

Tween UIAnimation::MoveTween() {
    Of(ChangeEnum::Move).isOn = false;
    const Change* given = TakePending(ChangeEnum::Move);
    float start = given ? given->startValue : 0, end = given ? given->overValue : 0;
    bool isVertical = derType == UIAnimationDirEnum::Up || derType == UIAnimationDirEnum::Down;
    bool isForward = derType == UIAnimationDirEnum::Up || derType == UIAnimationDirEnum::Right;
    if (!IsAppearing() && end == 0) {
        float beyond = (isVertical ? Screen::Size().y : Screen::Size().x) + 100;
        end = isForward ? beyond : -beyond;
    }
    auto on = [isVertical](float value) { return isVertical ? Vector2{0, value} : Vector2{value, 0}; };
    GetTransform().SetLocalScale({1, 1, 1});
    GetTransform().SetAnchoredPosition(on(start));
    return MoveAnchoredTo(Owner(), on(end), animationTime).SetEase(Ease::Linear);
}

void UIAnimation::PlayRotation() {
    const Change* given = TakePending(ChangeEnum::Rotation);
    if (!given) return;
    if (IsAppearing()) GetTransform().SetAngle(given->startValue);
    Run(RotateTo(Owner(), given->overValue, given->animationTime));
}

void UIAnimation::PlayAlpha() {
    auto& group = *Owner().GetOrAdd<CanvasGroup>();
    const Change* given = TakePending(ChangeEnum::Alpha);
    if (!IsAppearing()) return void(Run(FadeTo(group, given ? given->overValue : 0, .15f)));
    group.SetAlpha(given ? given->startValue : hasMask ? 0 : 1);
    Run(FadeTo(group, given ? given->overValue : 1, given ? given->animationTime : animationTime));
}

void UIAnimation::PlayMask() {
    if (!mask || !hasMask) return;
    const Change* given = TakePending(ChangeEnum::MaskAlpha);
    Color color = maskColor;
    color.a = given ? given->overValue : IsAppearing() ? INIT_MASK_MAX_ALPHA : 0;
    mask->SetSprite(maskSprite);
    Tween& fade = Run(ColorTo(*mask, color, given ? given->animationTime : animationTime));
    if (!IsAppearing()) fade.OnComplete([image = mask] { image->Owner().SetActive(false); });
}

const UIAnimation::Change* UIAnimation::TakePending(ChangeEnum kind) {
    return std::exchange(Of(kind).isPending, false) ? &Of(kind) : nullptr;
}

Tween& UIAnimation::Run(Tween tween) {
    tweens.push_back(tween.SetUnscaled(affectTimeScale));
    return tweens.back();
}

void UIAnimation::KillTweens() {
    for (Tween& tween : tweens) tween.Kill();
    tweens.clear();
    mainTween = {};
}

}
