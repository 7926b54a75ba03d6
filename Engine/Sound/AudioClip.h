#pragma once

#include "Engine/Assets/Assets.h"

#include <filesystem>
#include <future>

struct Mix_Chunk;

namespace Engine {

// A sound of Content/Sounds, a WAV or an Ogg Vorbis file. Its length is known without decoding it.
class AudioClip : public Asset {
public:
    AudioClip(std::filesystem::path file, float seconds) : file(std::move(file)), seconds(seconds) {}
    ~AudioClip() override;
    float Length() const { return seconds; }  // in seconds

private:
    friend class AudioOutput;
    // The first call begins to decode it, in the background.
    bool IsDecoded();

    std::filesystem::path file;
    float seconds;
    std::shared_future<Mix_Chunk*> samples;  // none for a broken file
};

}
