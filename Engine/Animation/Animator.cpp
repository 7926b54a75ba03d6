/*
 * Turns changes of named values into tweens. SetBool and SetInteger remember the last value of a
 * name and call Enter when it changes; Enter lets Run replace the running tweens if a motion
 * belongs to the new state. A tween reads and writes its object through the pair of functions that
 * stands at its property's place in a table. Tweens without a state have their own list, so
 * entering a named state leaves them alone.
 */
#include "Engine/Animation/Animator.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Visual.h"
#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Animator)

namespace {

struct Access {
    float (*get)(SceneObject&);
    void (*set)(SceneObject&, float);
};

// Reads the whole scale, lets the caller change a part of it and writes it back, so the untouched
// axes keep their values.
template <class Change>
void ChangeScale(SceneObject& object, Change change) {
    Vector3 scale = object.transform.LocalScale();
    change(scale);
    object.transform.SetLocalScale(scale);
}

float GetAlpha(SceneObject& object) {
    // A group goes before the object's own picture, as in SetAlpha, so a fade reads the same value
    // that it writes.
    if (auto* group = object.Get<CanvasGroup>()) return group->Alpha();
    auto* visual = object.Get<Visual>();
    return visual ? visual->Alpha() : 1;
}

// Fades all below a group, else the object's own picture.
void SetAlpha(SceneObject& object, float alpha) {
    if (auto* group = object.Get<CanvasGroup>()) return group->SetAlpha(alpha);
    if (auto* visual = object.Get<Visual>()) visual->SetAlpha(alpha);
}

// In the order of Motion::Property.
const Access accesses[] = {
    {[](SceneObject& o) { return o.transform.LocalScale().x; },
     [](SceneObject& o, float v) { ChangeScale(o, [v](Vector3& scale) { scale.x = scale.y = v; }); }},
    {[](SceneObject& o) { return o.transform.LocalScale().x; },
     [](SceneObject& o, float v) { ChangeScale(o, [v](Vector3& scale) { scale.x = v; }); }},
    {[](SceneObject& o) { return o.transform.LocalScale().y; },
     [](SceneObject& o, float v) { ChangeScale(o, [v](Vector3& scale) { scale.y = v; }); }},
    {[](SceneObject& o) { return o.transform.LocalEulerAngles().z; },
     [](SceneObject& o, float v) {
         o.transform.SetLocalEulerAngles({o.transform.LocalEulerAngles().x, o.transform.LocalEulerAngles().y, v});
     }},
    {[](SceneObject& o) { return o.transform.AnchoredPosition().x; },
     [](SceneObject& o, float v) {
         o.transform.SetAnchoredPosition({v, o.transform.AnchoredPosition().y});
     }},
    {[](SceneObject& o) { return o.transform.AnchoredPosition().y; },
     [](SceneObject& o, float v) {
         o.transform.SetAnchoredPosition({o.transform.AnchoredPosition().x, v});
     }},
    {GetAlpha, SetAlpha}};

Tween Start(const Motion& motion, SceneObject& target) {
    // The tween's functions keep this reference after Start has returned, which works because the
    // table is static. A new Property needs its entry at the same place in the table.
    const Access& access = accesses[static_cast<size_t>(motion.property)];
    Ref<SceneObject> ref = &target;
    // Written at once, even if the motion has a delay, so the target already waits at its start
    // value.
    if (motion.from) access.set(target, *motion.from);
    return Animate<float>(
               target, [ref, &access] { return access.get(*ref); },
               [ref, &access](float value) { access.set(*ref, value); }, motion.to, motion.seconds)
        .SetEase(motion.ease)
        .SetDelay(motion.delay)
        .SetLoops(motion.loops, motion.yoyo ? LoopKind::Yoyo : LoopKind::Restart)
        .SetUnscaled(motion.state.empty());
}

}

void Animator::SetBool(std::string_view name, bool value) {
    auto known = values.find(name);
    // A name not set before counts as false: a first SetBool("Shake", false) enters nothing, a
    // first true enters "Shake".
    if ((known != values.end() && known->second != 0) == value) return;
    values.insert_or_assign(std::string(name), value);
    Enter((value ? "" : "!") + std::string(name));
}

void Animator::SetInteger(std::string_view name, int value) {
    auto [known, isNew] = values.try_emplace(std::string(name), value);
    // Unlike a flag, a number enters its state on the first call whatever its value, so "drop" set
    // to 0 enters "drop 0".
    if (!isNew && std::exchange(known->second, value) == value) return;
    Enter(std::string(name) + " " + std::to_string(value));
}

// What still moves from the last state stops where it is, unless the new state has nothing to move.
void Animator::Enter(const std::string& state) {
    auto isOf = [&](const Motion& motion) { return motion.state == state; };
    if (std::any_of(motions.begin(), motions.end(), isOf)) Run(state, running);
}

void Animator::Run(const std::string& state, std::vector<Tween>& tweens) {
    // The old tweens must end first, or they would go on writing to values that the new ones move.
    Stop(tweens);
    for (const Motion& motion : motions)
        if (motion.state == state) tweens.push_back(Start(motion, motion.target ? *motion.target : Owner()));
}

void Animator::Stop(std::vector<Tween>& tweens) {
    for (Tween& tween : tweens) tween.Kill();
    tweens.clear();
}

}
