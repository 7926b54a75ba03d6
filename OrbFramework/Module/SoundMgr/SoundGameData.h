#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Sound/AudioClip.h"

#include <string>

namespace OrbFramework {

// A row of the sound table, as its players share it.
struct SoundGameData {
    int id = 0;
    std::string name{};  // of the clip
    std::string note{};
    bool loop = false;
    bool bgm = false;  // music, not an effect
    int maxPlayCount = 1;
    float volume = 1;
    int currentPlayCount = 0;                    // players that play it now
    double lastStart = -1;                       // on the unscaled clock
    Engine::Ref<Engine::AudioClip> audioClip{};  // loaded when it is first played
};

}
