/*
 * Runs a toast that holds either plain text or a battle score that counts. Show picks the label,
 * fits the background and resets the animation; OnStep then adds up the time and after two seconds
 * starts the hiding, whose end raises Event_Over. ShowScore goes through Show the first time and
 * only renews the time while a score is on. Show leaves timer and canHide alone, so a tip that has
 * hidden needs Clear before it is shown again.
 */
#include "Scripts/CommonComponent/Tips/ThirdLevelTip.h"

#include "Engine/Animation/Animator.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace Engine;
using OrbFramework::Format, OrbFramework::ToText;

namespace Game {

REGISTER_COMPONENT(ThirdLevelTip)

// The power belongs to the screen where it changed: others have other things to say in its place.
void ThirdLevelTip::OnCreated() {
    // A page that comes or goes ends the score at once, with no fade; plain texts stay.
    const auto leaveWith = [this](const OrbFramework::UIBase& view) {
        if (Owner().IsActive() && ShowsScore() && OrbFramework::UIMgr::IsPage(view)) Event_Over.Raise(*this);
    };
    OrbFramework::UIMgr::Event_UIShow.Add(this, leaveWith);
    OrbFramework::UIMgr::Event_UIHide.Add(this, leaveWith);
}

constexpr float showTime = 2, riseTime = .8f, scoreFadeTime = .5f;
constexpr float riseHeight = 30;

void ThirdLevelTip::Show(std::string_view message, Layout newLayout, bool withEffect) {
    layout = newLayout;
    vfxEnable = withEffect;
    bool isScore = layout == Layout::BattleScore;
    text->Owner().SetActive(layout == Layout::Text);
    text2->Owner().SetActive(layout == Layout::TextAtPlace);
    third3->SetActive(isScore);
    tagertImage->SetSprite(
        SpriteAtlasMgr::LoadSprite(isScore ? "common_bg_combatLevelUp" : "common_bg_thirdTipbg", "Common"));
    // The words go in before the background is measured by them, and the reset comes before the
    // score's fade, which it would kill.
    SetText(message);
    FitBackground();
    ResetAnimation();
    if (isScore) PlayScoreAnimation();
}

void ThirdLevelTip::ShowScore(int64_t oldScore, int64_t newScore) {
    const bool isOn = ShowsScore();
    // A score that is on keeps its first value, so changes add up: 100 to 150, then 150 to 180,
    // reads +80 and not +30.
    if (!isOn) firstScore = shownScore = oldScore;
    const int64_t change = newScore - firstScore;
    // A negative number brings its own minus, so only the other format writes a sign.
    const std::string colored =
        Format(change >= 0 ? "(<color=#A5E280>+{0}</color>)" : "(<color=#D36D69>{0}</color>)", change);
    vfxEnable = change > 0;
    isOn ? GoOn() : Show(ToText(oldScore) + colored, Layout::BattleScore, vfxEnable);
    // Counts on from the number on show, so a new target does not make it jump. This has to come
    // after Show, whose reset kills the owner's tweens.
    counting.Kill();
    counting = AnimateValue(&Owner(), shownScore, newScore, 1, [this, colored](int64_t score) {
        shownScore = score;
        SetText(ToText(score) + colored);
    });
}

// Stays as long as a new one, though it may be fading already.
void ThirdLevelTip::GoOn() {
    timer = 0;
    canHide = false;
    // Killing a hiding sequence also drops the Event_Over at its end, so the tip comes back
    // instead of ending.
    sequeue.Kill();
    sequeue = FadeTo(*canvasGroup, 1, scoreFadeTime);
    vfx->SetActive(vfxEnable);
}

Label& ThirdLevelTip::ShownLabel() const {
    return layout == Layout::Text ? *text : layout == Layout::TextAtPlace ? *text2 : *text3;
}

void ThirdLevelTip::SetText(std::string_view message) { ShownLabel().SetText(message); }

// As wide as the text, up to where it has to wrap.
void ThirdLevelTip::FitBackground() {
    constexpr float widest = 560, scoreWidth = 320;  // the score finds room between the home screen's buttons
    constexpr Vector2 margin{88, 34};
    Label& label = ShownLabel();
    // A text 300 wide gives 302, and 390 with the margin; one of 700 is held at 560 and wraps.
    float width = layout == Layout::BattleScore ? scoreWidth : std::min(label.PreferredWidth() + 2, widest);
    rectTrans->transform.SetSizeDelta(Vector2{width, 0} + margin);  // the label lies in it: now it wraps
    rectTrans->transform.SetSizeDelta(Vector2{width, label.PreferredHeight()} + margin);
}

void ThirdLevelTip::ResetAnimation() {
    sequeue.Kill();
    Tweens::KillAll(Owner());
    Tweens::KillAll(*rectTrans);
    canvasGroup->SetAlpha(1);
    rectTrans->transform.SetAnchoredPosition({});
    vfx->SetActive(false);
}

void ThirdLevelTip::PlayScoreAnimation() {
    constexpr float shakeTime = 1, shakeStrength = 6;
    canvasGroup->SetAlpha(0);
    sequeue = FadeTo(*canvasGroup, 1, scoreFadeTime);
    animator->SetTrigger("Shake");
    ShakePosition(*rectTrans, shakeTime, {shakeStrength, shakeStrength});
    vfx->SetActive(vfxEnable);
}

void ThirdLevelTip::OnStep() {
    if (canHide) return;
    timer += Time::Delta();
    if (timer >= showTime) PlayHideAnimation();
}

void ThirdLevelTip::PlayHideAnimation() {
    // The first call sets canHide, which also stops the timer in OnStep; later calls do nothing,
    // so the event is not raised twice.
    if (std::exchange(canHide, true)) return;
    bool isScore = layout == Layout::BattleScore;
    sequeue.Kill();
    Sequence hiding(&Owner());
    hiding.Append(FadeTo(*canvasGroup, 0, isScore ? scoreFadeTime : riseTime));
    if (isScore)
        vfx->SetActive(false);
    else
        hiding.Join(MoveAnchoredYTo(*rectTrans, riseHeight, riseTime));
    sequeue = hiding.Call([this] { Event_Over.Raise(*this); });
}

void ThirdLevelTip::Clear() {
    timer = 0;
    canHide = false;
    vfxEnable = false;
    // With this ShowsScore is false, so the next ShowScore takes a new first score.
    layout = Layout::Text;
    ResetAnimation();
}

}
