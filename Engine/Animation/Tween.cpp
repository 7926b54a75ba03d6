/*
 * Runs tweens and sequences, which share one State: parts on a timeline, with a delay, loops and
 * callbacks. Tweens::Start puts the State into a common list and returns a handle to it, through
 * which the setters change it in place. Tweens::Run advances the listed States once a frame, and
 * these apply their parts and call back; afterwards it drops those that have ended. Ending is just
 * a flag, so a callback may kill its own tween. A Sequence copies the parts of other tweens into
 * its own State and ends those tweens.
 */
#include "Engine/Animation/Tween.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/SceneObject.h"

#include <algorithm>
#include <vector>

namespace Engine {

// A tween is a timeline of parts; a plain one has a single part, a sequence has many.
struct Tween::State {
    struct Part {
        float start = 0, seconds = 0;
        EaseCurve curve;
        std::function<void(float)> apply;
        Callback begin, end;
        bool isBegun = false;    // it has read where it starts from
        bool isReached = false;  // in this pass
        bool isEnded = false;

        float Curved(float share) const { return curve ? curve(share) : Evaluate(Ease::OutQuad, share); }
    };

    Ref<SceneObject> target;
    // Tells a tween made without a target, which runs on, from one whose target is gone, which
    // ends.
    bool hasTarget = false;
    std::vector<Part> parts;
    float duration = 0;   // of one loop
    float lastStart = 0;  // where the next Join goes
    float delay = 0;
    int loops = 1;
    LoopKind loopKind = LoopKind::Restart;
    bool isUnscaled = false;
    Callback onStart, onUpdate, onComplete;

    float time = 0;  // since the end of the delay, over all loops
    int loop = 0;
    bool isStarted = false, isEnded = false;
    bool ranBeforePause = false;

