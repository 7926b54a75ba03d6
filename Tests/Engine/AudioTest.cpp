/*
 * Checks clips and sources without a sound device and on SDL's substitute drivers. Without an
 * output a source keeps time by itself and ends when its clip's length has passed. With one,
 * sounds are decoded and then play on the mixer's channels, which Mix_Playing(-1) counts, so the
 * tests wait for that count to change. The disk driver writes the mix to a file, which the last
 * test measures.
 */
#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Sound/AudioOutput.h"
#include "Engine/Sound/AudioSource.h"
#include "Support/EngineTest.h"

#include <SDL_mixer.h>
#include <cstdlib>
#include <fstream>

using namespace Engine;

class AudioTest : public EngineTest {
public:
    AudioSource* source = Scene::Create("speaker")->Add<AudioSource>();
};

TEST_F(AudioTest, KnowsTheLengthOfEachKindOfFile) {
    EXPECT_NEAR(Assets::Load<AudioClip>("sfx_battle_die_1")->Length(), .6, .01);
    EXPECT_NEAR(Assets::Load<AudioClip>("sfx_bgm_main")->Length(), 80, .01);

    // One file breaks off within its header and the other has no content. Both must give null and
    // a content error that names the file.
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
    // The clip lasts .6 seconds: after .5 it still plays, after .7 it has ended.
    Run(.5, .1f);
    EXPECT_TRUE(source->IsPlaying());
    Run(.2, .1f);
    EXPECT_FALSE(source->IsPlaying()) << "a pause of the game doesn't hold it";

    source->SetLooping(true);
    source->Play();
    // More than eight times the clip's length, so only looping can keep it going.
    Run(5, .1f);
    EXPECT_TRUE(source->IsPlaying());
    source->Stop();
    EXPECT_FALSE(source->IsPlaying());
    source->Play();
    // Switching the object off must end the sound, even a looping one.
    source->Owner().SetActive(false);
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(AudioTest, PlaysEachKindOfFileOnALoudspeaker) {
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    ASSERT_TRUE(AudioOutput::Open());
    auto* other = Scene::Create("other")->Add<AudioSource>();
    source->SetClip(Assets::Load<AudioClip>("sfx_battle_die_1"));
    other->SetClip(Assets::Load<AudioClip>("sfx_bgm_main"));
    for (AudioSource* each : {source, other}) {
        each->SetLooping(true);  // however long the other one's file takes to be decoded
        each->Play();
    }
    EXPECT_LT(Mix_Playing(-1), 2) << "a long loop is decoded in the background";
    EXPECT_TRUE(WaitFor([] { return Mix_Playing(-1) == 2; }));
    // Destroying the object must free its channel, though its source was set to loop. The other
    // one must go on undisturbed.
    Scene::DestroyNow(&source->Owner());
    EXPECT_TRUE(WaitFor([] { return Mix_Playing(-1) == 1; }));
    EXPECT_TRUE(other->IsPlaying());
    AudioOutput::Close();
}

TEST_F(AudioTest, ManyAtOnceAreLoudButNeverTooLoud) {
    const std::filesystem::path heard = folder / "heard";
    setenv("SDL_AUDIODRIVER", "disk", 1);
    // SDL reads these variables when the device is opened, so they must be set before that.
    setenv("SDL_DISKAUDIOFILE", heard.c_str(), 1);
    setenv("SDL_DISKAUDIODELAY", "1", 1);  // faster than anybody listens
    ASSERT_TRUE(AudioOutput::Open());
    for (int i = 0; i < 6; i++) {
        auto* each = Scene::Create("speaker")->Add<AudioSource>();
        each->SetClip(Assets::Load<AudioClip>("sfx_battle_win"));
        each->SetLooping(true);
        each->Play();
    }
    EXPECT_TRUE(WaitFor([] { return Mix_Playing(-1) == 6; }));
    const auto before = std::filesystem::file_size(heard);
    // Waits for another 1,048,576 bytes, which are 262,144 samples of four bytes, so that the file
    // surely holds a stretch with all six playing together.
    EXPECT_TRUE(WaitFor([&] { return std::filesystem::file_size(heard) > before + (1 << 20); }));
    // Closed before the file is read, so that nothing is still being written to it.
    AudioOutput::Close();

    std::ifstream file(heard, std::ios::binary);
    float loudest = 0;
    // The file holds bare samples without a header, read here as floats. The loop ends when no
    // whole sample is left.
    for (float sample = 0; file.read(reinterpret_cast<char*>(&sample), sizeof sample);)
        loudest = std::max(loudest, std::abs(sample));
    EXPECT_GT(loudest, .8f);  // one alone has .5; .84 is left where the mixer itself cuts all off at 1
    // Six sounds with peaks of .5 could add up to 3, so staying below 1 shows that the sum is held
    // down before the mixer would cut it.
    EXPECT_LT(loudest, 1);
}
