#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Sound/AudioOutput.h"
#include "Engine/Sound/AudioSource.h"
#include "Support/EngineTest.h"

#include <SDL_mixer.h>
#include <cstdlib>
#include <fstream>
#include <thread>

using namespace Engine;

class AudioTest : public EngineTest {
public:
    AudioSource* source = Scene::Create("speaker")->Add<AudioSource>();
};

TEST_F(AudioTest, KnowsTheLengthOfEachKindOfFile) {
    EXPECT_NEAR(Assets::Load<AudioClip>("sfx_battle_die_1")->Length(), .6, .01);
    EXPECT_NEAR(Assets::Load<AudioClip>("sfx_bgm_main")->Length(), 80, .01);

    std::ofstream(folder / "cut.wav") << "RIFF....WAVEfmt ";
    std::ofstream(folder / "empty.ogg");
    Assets::SetFolders({folder});
    ExpectError("cut.wav: is no sound");
    ExpectError("empty.ogg: is no sound");
    EXPECT_FALSE(Assets::Load<AudioClip>("cut"));
    EXPECT_FALSE(Assets::Load<AudioClip>("empty"));
}

TEST_F(AudioTest, EndsByGameTimeWithoutALoudspeaker) {
    source->Play();
    EXPECT_FALSE(source->IsPlaying()) << "without a clip";

    source->SetClip(Assets::Load<AudioClip>("sfx_battle_die_1"));
    source->Play();
    Time::SetScale(0);
    Run(.5, .1f);
    EXPECT_TRUE(source->IsPlaying());
    Run(.2, .1f);
    EXPECT_FALSE(source->IsPlaying()) << "a pause of the game doesn't hold it";

    source->SetLooping(true);
    source->Play();
    Run(5, .1f);
    EXPECT_TRUE(source->IsPlaying());
    source->Stop();
    EXPECT_FALSE(source->IsPlaying());
    source->Play();
    source->Owner().SetActive(false);
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTest, PlaysEachKindOfFileOnALoudspeaker) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(AudioOutput::Open());
    auto waitFor = [this](int playing) {
        for (int i = 0; i < 6000 && Mix_Playing(-1) != playing; i++) {
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            RunFrame(.001f);
        }
        EXPECT_EQ(Mix_Playing(-1), playing);
    };
    auto* other = Scene::Create("other")->Add<AudioSource>();
    source->SetClip(Assets::Load<AudioClip>("sfx_battle_die_1"));
    other->SetClip(Assets::Load<AudioClip>("sfx_bgm_main"));
    for (AudioSource* each : {source, other}) {
        each->SetLooping(true);  // however long the other one's file takes to be decoded
        each->Play();
    }
    EXPECT_LT(Mix_Playing(-1), 2) << "a long loop is decoded in the background";
    waitFor(2);
    Scene::DestroyNow(&source->Owner());
    waitFor(1);
    EXPECT_TRUE(other->IsPlaying());
    AudioOutput::Close();
}

TEST_F(AudioTest, ManyAtOnceAreLoudButNeverTooLoud) {
    const std::filesystem::path heard = folder / "heard";
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
    setenv("SDL_DISKAUDIODELAY", "1", 1);  // faster than anybody listens
    ASSERT_TRUE(AudioOutput::Open());
    for (int i = 0; i < 6; i++) {
        auto* each = Scene::Create("speaker")->Add<AudioSource>();
        each->SetClip(Assets::Load<AudioClip>("sfx_battle_win"));
        each->SetLooping(true);
        each->Play();
    }
    uintmax_t silent = 0;  // what was written before all of them played
    for (int i = 0; i < 6000 && (silent == 0 || std::filesystem::file_size(heard) < silent + (1 << 20)); i++) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        RunFrame(.001f);
        if (silent == 0 && Mix_Playing(-1) == 6) silent = std::filesystem::file_size(heard);
    }
    AudioOutput::Close();

    std::ifstream file(heard, std::ios::binary);
    float loudest = 0;
    for (float sample = 0; file.read(reinterpret_cast<char*>(&sample), sizeof sample);)
        loudest = std::max(loudest, std::abs(sample));
    EXPECT_GT(loudest, .9f);
    EXPECT_LT(loudest, 1);
}
