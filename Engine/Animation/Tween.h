#pragma once

#include "Engine/Animation/Ease.h"
#include "Engine/Core/Math.h"
#include "Engine/Core/Ref.h"

#include <cstdint>
#include <functional>
#include <memory>

namespace Engine {

class SceneObject;

enum class LoopKind { Restart, Yoyo };

// A change that runs by itself over time: a handle, cheap to copy and harmless once the tween has ended.
//     ScaleTo(*panel, 1.f, .3f).SetEase(Ease::OutBack).OnComplete([...] {...});
// A tween whose target is gone ends silently. It runs on scaled time and reaches inactive objects too.
class Tween {
public:
    using Callback = std::function<void()>;

    Tween& SetEase(Ease ease);  // until told otherwise: OutQuad
    Tween& SetCurve(EaseCurve curve);
    Tween& SetDelay(float seconds);
    Tween& SetLoops(int count, LoopKind kind = LoopKind::Restart);  // -1: endless
    Tween& SetUnscaled(bool isUnscaled = true);
    Tween& OnStart(Callback callback);
    Tween& OnUpdate(Callback callback);  // after the value is set
    Tween& OnComplete(Callback callback);

    // Stops where it is; OnComplete doesn't run.
    void Kill();
    // Jumps to the end; OnComplete runs.
    void Complete();

    bool IsPlaying() const;
    // Of one loop, with its delay.
    float Duration() const;
    // From 0 to 1, of the running loop.
    float ElapsedShare() const;

protected:
    friend class Tweens;
    friend class Sequence;
    struct State;
    std::shared_ptr<State> state;
};

// Tweens one after another or side by side, as one.
//     Sequence().Append(MoveTo(...)).Join(FadeTo(...)).Wait(.2f).Call([...] {...});
// The tweens it takes over no longer run by themselves.
class Sequence : public Tween {
public:
    explicit Sequence(SceneObject* target = nullptr);
    Sequence& Append(Tween tween);
    Sequence& Join(Tween tween);  // together with the one appended last
    Sequence& Insert(float seconds, Tween tween);
    Sequence& Wait(float seconds);
    Sequence& Call(Callback callback);
};

class Tweens {
public:
    // The base of them all: `begin` runs once, when the time comes; then `apply` gets the covered share each frame.
    static Tween Start(SceneObject* target, float seconds, std::function<void(float)> apply,
                       Tween::Callback begin = {});

    static bool IsAnimated(const SceneObject& target);
    static void KillAll(const SceneObject& target);
    static void KillAll();
    static void PauseAll(bool isPaused);

    static void Run();

private:
    friend class Tween;
    friend class Sequence;
    static std::vector<std::shared_ptr<Tween::State>>& All();
    static std::vector<std::shared_ptr<Tween::State>> Of(const SceneObject& target);
    static inline bool areAllPaused = false;
};

// Moves a value that `get` reads when the tween begins to `to`.
template <class T>
Tween Animate(SceneObject& target, std::function<T()> get, std::function<void(T)> set, T to, float seconds) {
    auto from = std::make_shared<T>();
    return Tweens::Start(
        &target, seconds, [from, to, set](float share) { set(Lerp(*from, to, share)); },
        [from, get] { *from = get(); });
}

// Counts from one number to another; whole numbers stay whole and exact.
Tween AnimateValue(SceneObject* target, float from, float to, float seconds, std::function<void(float)> set);
Tween AnimateValue(SceneObject* target, int64_t from, int64_t to, float seconds, std::function<void(int64_t)> set);

Tween MoveTo(SceneObject& target, Vector3 position, float seconds);
Tween MoveXTo(SceneObject& target, float x, float seconds);
Tween MoveYTo(SceneObject& target, float y, float seconds);
Tween MoveLocalTo(SceneObject& target, Vector3 position, float seconds);
Tween MoveLocalXTo(SceneObject& target, float x, float seconds);
Tween MoveLocalYTo(SceneObject& target, float y, float seconds);
Tween MoveAnchoredTo(SceneObject& target, Vector2 position, float seconds);
Tween MoveAnchoredXTo(SceneObject& target, float x, float seconds);
Tween MoveAnchoredYTo(SceneObject& target, float y, float seconds);
Tween ScaleTo(SceneObject& target, Vector3 scale, float seconds);
Tween ScaleTo(SceneObject& target, float scale, float seconds);
Tween ScaleXTo(SceneObject& target, float scale, float seconds);
Tween ScaleYTo(SceneObject& target, float scale, float seconds);
Tween ResizeTo(SceneObject& target, Vector2 sizeDelta, float seconds);
// Degrees; turns as far as the number says, beyond a full circle too.
Tween RotateTo(SceneObject& target, float angle, float seconds);
// Leaves the place and comes back, `vibrato` times a second in random directions up to `strength`.
Tween ShakePosition(SceneObject& target, float seconds, Vector2 strength, int vibrato = 10, float randomness = 90,
                    bool fadeOut = true);
Tween ShakeRotation(SceneObject& target, float seconds, float strength, int vibrato = 10, bool fadeOut = true);
// In `jumps` arcs of this height to a local place.
Tween JumpLocalTo(SceneObject& target, Vector3 position, float height, int jumps, float seconds);
// Does nothing for a while: a delayed call with OnComplete.
Tween Delay(float seconds, SceneObject* target = nullptr);

// Alpha or colour of whatever has a colour: an image, a label, a sprite.
template <class Colored>
Tween ColorTo(Colored& colored, Color color, float seconds) {
    Ref<Colored> ref = &colored;
    return Animate<Color>(
        colored.Owner(), [ref] { return ref ? ref->GetColor() : Color{}; },
        [ref](Color value) {
            if (ref) ref->SetColor(value);
        },
        color, seconds);
}
template <class Colored>
Tween FadeTo(Colored& colored, float alpha, float seconds) {
    Ref<Colored> ref = &colored;
    return Animate<float>(
        colored.Owner(), [ref] { return ref ? ref->Alpha() : 0; },
        [ref](float value) {
            if (ref) ref->SetAlpha(value);
        },
        alpha, seconds);
}

}
