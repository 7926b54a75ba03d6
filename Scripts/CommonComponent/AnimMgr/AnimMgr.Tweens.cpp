/*
 * Builds the shared tweens and clears away what is short-lived. Two stores remember running
 * tweens: playingTweenList has the waits and streamers that Clear completes, and dialogAnimation
 * the latest animation of each speech bubble, which the next one kills. The other tweens are in
 * neither store and belong to their object alone. Some of them first kill whatever runs on it;
 * others leave it alone and return an empty Tween while it is animated.
 */
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIComponent/RisingText.h"
#include "OrbFramework/Module/VFXMgr/VFXMgr.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/CommonComponent/Tips/FirstLevelTip.h"
#include "Scripts/CommonComponent/Tips/SecondLevelTip.h"
#include "Scripts/CommonComponent/Tips/ThirdLevelTip.h"

#include <map>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

// What Clear has to end: waits and streamers.
static std::vector<Tween> playingTweenList;

// Drops the ended tweens at each addition, so the list doesn't grow with every wait of a session.
static void Track(const Tween& tween) {
    std::erase_if(playingTweenList, [](const Tween& each) { return !each.IsPlaying(); });
    playingTweenList.push_back(tween);
}

void AnimMgr::Clear() {
    PoolMgr_FirstLevelTip::RecycleAll();
    PoolMgr_SecondLevelTip::RecycleAll();
    PoolMgr_ThirdLevelTip::RecycleAll();
    PoolMgr_GlyphLabel::RecycleAll();
    TipFlyMgr::ClearAllTipFly();
    VFXMgr::ClearAllAutoRecycleVFX();
    // Comes last, because completing the waits runs their end actions: what those show is not
    // swept away by the lines above.
    ClearAnimation();
}

void AnimMgr::ClearAnimation() {
    // The list is taken out first, since an end action may call GlideWait and so add to
    // playingTweenList during the loop. Such new waits stay in the fresh list and are not
    // completed here.
    for (Tween& tween : std::exchange(playingTweenList, {})) tween.Complete();
}

// ---- speech bubbles ----

static std::map<Ref<SceneObject>, Tween> dialogAnimation;

// Makes a bubble ready for its next animation. Entries of destroyed objects go first; a bubble
// without an entry gets an empty Tween, on which Kill is called too. The caller must store its new
// animation under the same key, or the next Restart can't stop it.
static CanvasGroup& Restart(SceneObject& dialog) {
    std::erase_if(dialogAnimation, [](const auto& entry) { return !entry.first; });
    dialogAnimation[&dialog].Kill();
    return *dialog.GetOrAdd<CanvasGroup>();
}

// Grows from half size past full size to 1.1 and settles at 1, in .1 + .13 = .23 s. Scale and
// alpha are set afresh because an earlier hide leaves them at 0.
static Sequence PopUp(SceneObject& dialog) {
    CanvasGroup& group = Restart(dialog);
    dialog.SetActive(true);
    dialog.transform.SetLocalScale({.5f, .5f, 1});
    group.SetAlpha(0);
    return Sequence(&dialog)
        .Append(ScaleTo(dialog, 1.1f, .1f))
        .Join(FadeTo(group, 1, .1f))
        .Append(ScaleTo(dialog, 1, .13f));
}

Sequence AnimMgr::PlayDialogAnimation_Show(SceneObject& dialog) {
    Sequence show = PopUp(dialog);
    dialogAnimation[&dialog] = show;
    return show;
}

Sequence AnimMgr::PlayDialogAnimation_Hide(SceneObject& dialog) {
    CanvasGroup& group = Restart(dialog);
    // Leaves the bubble inactive with scale and alpha at 0, so SetActive alone doesn't bring it
    // back to sight; PopUp does.
    Sequence hide = Sequence(&dialog).Append(FadeTo(group, 0, .1f)).Join(ScaleTo(dialog, 0.f, .1f)).Call([&dialog] {
        dialog.SetActive(false);
    });
    dialogAnimation[&dialog] = hide;
    return hide;
}

Sequence AnimMgr::PlayDialogAnimation_All(SceneObject& dialog) {
    Sequence all = PopUp(dialog);
    // The group is there because PopUp added it if it was missing. In all the bubble takes .23 +
    // 1.5 + .16 = 1.89 s.
    all.Wait(1.5f).Append(FadeTo(*dialog.Get<CanvasGroup>(), 0, .16f)).Call([&dialog] { dialog.SetActive(false); });
    dialogAnimation[&dialog] = all;
    return all;
}

// ---- ready-made tweens ----

Tween AnimMgr::PlayNumberAnimation(Label& label, int start, int end, float seconds) {
    return AnimateValue(&label.Owner(), int64_t{start}, int64_t{end}, seconds,
                        [&label](int64_t value) { label.SetText(std::to_string(value)); });
}

