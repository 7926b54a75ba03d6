/*
 * Plays clips through SDL_mixer, on channels handed out by number. Play puts a request in a queue,
 * and Run starts it as soon as the clip is decoded, which may be within the same Play. The list of
 * taken channels is kept apart from the device, so a channel can be taken and returned while the
 * output is closed.
 */
#include "Engine/Sound/AudioOutput.h"

#include "Engine/Core/Log.h"
#include "Engine/Sound/AudioClip.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <cmath>
#include <span>
#include <vector>

namespace Engine {

constexpr int samplesPerSecond = 44100;
constexpr int bufferedSamples = 1024;  // 23 ms

// The sum of all sounds may be larger than what a loudspeaker can do. Its peaks are rounded off below 1, and all stays
// turned down for a tenth of a second, so that the next peaks keep their shape.
static void Limit(void*, Uint8* stream, int bytes) {
    constexpr float release = .9999f;  // for each sample
    // Kept between calls, so that the volume doesn't jump where one buffer ends and the next
    // begins.
    static float turnedDown = 1;
    for (float& sample : std::span(reinterpret_cast<float*>(stream), static_cast<size_t>(bytes) / sizeof(float))) {
        const float square = sample * sample;
        // The fourth root of 1 + sample^4 is at least 1 and larger than the sample: a sample of 2
        // is divided by about 2.03 and becomes .985, while a quiet one hardly changes.
        turnedDown = std::max(turnedDown * release, std::sqrt(std::sqrt(1 + square * square)));
        sample /= turnedDown;
    }
}

bool AudioOutput::Open() {
    if (isOpen) return true;
    isOpen = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 &&
             Mix_OpenAudio(samplesPerSecond, AUDIO_F32SYS, MIX_DEFAULT_CHANNELS, bufferedSamples) == 0;
    if (isOpen) Mix_SetPostMix(&Limit, nullptr);
    if (!isOpen) Log::Warning("no sound: " + std::string(SDL_GetError()));
    return isOpen;
}

void AudioOutput::Close() {
    waiting.clear();
    if (isOpen) Mix_CloseAudio();
    isOpen = false;
}

void AudioOutput::Pause(bool isPaused) {
    if (!isOpen) return;
    if (isPaused)
        Mix_Pause(-1);
    else
        Mix_Resume(-1);
}

static std::vector<bool>& TakenChannels() {
    // Never freed, so it still exists for whoever returns a channel while the program exits.
    static auto& taken = *new std::vector<bool>;
    return taken;
}

int AudioOutput::TakeChannel() {
    auto& taken = TakenChannels();
    // The lowest free number is used again; if 0 and 2 are taken, the next is 1.
    auto free = std::find(taken.begin(), taken.end(), false);
    auto channel = free - taken.begin();
    if (free == taken.end())
        taken.push_back(true);
    else
        *free = true;
    return static_cast<int>(channel);
}

void AudioOutput::ReturnChannel(int channel) {
    // Otherwise the channel's next owner would take over a sound that still plays.
    Stop(channel);
    TakenChannels()[static_cast<size_t>(channel)] = false;
}

void AudioOutput::Play(int channel, AudioClip& clip, bool loop, float volume) {
    if (!isOpen) return;
    Stop(channel);
    // An argument of -1 only asks for the number of channels. The channel came from the taken
    // list, so the list's size is enough.
    if (channel >= Mix_AllocateChannels(-1)) Mix_AllocateChannels(static_cast<int>(TakenChannels().size()));
    SetVolume(channel, volume);
    waiting.push_back({channel, &clip, loop});
    Run();
}

void AudioOutput::Run() {
    std::erase_if(waiting, [](const Waiting& next) {
        if (next.clip && !next.clip->IsDecoded()) return false;
        // A clip that failed to decode has no samples; its request is dropped in silence.
        Mix_Chunk* samples = next.clip ? next.clip->samples.get() : nullptr;
        if (samples) Mix_PlayChannel(next.channel, samples, next.loop ? -1 : 0);
        return true;
    });
}

void AudioOutput::SetVolume(int channel, float volume) {
    if (isOpen) Mix_Volume(channel, static_cast<int>(volume * MIX_MAX_VOLUME));
}

void AudioOutput::Stop(int channel) {
    // A sound that is still being decoded must leave the queue too, or it would begin after the
    // stop.
    std::erase_if(waiting, [channel](const Waiting& next) { return next.channel == channel; });
    if (isOpen) Mix_HaltChannel(channel);
}

}
