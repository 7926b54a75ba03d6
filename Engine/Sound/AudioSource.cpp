/*
 * Plays a clip by the clock: Play sets the time of the end, and until then the source counts as
 * playing, even with the output closed.
 */
#include "Engine/Sound/AudioSource.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Sound/AudioOutput.h"

#include <algorithm>
#include <limits>

namespace Engine {

REGISTER_COMPONENT(AudioSource)

void AudioSource::SetVolume(float value) {
    volume = std::clamp(value, 0.f, 1.f);
    if (IsPlaying()) AudioOutput::SetVolume(channel, volume);
}

void AudioSource::Play() {
    if (!clip || !IsActive()) return Stop();
    if (channel < 0) channel = AudioOutput::TakeChannel();
    // A clip of 2 seconds begun at 10 ends at 12; a loop lasts until Stop.
    end = loop ? std::numeric_limits<double>::infinity() : Time::UnscaledNow() + static_cast<double>(clip->Length());
    AudioOutput::Play(channel, *clip, loop, volume);
}

void AudioSource::Stop() {
    if (IsPlaying()) AudioOutput::Stop(channel);
    // Cleared last, because IsPlaying above reads it.
    end = 0;
}

bool AudioSource::IsPlaying() const { return Time::UnscaledNow() < end; }

void AudioSource::OnDestroyed() {
    if (channel >= 0) AudioOutput::ReturnChannel(channel);
    channel = -1;
}

}
