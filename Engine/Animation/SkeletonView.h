#pragma once

#include "Engine/Animation/SkeletonData.h"
#include "Engine/Core/Event.h"
#include "Engine/Drawing/Visual.h"

#include <memory>
#include <vector>

namespace Engine {

// Shows a figure and plays its animations, in the world and below a canvas. Its clock is the game's, so rules may wait
// for an animation's end without anything being drawn. Without data it is an empty figure.
class SkeletonView : public Visual {
public:
    // One animation on a track. Valid until the track plays another.
    struct Playing {
        std::string name;
        float end = 0;  // seconds of one pass; 0 for an unknown animation, which ends in the next frame
        bool loop = false;
        Event<> Event_Completed;                   // after each pass
        Event<const std::string&> Event_Occurred;  // a named event of the animation

    private:
        friend class SkeletonView;
        float time = 0;
        bool isOver = false;
    };

    Ref<SkeletonData> GetData() const { return data; }
    // Another figure starts at rest, with empty tracks.
    void SetData(Ref<SkeletonData> value);
    // With force: back to how it was created.
    void Initialize(bool force);

    // Replaces what the track plays. Higher tracks have the last word about a part.
    Playing& Play(int track, std::string_view animation, bool loop);
    // Starts `delay` seconds after all that the track plays has ended, a looping one with its pass.
    Playing& Queue(int track, std::string_view animation, bool loop, float delay);
    // The figure stays as it stands.
    void ClearTracks() {
        Pose();
        tracks.clear();
    }
    // Puts all parts where they rest, until an animation moves them.
    void SetupPose();
    // None on an empty track.
    const Playing* Current(int track) const;
    const std::string& CurrentName(int track) const;  // empty on an empty track

    float TimeScale() const { return timeScale; }
    void SetTimeScale(float value) { timeScale = value; }
    // Passes time at once; 0 only takes up the pose.
    void Update(float seconds);

    // The joint's place in the world; that of the figure when there is no such part.
    Vector3 BonePosition(std::string_view part) const;
    // In seconds; 0 when there is no such animation.
    float Duration(std::string_view animation) const { return data ? data->Duration(animation) : 0; }

    // Lays the figure once more over itself, made of this material; from 0, which is none, to 1.
    void SetOverlay(Ref<Material> material, float opacity);
    void Draw(Painter& painter) override;

    // After each pass of any animation, with its name.
    Event<const std::string&> Event_Completed;

private:
    struct Queued {
        std::shared_ptr<Playing> playing;
        float wait;
    };
    struct Track {
        std::shared_ptr<Playing> current;
        std::vector<Queued> next;  // by the time they wait
    };

    void OnCreated() override { Initialize(false); }
    void OnAnimate() override;
    Track& TrackAt(int index);
    std::shared_ptr<Playing> Prepare(std::string_view animation, bool loop) const;
    void Advance(size_t track, float seconds);
    void Run(size_t track, float seconds);
    void RaiseEvents(const Playing& playing, float from, float to) const;
    // Animations move parts only when somebody looks.
    void TakePose();
    const std::vector<SkeletonData::Pose>& Pose() const;
    // From the joint's space, in pixels, to the figure's.
    Matrix PlacementOf(size_t part) const;
    float AlphaOf(size_t part) const;
    void DrawParts(Painter& painter, Color tint) const;

    Ref<SkeletonData> data;
    std::string animation;  // plays from the start, as the data says
    float timeScale = 1;
    bool isUnscaled = false;  // moves on while the game's time is held
    BOOST_DESCRIBE_CLASS(SkeletonView, (Visual), (), (), (data, animation, timeScale, isUnscaled))

    Ref<Material> overlay;
    float overlayOpacity = 0;
    std::vector<Track> tracks;
    mutable std::vector<SkeletonData::Pose> pose;  // of each part
    mutable bool isPoseDue = false;                // the tracks have moved on since
};

}
