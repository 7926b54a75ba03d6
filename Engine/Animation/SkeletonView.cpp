/*
 * Plays named animations on numbered tracks and draws the figure they move. OnAnimate hands the
 * frame's time to Update, which takes the tracks through Advance, where queued animations get
 * their turn, and Run, which moves the clock and raises events. None of these touches the parts:
 * they end in TakePose, and Pose works the parts out from the tracks when drawing or BonePosition
 * asks. Event handlers may call Play, Queue or ClearTracks, so Advance and Run check after raising
 * that the track still plays the same.
 */
#include "Engine/Animation/SkeletonView.h"

#include "Engine/Animation/PixelSpace.h"
#include "Engine/Core/Log.h"
#include "Engine/Drawing/Painter.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(SkeletonView)

constexpr float sameMoment = 1e-4f;  // seconds that sums of frames may be off

void SkeletonView::SetData(Ref<SkeletonData> value) {
    if (Change(data, value)) Initialize(true);
}

void SkeletonView::Initialize(bool force) {
    // OnCreated comes here without force, so that a pose or tracks set up before then stay as they
    // are.
    if (!force && (!pose.empty() || !tracks.empty())) return;
    tracks.clear();
    SetupPose();
    if (const auto* first = data ? data->Find(animation) : nullptr) Play(0, first->name, first->loop);
}

void SkeletonView::SetupPose() {
    pose.assign(data ? data->Parts().size() : 0, {});
    // Otherwise the next Pose() would work the tracks in again at once. The rest pose holds until
    // TakePose is called.
    isPoseDue = false;
    Redraw::Request();
}

// ---- tracks ----

SkeletonView::Track& SkeletonView::TrackAt(int index) {
    auto position = static_cast<size_t>(index);
    // Asking for track 3 of an empty view makes tracks 0 to 3. Growing may move them all, so a
    // Track& must not be kept across another call.
    if (tracks.size() <= position) tracks.resize(position + 1);
    return tracks[position];
}

std::shared_ptr<SkeletonView::Playing> SkeletonView::Prepare(std::string_view name, bool loop) const {
    auto playing = std::make_shared<Playing>();
    playing->name = name;
    playing->loop = loop;
    playing->end = Duration(name);
    // Run would repeat a loop of no length forever, as its passes use up no time. Without loop it
    // stays open, so that Run still raises Event_Completed once.
    playing->isOver = loop && playing->end <= 0;  // nothing to repeat
    if (data && !data->Find(name)) Log::ContentError(data->Path(), "has no animation \"" + playing->name + "\"");
    return playing;
}

SkeletonView::Playing& SkeletonView::Play(int track, std::string_view name, bool loop) {
    Track& target = TrackAt(track);
    target.next.clear();
    target.current = Prepare(name, loop);
    TakePose();
    return *target.current;
}

SkeletonView::Playing& SkeletonView::Queue(int track, std::string_view name, bool loop, float delay) {
    Track& target = TrackAt(track);
    // Waits count from now. With the current animation at 0.5 of 2 seconds, a delay of 0.25 gives
    // 1.75; the next one queued without delay waits 1.75 plus the length of the one before it.
    float wait = delay;
    if (!target.next.empty())
        wait += target.next.back().wait + target.next.back().playing->end;
    else if (target.current)
        wait += target.current->end - target.current->time;
    target.next.push_back({Prepare(name, loop), wait});
    return *target.next.back().playing;
}

const SkeletonView::Playing* SkeletonView::Current(int track) const {
    auto position = static_cast<size_t>(track);
    return position < tracks.size() ? tracks[position].current.get() : nullptr;
}

const std::string& SkeletonView::CurrentName(int track) const {
    static const std::string none;
    const Playing* current = Current(track);
    return current ? current->name : none;
}

// ---- time ----

// A figure that stands still asks for no new picture.
void SkeletonView::OnAnimate() {
    bool isMoving = std::any_of(tracks.begin(), tracks.end(), [](const Track& track) {
        return (track.current && !track.current->isOver) || !track.next.empty();
    });
    float seconds = isUnscaled ? Time::UnscaledDelta() : Time::Delta();
    // Update multiplies by timeScale itself, so it gets the plain seconds.
    if (isMoving && seconds * timeScale > 0) Update(seconds);
}

void SkeletonView::Update(float seconds) {
    seconds *= timeScale;
    if (seconds > 0)
        for (size_t track = 0; track < tracks.size(); track++) Advance(track, seconds);
    TakePose();
}

// Whoever hears of an event on the way may change the tracks.
void SkeletonView::Advance(size_t track, float seconds) {
    // Splits the step where queued animations start. With a step of 0.5 and waits of 0.2 and 0.4,
    // the current one runs 0.2, the first queued 0.2 and the second the last 0.1.
    while (!tracks[track].next.empty() && tracks[track].next[0].wait <= seconds) {
        // A copy, since a handler inside Run may empty the queue; it also keeps the animation
        // alive.
        Queued first = tracks[track].next[0];
        Run(track, first.wait);
        if (track >= tracks.size()) return;
        auto& next = tracks[track].next;
        // A handler has changed the queue, so the switch no longer applies and the rest of the
        // step is dropped.
        if (next.empty() || next[0].playing != first.playing) return;
        next.erase(next.begin());
        for (Queued& queued : next) queued.wait -= first.wait;
        tracks[track].current = first.playing;
        seconds -= first.wait;
    }
    // Before Run, because a handler in there may call Queue, whose wait already counts from the
    // new time and must not shrink by this step too.
    for (Queued& queued : tracks[track].next) queued.wait -= seconds;
    Run(track, seconds);
}

