#include "Engine/Sound/AudioClip.h"

#include "Engine/Core/Log.h"

#include <SDL_mixer.h>
#include <cstring>
#include <mutex>

namespace Engine {

namespace {

// A little-endian number of the file; 0 beyond its end.
template <class Number>
Number NumberAt(std::string_view file, size_t offset) {
    Number number = 0;
    if (offset <= file.size() && file.size() - offset >= sizeof number)
        std::memcpy(&number, file.data() + offset, sizeof number);
    return number;
}

// A WAV file is a row of chunks: four letters, a size, the content.
float WavSeconds(std::string_view file) {
    uint32_t bytesPerSecond = 0;
    for (size_t chunk = 12; chunk + 8 <= file.size();) {
        std::string_view name = file.substr(chunk, 4);
        auto size = NumberAt<uint32_t>(file, chunk + 4);
        if (name == "fmt ") bytesPerSecond = NumberAt<uint32_t>(file, chunk + 16);
        if (name == "data" && bytesPerSecond > 0) return static_cast<float>(size) / static_cast<float>(bytesPerSecond);
        chunk += size_t{8} + size + size % 2;
    }
    return 0;
}

// The first page of an Ogg file holds the sample rate, the last one the number of the last sample.
float OggSeconds(std::string_view file) {
    size_t header = file.find("\x01vorbis"), lastPage = file.rfind("OggS");
    if (header == file.npos || lastPage == file.npos) return 0;
    auto rate = NumberAt<uint32_t>(file, header + 12);
    auto samples = NumberAt<uint64_t>(file, lastPage + 6);
    return rate > 0 ? static_cast<float>(static_cast<double>(samples) / rate) : 0;
}

}

AudioClip::~AudioClip() {
    if (samples.valid()) Mix_FreeChunk(samples.get());
}

// One after the other: the library doesn't promise more.
static Mix_Chunk* Decode(const std::filesystem::path& file) {
    static std::mutex& turn = *new std::mutex;
    std::scoped_lock guard(turn);
    Mix_Chunk* decoded = Mix_LoadWAV(file.c_str());
    if (!decoded) Log::ContentError(file.string(), Mix_GetError());
    return decoded;
}

bool AudioClip::IsDecoded() {
    if (!samples.valid()) samples = std::async(std::launch::async, Decode, file);
    return samples.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

static Asset* ReadAudioClip(const std::string&, const std::filesystem::path& path) {
    std::string file = Assets::ReadFile(path.string()).value_or("");
    float seconds = file.starts_with("OggS") ? OggSeconds(file) : file.starts_with("RIFF") ? WavSeconds(file) : 0;
    if (seconds > 0) return new AudioClip(path, seconds);
    Log::ContentError(path.string(), "is no sound that can be played");
    return nullptr;
}

static const AssetRegistration<AudioClip> registration{{{".wav", ".ogg"}, ReadAudioClip}};

}