    void Advance(float seconds);
    void Apply(float inLoop);
    void Rewind(float at);
    void EndLoop();
    void Finish();
    bool IsEndless() const { return loops < 0; }
    float TotalTime() const { return duration * static_cast<float>(loops); }
};

namespace {

void Call(const Tween::Callback& callback) {
    if (callback) Guarded("tween", callback);
}

}

void Tween::State::Advance(float seconds) {
    if (isEnded) return;
    if (hasTarget && !target) {
        isEnded = true;
        return;
    }
    if (delay > 0) {
        delay -= seconds;
        if (delay > 0) return;
        // What the frame has left after the delay counts: 0.1 of delay in a frame of 0.25 leaves
        // 0.15 to play.
        seconds = -delay;
        delay = 0;
    }
    if (!std::exchange(isStarted, true)) Call(onStart);
    if (isEnded) return;

    time += seconds;
    bool isOver = !IsEndless() && time >= TotalTime();
    int now = duration > 0 ? static_cast<int>(time / duration) : 0;
    // The last pass is left to Finish. Otherwise, with 3 loops of 1 second and a time of 2.4,
    // passes 0 and 1 are ended here and pass 2 is applied at 0.4.
    if (isOver) now = loops - 1;
    for (; loop < now && !isEnded; loop++) EndLoop();
    if (isEnded) return;
    if (isOver) return Finish();
    loop = now;
    Apply(time - static_cast<float>(loop) * duration);
    if (!isEnded) Call(onUpdate);
}

// However long the frame was: what a pass had left comes first, and none is left out.
void Tween::State::EndLoop() {
    Apply(duration);
    // Before all starts, so every reached part goes back and its end callback can come again. Yoyo
    // needs no such jump, as its next pass runs backwards from here.
    if (loopKind == LoopKind::Restart) Rewind(-1);
}

// Takes back the parts that begin after this moment. The last one goes first, since several may move the same thing.
void Tween::State::Rewind(float at) {
    for (auto part = parts.rbegin(); part != parts.rend(); ++part) {
        // Clearing isReached makes sure that a part is taken back once. isBegun stays set, so
        // later passes start from the value read in the first.
        if (isEnded || part->start <= at || !std::exchange(part->isReached, false)) continue;
        part->isEnded = false;
        if (part->apply) Guarded("tween", [&] { part->apply(part->Curved(0)); });
    }
}

// Callbacks inside may kill this tween or change others; the parts stay where they are.
void Tween::State::Apply(float inLoop) {
    bool isMirrored = loopKind == LoopKind::Yoyo && loop % 2 == 1;
    float at = isMirrored ? duration - inLoop : inLoop;
    Rewind(at);
    for (Part& part : parts) {
        if (isEnded) return;
        if (at < part.start) continue;
        part.isReached = true;
        if (!std::exchange(part.isBegun, true)) Call(part.begin);
        // A part of 2 seconds that starts at 1 has a share of 0.5 at 2. One without length is at
        // its end as soon as it is reached.
        float share = part.seconds > 0 ? std::clamp((at - part.start) / part.seconds, 0.f, 1.f) : 1;
        // A part already at its end is not applied again, so it does not overwrite a later part
        // that moves the same thing.
        if (part.apply && !(part.isEnded && share == 1)) Guarded("tween", [&] { part.apply(part.Curved(share)); });
        bool isAtEnd = share == 1;
        if (isAtEnd && !part.isEnded) Call(part.end);
        // Cleared again when a mirrored pass moves back into the part, so that the next forward
        // pass calls its end once more.
        part.isEnded = isAtEnd;
    }
}

void Tween::State::Finish() {
    time = TotalTime();
    loop = std::max(loops - 1, 0);
    // With Yoyo and an even count the last pass is mirrored, so this ends on the starting values.
    Apply(duration);
    if (isEnded) return;
    Call(onUpdate);
    // Set before the callback, which therefore finds the tween no longer playing.
    isEnded = true;
    Call(onComplete);
}

// ---- the handle ----

Tween& Tween::SetEase(Ease ease) {
    return SetCurve([ease](float share) { return Evaluate(ease, share); });
}

Tween& Tween::SetCurve(EaseCurve curve) {
    // Reaches the parts present now. On a Sequence it replaces the curves of what was inserted,
    // while later insertions keep their own.
    for (State::Part& part : state->parts) part.curve = curve;
    return *this;
}

Tween& Tween::SetDelay(float seconds) {
    state->delay = seconds;
    return *this;
}

Tween& Tween::SetLoops(int count, LoopKind kind) {
    // A negative count repeats without end.
    state->loops = count == 0 ? 1 : count;
    state->loopKind = kind;
    return *this;
}

Tween& Tween::SetUnscaled(bool isUnscaled) {
    state->isUnscaled = isUnscaled;
    return *this;
}

Tween& Tween::OnStart(Callback callback) {
    state->onStart = std::move(callback);
    return *this;
}

Tween& Tween::OnUpdate(Callback callback) {
    state->onUpdate = std::move(callback);
    return *this;
}

Tween& Tween::OnComplete(Callback callback) {
    state->onComplete = std::move(callback);
    return *this;
}

void Tween::Kill() {
    if (state) state->isEnded = true;
}

void Tween::Complete() {
    // An endless tween has no final state to jump to, so it stops where it is. Others go straight
    // to their last pass, and the passes between are not played.
    if (!IsPlaying() || state->IsEndless()) return Kill();
    state->delay = 0;
    if (!std::exchange(state->isStarted, true)) Call(state->onStart);
    state->Finish();
}

bool Tween::IsPlaying() const { return state && !state->isEnded && (!state->hasTarget || state->target); }

// One loop plus what is left of the delay, however many loops there are.
float Tween::Duration() const { return state ? state->duration + std::max(state->delay, 0.f) : 0; }

float Tween::ElapsedShare() const {
    if (!state || state->duration <= 0) return 0;
    if (!state->IsEndless() && state->time >= state->TotalTime()) return 1;
    return std::fmod(state->time, state->duration) / state->duration;
}

// ---- sequences ----

Sequence::Sequence(SceneObject* target) {
    *static_cast<Tween*>(this) = Tweens::Start(target, 0, {});
    // The State is in the list already, and with a duration of 0 it would finish when Run first
    // comes to it. Fill the sequence before then.
    state->parts.clear();
}

Sequence& Sequence::Insert(float seconds, Tween tween) {
    State& inner = *tween.state;
    inner.isEnded = true;  // by itself; its parts go on in here
    seconds += std::exchange(inner.delay, 0);
    // An endless tween counts as one pass in here, since the sequence needs a length.
    int loops = std::max(inner.loops, 1);
    for (int loop = 0; loop < loops; loop++) {
        bool isMirrored = inner.loopKind == LoopKind::Yoyo && loop % 2 == 1;
        for (State::Part part : inner.parts) {
            // Inserted at 1 with a delay of 0.5, a tween of 2 seconds and 2 loops gets parts at
            // 1.5 and 3.5 and ends at 5.5.
            part.start += seconds + static_cast<float>(loop) * inner.duration;
            if (isMirrored) part.curve = [original = part](float share) { return original.Curved(1 - share); };
            // The start value is read once, before the first pass; reading it again would start
            // from where that pass ended.
            if (loop > 0) part.begin = {};
            state->parts.push_back(std::move(part));
        }
    }
    float length = inner.duration * static_cast<float>(loops);
    // Callbacks become parts without length and sit in the end slot, because begin is called just
    // once, while end comes again in each loop of the sequence.
    if (inner.onStart) state->parts.push_back({seconds, 0, {}, {}, {}, inner.onStart});
    if (inner.onUpdate)
        state->parts.push_back({seconds, length, {}, [update = inner.onUpdate](float) { update(); }, {}, {}});
    if (inner.onComplete) state->parts.push_back({seconds + length, 0, {}, {}, {}, inner.onComplete});
    state->lastStart = seconds;
    state->duration = std::max(state->duration, seconds + length);
    return *this;
}

Sequence& Sequence::Append(Tween tween) { return Insert(state->duration, std::move(tween)); }

Sequence& Sequence::Join(Tween tween) { return Insert(state->lastStart, std::move(tween)); }

Sequence& Sequence::Wait(float seconds) {
    // After an Append of 1 second and a Wait of 0.5, Join starts at 1 and Append at 1.5.
    state->lastStart = state->duration;
    state->duration += seconds;
    return *this;
}

Sequence& Sequence::Call(Callback callback) {
    state->parts.push_back({state->duration, 0, {}, {}, {}, std::move(callback)});
    return *this;
}

// ---- all of them ----

std::vector<std::shared_ptr<Tween::State>>& Tweens::All() {
    // Never deleted, so that no destructor runs on the tweens when the program exits.
    static auto& all = *new std::vector<std::shared_ptr<Tween::State>>;
    return all;
}

Tween Tweens::Start(SceneObject* target, float seconds, std::function<void(float)> apply, Tween::Callback begin) {
    Tween tween;
    tween.state = std::make_shared<Tween::State>();
    tween.state->target = target;
    tween.state->hasTarget = target != nullptr;
    tween.state->duration = std::max(seconds, 0.f);
    tween.state->parts.push_back({0, tween.state->duration, {}, std::move(apply), std::move(begin), {}});
    // The list shares the State, so a tween runs on when the caller drops the handle.
    All().push_back(tween.state);
    return tween;
}

void Tweens::Run() {
    // By index: callbacks start new tweens, which begin in the next frame.
    for (size_t i = 0, count = All().size(); i < count; i++) {
        // A copy of the pointer, since a Start in a callback may move the list's storage.
        auto state = All()[i];
        if (areAllPaused && state->ranBeforePause) continue;
        state->Advance(state->isUnscaled ? Time::UnscaledDelta() : Time::Delta());
    }
    // Only after the loop, so that no index shifts while tweens run.
    std::erase_if(All(), [](const auto& state) { return state->isEnded; });
}

std::vector<std::shared_ptr<Tween::State>> Tweens::Of(const SceneObject& target) {
    std::vector<std::shared_ptr<Tween::State>> found;
    for (const auto& state : All())
        if (!state->isEnded && state->target.Id() == target.Id()) found.push_back(state);
    return found;
}

bool Tweens::IsAnimated(const SceneObject& target) { return !Of(target).empty(); }

void Tweens::KillAll(const SceneObject& target) {
    // Values stay where they are, and onComplete is not called.
    for (const auto& state : Of(target)) state->isEnded = true;
}

void Tweens::KillAll() {
    for (const auto& state : All()) state->isEnded = true;
}

// A pause holds up what runs already, and nothing that starts during it.
void Tweens::PauseAll(bool isPaused) {
    areAllPaused = isPaused;
    // Tweens started later have the mark unset and run during the pause. A second PauseAll(true)
    // marks and holds those too.
    for (const auto& state : All()) state->ranBeforePause = true;
}

}