// Pass by pass, so that every end is told, in its order among the events.
void SkeletonView::Run(size_t track, float seconds) {
    auto playing = tracks[track].current;
    if (!playing) return;
    auto isStillOn = [&] { return track < tracks.size() && tracks[track].current == playing; };
    while (isStillOn() && !playing->isOver) {
        float from = playing->time;
        // A loop of 1 second at 0.9 with a step of 0.25 ends its pass at 1 and carries 0.15 into
        // the next one. The tolerance lets a pass end although its frames add up to a hair less.
        bool isPassOver = from + seconds >= playing->end - sameMoment;
        playing->time = isPassOver ? playing->end : from + seconds;
        RaiseEvents(*playing, from, isPassOver ? playing->end + sameMoment : playing->time);
        if (!isPassOver || !isStillOn()) return;

        seconds = std::max(0.f, seconds - (playing->end - from));
        // Settled before the handlers run, because Queue reads time: after a plain pass it adds
        // just the delay, after a looping one a whole further pass.
        if (playing->loop)
            playing->time = 0;
        else
            playing->isOver = true;
        playing->Event_Completed.Raise();
        Event_Completed.Raise(playing->name);
        if (seconds <= sameMoment) return;
    }
}

void SkeletonView::RaiseEvents(const Playing& playing, float from, float to) const {
    const auto* played = data ? data->Find(playing.name) : nullptr;
    if (!played || playing.Event_Occurred.Empty()) return;
    for (const auto& event : played->events)
        if (event.time >= from && event.time < to) playing.Event_Occurred.Raise(event.name);
}

// ---- the figure ----

void SkeletonView::TakePose() {
    isPoseDue = true;
    Redraw::Request();
}

const std::vector<SkeletonData::Pose>& SkeletonView::Pose() const {
    if (!std::exchange(isPoseDue, false) || !data) return pose;
    bool isAnimated = std::any_of(tracks.begin(), tracks.end(), [](const Track& track) { return track.current; });
    // After ClearTracks nothing plays, and the last pose stands.
    if (!isAnimated) return pose;
    // Starting from rest lets a part go back once no track moves it. Channels set values rather
    // than add them, so the later track wins.
    pose.assign(data->Parts().size(), {});
    for (const Track& track : tracks) {
        const auto* played = track.current ? data->Find(track.current->name) : nullptr;
        if (!played) continue;
        for (const auto& channel : played->channels)
            pose[channel.part].*channel.property = channel.curve(track.current->time);
    }
    return pose;
}

Matrix SkeletonView::PlacementOf(size_t index) const {
    const SkeletonData::Part& part = data->Parts()[index];
    const SkeletonData::Pose& moved = Pose()[index];
    float angle = moved.angle * degreesToRadians, cosine = std::cos(angle), sine = std::sin(angle);
    Matrix own{cosine * moved.scaleX, sine * moved.scaleX,       -sine * moved.scaleY,
               cosine * moved.scaleY, part.position.x + moved.x, part.position.y + moved.y};
    // Parents apply last, up to the root, whose parent is negative.
    return part.parent < 0 ? own : PlacementOf(static_cast<size_t>(part.parent)) * own;
}

Vector3 SkeletonView::BonePosition(std::string_view name) const {
    Vector2 joint;
    for (size_t i = 0; data && i < Pose().size(); i++)
        if (data->Parts()[i].name == name) joint = PlacementOf(i).Apply({});
    Vector2 place = GetTransform().ToWorld(joint * UnitsPerPixel(Owner()));
    return {place, GetTransform().Position().z};
}

float SkeletonView::AlphaOf(size_t index) const {
    int parent = data->Parts()[index].parent;
    // Fading passes down: a part at 0.5 below a parent at 0.5 shows at 0.25.
    return Pose()[index].alpha * (parent < 0 ? 1 : AlphaOf(static_cast<size_t>(parent)));
}

void SkeletonView::SetOverlay(Ref<Material> value, float opacity) {
    Change(overlay, value);
    Change(overlayOpacity, opacity);
}

void SkeletonView::Draw(Painter& painter) {
    if (!data) return;
    DrawParts(painter, color);
    if (!overlay || overlayOpacity <= 0) return;
    painter.SetMaterial(overlay.Get());
    DrawParts(painter, {1, 1, 1, color.a * overlayOpacity});
}

void SkeletonView::DrawParts(Painter& painter, Color tint) const {
    float unit = UnitsPerPixel(Owner());
    auto inPixels = painter.Place({unit, 0, 0, unit, 0, 0});
    for (size_t index : data->DrawOrder()) {
        const SkeletonData::Part& part = data->Parts()[index];
        float alpha = AlphaOf(index);
        if (!part.sprite || alpha <= 0) continue;
        auto placed = painter.Place(PlacementOf(index));
        Vector2 size = part.sprite->Size();
        // Shifted by the pivot, so that this point of the sprite lies on the joint.
        painter.DrawSprite(*part.sprite, Rect::At(-(size * part.pivot), size), tint * Color{1, 1, 1, alpha});
    }
}

}