Sequence AnimMgr::PlayButtonShakeAnimation(SceneObject& button) {
    // Swells to 1.05, dips to .9 and returns to 1, in .26 s.
    return Sequence(&button)
        .Append(ScaleTo(button, 1.05f, .1f))
        .Append(ScaleTo(button, .9f, .08f))
        .Append(ScaleTo(button, 1, .08f));
}

Tween AnimMgr::GlideWait(float seconds, Action onEnd) {
    Tween wait = Delay(seconds).OnComplete(std::move(onEnd));
    Track(wait);
    return wait;
}

Sequence AnimMgr::PlayStreamerAnimation(SceneObject& streamer, float startX, float endX, float seconds, float delay) {
    Tweens::KillAll(streamer);
    // Rounded, so that the streamer moves in whole units.
    auto place = [&streamer](float x) { streamer.transform.SetAnchoredPosition({std::round(x), 0}); };
    // Set now, or the streamer would wait out the first delay wherever it was left.
    place(startX);
    Sequence run(&streamer);
    // The wait is part of the loop: with a delay of 2 and a run of 1 second, it passes every 3
    // seconds.
    run.Wait(delay).Append(AnimateValue(&streamer, startX, endX, seconds, place)).SetLoops(-1);
    Track(run);
    return run;
}

Tween AnimMgr::PlayShakeAnimation(SceneObject& object, float seconds, Vector2 strength, int vibrato, int loops) {
    if (Tweens::IsAnimated(object)) return {};
    return ShakePosition(object, seconds, strength, vibrato, 0).SetLoops(loops);
}

Tween AnimMgr::PlayDealAnimation(SceneObject& object, size_t place, float start) {
    Tweens::KillAll(object);
    // Hidden at once, so that the object doesn't show at full size while it waits for its turn.
    object.transform.SetLocalScale({0, 0, 1});
    // With a start of .1, place 0 waits .1 s and place 3 waits .25 s.
    const float delay = start + .05f * static_cast<float>(place);
    return ScaleTo(object, 1, .25f).SetEase(Ease::OutBack).SetDelay(delay).SetUnscaled();
}

Tween AnimMgr::PlayBreathAnimation(SceneObject& object, float strength, float seconds) {
    if (Tweens::IsAnimated(object)) return {};
    object.transform.SetLocalScale({1, 1, 1});
    // `seconds` is one way only; growing to `strength` and shrinking back takes twice as long.
    return ScaleTo(object, strength, seconds).SetEase(Ease::Linear).SetLoops(-1, LoopKind::Yoyo);
}

Tween AnimMgr::PlayBreathAnimation(SceneObject& object, float start, float end, float seconds) {
    Tweens::KillAll(object);
    object.transform.SetLocalScale({start, start, 1});
    return ScaleTo(object, end, seconds).SetLoops(-1, LoopKind::Yoyo);
}

Tween AnimMgr::PlayFloatingAnimation(SceneObject& object, float startY, float distance, float seconds) {
    if (Tweens::IsAnimated(object)) return {};
    Vector3 place = object.transform.LocalPosition();
    // Only the height is reset; the object then floats between startY and startY + distance.
    object.transform.SetLocalPosition({place.x, startY, place.z});
    return MoveLocalYTo(object, startY + distance, seconds).SetEase(Ease::InOutQuad).SetLoops(-1, LoopKind::Yoyo);
}

// Turns in two halves of .15 s: the hidden side and the background narrow to nothing, then the
// shown side and the background widen again. A width of 0 looks like a card seen from its edge,
// and the height of 1.2 makes it seem nearer in mid-turn. The hidden side stays active, at alpha 0
// and edge on; turning back works because the call resets whichever side it gets as `shown`.
Sequence AnimMgr::TurnUpAnime(CanvasGroup& shown, CanvasGroup& hidden, SceneObject& background) {
    constexpr float halfTime = .15f;
    const Vector3 edgeOn{0, 1.2f, 1}, flat{1, 1, 1};
    shown.GetTransform().SetLocalScale(edgeOn);
    shown.SetAlpha(1);
    shown.SetInteractable(true);
    // Switched before the turn starts, so that the side on its way out takes no more input.
    hidden.SetInteractable(false);
    return Sequence(&background)
        .Append(ScaleTo(hidden.Owner(), edgeOn, halfTime))
        .Join(ScaleTo(background, edgeOn, halfTime))
        .Join(FadeTo(hidden, 0, halfTime))
        .Append(ScaleTo(shown.Owner(), flat, halfTime))
        .Join(ScaleTo(background, flat, halfTime));
}

}
