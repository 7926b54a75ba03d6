// The named tweens of Tween.h.
#include "Engine/Animation/Tween.h"

#include "Engine/Run/Random.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

namespace {

// A tween of one property of the target's transform.
template <class T>
Tween Place(SceneObject& target, T to, float seconds, T (*get)(const Transform&), void (*set)(Transform&, T)) {
    // The closures run in later frames, so they hold a Ref and not the reference handed in. When
    // the tween runs by itself, State::Advance looks at the target first and ends the tween once
    // it is gone.
    Ref<SceneObject> ref = &target;
    return Animate<T>(
        target, [ref, get] { return get(ref->transform); }, [ref, set](T value) { set(ref->transform, value); }, to,
        seconds);
}

}

// The caller gives the start value, so nothing is read from the target. It may be null; then the
// tween does not depend on the life of an object.
Tween AnimateValue(SceneObject* target, float from, float to, float seconds, std::function<void(float)> set) {
    return Tweens::Start(target, seconds, [=](float share) { set(Lerp(from, to, share)); });
}

Tween AnimateValue(SceneObject* target, int64_t from, int64_t to, float seconds, std::function<void(int64_t)> set) {
    return Tweens::Start(target, seconds, [=](float share) {
        // The last step sets the final number itself: a double holds whole numbers exactly up to
        // 2^53, so the sum below could miss a larger one. On the way, 100 to 200 at a share of
        // 0.25 gives 125.
        if (share == 1) return set(to);
        set(from + Saturate<int64_t>(static_cast<double>(to - from) * static_cast<double>(share)));
    });
}

Tween MoveTo(SceneObject& target, Vector3 position, float seconds) {
    return Place<Vector3>(
        target, position, seconds, [](const Transform& t) { return t.Position(); },
        [](Transform& t, Vector3 value) { t.SetPosition(value); });
}

// Changes x alone and reads y and z anew at each step, so MoveYTo may run on the same object at
// the same time. MoveTo sets all three and would overwrite what the other does.
Tween MoveXTo(SceneObject& target, float x, float seconds) {
    return Place<float>(
        target, x, seconds, [](const Transform& t) { return t.Position().x; },
        [](Transform& t, float value) {
            t.SetPosition({value, t.Position().y, t.Position().z});
        });
}

Tween MoveYTo(SceneObject& target, float y, float seconds) {
    return Place<float>(
        target, y, seconds, [](const Transform& t) { return t.Position().y; },
        [](Transform& t, float value) {
            t.SetPosition({t.Position().x, value, t.Position().z});
        });
}

Tween MoveLocalTo(SceneObject& target, Vector3 position, float seconds) {
    return Place<Vector3>(
        target, position, seconds, [](const Transform& t) { return t.LocalPosition(); },
        [](Transform& t, Vector3 value) { t.SetLocalPosition(value); });
}

// Goes together with MoveLocalYTo, as each puts the other coordinates back as it finds them.
Tween MoveLocalXTo(SceneObject& target, float x, float seconds) {
    return Place<float>(
        target, x, seconds, [](const Transform& t) { return t.LocalPosition().x; },
        [](Transform& t, float value) {
            t.SetLocalPosition({value, t.LocalPosition().y, t.LocalPosition().z});
        });
}

Tween MoveLocalYTo(SceneObject& target, float y, float seconds) {
    return Place<float>(
        target, y, seconds, [](const Transform& t) { return t.LocalPosition().y; },
        [](Transform& t, float value) {
            t.SetLocalPosition({t.LocalPosition().x, value, t.LocalPosition().z});
        });
}

Tween MoveAnchoredTo(SceneObject& target, Vector2 position, float seconds) {
    return Place<Vector2>(
        target, position, seconds, [](const Transform& t) { return t.AnchoredPosition(); },
        [](Transform& t, Vector2 value) { t.SetAnchoredPosition(value); });
}

Tween MoveAnchoredXTo(SceneObject& target, float x, float seconds) {
    return Place<float>(
        target, x, seconds, [](const Transform& t) { return t.AnchoredPosition().x; },
        [](Transform& t, float value) {
            t.SetAnchoredPosition({value, t.AnchoredPosition().y});
        });
}

Tween MoveAnchoredYTo(SceneObject& target, float y, float seconds) {
    return Place<float>(
        target, y, seconds, [](const Transform& t) { return t.AnchoredPosition().y; },
        [](Transform& t, float value) {
            t.SetAnchoredPosition({t.AnchoredPosition().x, value});
        });
}

Tween ScaleTo(SceneObject& target, Vector3 scale, float seconds) {
    return Place<Vector3>(
        target, scale, seconds, [](const Transform& t) { return t.LocalScale(); },
        [](Transform& t, Vector3 value) { t.SetLocalScale(value); });
}

Tween ScaleTo(SceneObject& target, float scale, float seconds) {
    return ScaleTo(target, Vector3{scale, scale, scale}, seconds);
}

// Leaves y and z to others, so it can run beside ScaleYTo, but not beside ScaleTo, which sets all
// three.
Tween ScaleXTo(SceneObject& target, float scale, float seconds) {
    return Place<float>(
        target, scale, seconds, [](const Transform& t) { return t.LocalScale().x; },
        [](Transform& t, float value) {
            t.SetLocalScale({value, t.LocalScale().y, t.LocalScale().z});
        });
}

Tween ScaleYTo(SceneObject& target, float scale, float seconds) {
    return Place<float>(
        target, scale, seconds, [](const Transform& t) { return t.LocalScale().y; },
        [](Transform& t, float value) {
            t.SetLocalScale({t.LocalScale().x, value, t.LocalScale().z});
        });
}

