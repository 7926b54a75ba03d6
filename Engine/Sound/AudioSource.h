#pragma once

#include "Engine/Scene/Component.h"
#include "Engine/Sound/AudioClip.h"

namespace Engine {

// Plays one sound at a time. How long it plays is counted in the player's time, whether anybody hears it or not.
class AudioSource : public Component {
public:
    Ref<AudioClip> Clip() const { return clip; }
    void SetClip(Ref<AudioClip> value) { clip = value; }  // heard from the next Play on
    bool IsLooping() const { return loop; }
    void SetLooping(bool value) { loop = value; }
    float Volume() const { return volume; }
    void SetVolume(float value);  // 0 to 1

    // From the start; without a clip nothing plays.
    void Play();
    void Stop();
    bool IsPlaying() const;

private:
    void OnDisabled() override { Stop(); }
    void OnDestroyed() override;

    Ref<AudioClip> clip;
    bool loop = false;
    float volume = 1;
    BOOST_DESCRIBE_CLASS(AudioSource, (Component), (), (), (clip, loop, volume))

    int channel = -1;  // taken at the first Play
    double end = 0;    // on the unscaled clock
};

}
