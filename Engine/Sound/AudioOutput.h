#pragma once

#include "Engine/Core/Ref.h"

#include <vector>

namespace Engine {

class AudioClip;

// The loudspeaker. Closed until the host opens it; while it is closed, sounds take their time unheard.
class AudioOutput {
public:
    // False when the machine has none.
    static bool Open();
    static void Close();
    // While the application is in the background.
    static void Pause(bool isPaused);
    // Each frame: begins the sounds that have been decoded meanwhile.
    static void Run();

private:
    // Each source has a channel of its own, so that nobody stops another's sound.
    friend class AudioSource;
    static int TakeChannel();
    static void ReturnChannel(int channel);
    static void Play(int channel, AudioClip& clip, bool loop, float volume);
    static void SetVolume(int channel, float volume);
    static void Stop(int channel);

    // What a channel will play once it is decoded.
    struct Waiting {
        int channel;
        Ref<AudioClip> clip;
        bool loop;
    };
    static inline bool isOpen = false;
    static inline std::vector<Waiting> waiting;
};

}