Tween ResizeTo(SceneObject& target, Vector2 sizeDelta, float seconds) {
    return Place<Vector2>(
        target, sizeDelta, seconds, [](const Transform& t) { return t.SizeDelta(); },
        [](Transform& t, Vector2 value) { t.SetSizeDelta(value); });
}

// The angle is passed on as a plain number, with no wrapping at 360 here. The angles about x and y
// are put back as they are found.
Tween RotateTo(SceneObject& target, float angle, float seconds) {
    return Place<float>(
        target, angle, seconds, [](const Transform& t) { return t.LocalEulerAngles().z; },
        [](Transform& t, float value) {
            t.SetLocalEulerAngles({t.LocalEulerAngles().x, t.LocalEulerAngles().y, value});
        });
}

namespace {

// The place of a shake at a share of its time: from one random corner to the next, and back to the start at the end.
float Shaken(const std::vector<float>& corners, float share, bool fadeOut) {
    // With 5 corners and a share of 0.3 this is 1.2: a fifth of the way from corner 1 to corner 2.
    float at = share * static_cast<float>(corners.size() - 1);
    // At a share of 1 the place is the last corner itself, which has no next one. Stepping back by
    // one keeps corner + 1 inside the vector, and the Lerp then ends on the last corner. This
    // needs two corners at least.
    auto corner = std::min(static_cast<size_t>(at), corners.size() - 2);
    float value = Lerp(corners[corner], corners[corner + 1], at - static_cast<float>(corner));
    return value * (fadeOut ? 1 - share : 1);
}

std::vector<float> RandomCorners(float strength, float seconds, int vibrato) {
    // Half a second at a vibrato of 10 gives 7 corners, 5 of them random. The first and last stay
    // 0, so that a shake starts and ends at its origin; the minimum of 3 leaves one random corner
    // even in a very short shake.
    std::vector<float> corners(std::max<size_t>(3, static_cast<size_t>(seconds * static_cast<float>(vibrato)) + 2));
    // Signs alternate, so each corner lies on the other side of the origin, at half to full
    // strength.
    for (size_t i = 1; i + 1 < corners.size(); i++)
        corners[i] = strength * Random::Range(.5f, 1.f) * (i % 2 ? 1.f : -1.f);
    return corners;
}

}

Tween ShakePosition(SceneObject& target, float seconds, Vector2 strength, int vibrato, float randomness, bool fadeOut) {
    Ref<SceneObject> ref = &target;
    // Shared, because both closures are copies: the second one writes the origin when the tween
    // begins, after any delay, and the first one reads it at each step.
    auto from = std::make_shared<Vector3>();
    auto x = RandomCorners(strength.x, seconds, vibrato), y = RandomCorners(strength.y, seconds, vibrato);
    // Corners of x and y alternate in step, so without the random sign the object would swing
    // along one diagonal. A randomness of 45 also scales each y corner by 0.5 to 1, and one of 90
    // by 0 to 1; the cap keeps the lower end from falling below 0.
    for (float& corner : y)
        corner *= Random::Range(1 - std::min(randomness, 90.f) / 90, 1.f) * (Random::Range(0, 2) ? 1.f : -1.f);
    Tween tween = Tweens::Start(
        &target, seconds,
        [=](float share) {
            // Added to the stored origin and not to the present position, so offsets do not pile
            // up.
            Vector3 offset{Shaken(x, share, fadeOut), Shaken(y, share, fadeOut)};
            ref->transform.SetLocalPosition(*from + offset);
        },
        [=] { *from = ref->transform.LocalPosition(); });
    // Without an ease of its own a part uses Ease::OutQuad, which would crowd the corners into one
    // end of the time.
    return tween.SetEase(Ease::Linear);
}

Tween ShakeRotation(SceneObject& target, float seconds, float strength, int vibrato, bool fadeOut) {
    Ref<SceneObject> ref = &target;
    auto from = std::make_shared<Vector3>();
    auto corners = RandomCorners(strength, seconds, vibrato);
    Tween tween = Tweens::Start(
        &target, seconds,
        [=](float share) {
            // Only z shakes; x and y return to the angles read at the beginning.
            ref->transform.SetLocalEulerAngles({from->x, from->y, from->z + Shaken(corners, share, fadeOut)});
        },
        [=] { *from = ref->transform.LocalEulerAngles(); });
    return tween.SetEase(Ease::Linear);
}

Tween JumpLocalTo(SceneObject& target, Vector3 position, float height, int jumps, float seconds) {
    Ref<SceneObject> ref = &target;
    auto from = std::make_shared<Vector3>();
    Tween tween = Tweens::Start(
        &target, seconds,
        [=](float share) {
            // With 2 jumps, a share of 0.25 is the middle of the first jump and 0.5 the start of
            // the second.
            float inJump = std::fmod(share * static_cast<float>(jumps), 1.f);
            Vector3 place = Lerp(*from, position, share);
            // The product is at most 0.25, in the middle of a jump, so the factor 4 makes the peak
            // exactly height. It is 0 at both ends, where the object is on the straight line to
            // its goal.
            place.y += height * 4 * inJump * (1 - inJump);
            // The end is set as given, free of the rounding in Lerp and fmod.
            ref->transform.SetLocalPosition(share == 1 ? position : place);
        },
        [=] { *from = ref->transform.LocalPosition(); });
    return tween.SetEase(Ease::Linear);
}

// Without a function to apply, it just lets time pass until its OnComplete, or takes up room in a
// Sequence.
Tween Delay(float seconds, SceneObject* target) { return Tweens::Start(target, seconds, {}); }

}
