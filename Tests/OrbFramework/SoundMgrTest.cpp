/*
 * Plays sounds from a small table through SoundMgr and looks at the audio sources behind the
 * players it hands out. Players are used again: when a sound ends or is stopped its player loses
 * its data, and a later Play may return the same pointer. Run moves time on, which ends sounds and
 * drives the fades.
 */
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"

#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Support/EngineTest.h"

using namespace OrbFramework;
using Engine::AudioSource;

class SoundMgrTest : public EngineTest {
public:
    SoundMgrTest() : sounds(SoundMgr::Instance()) {
        ResMgr::Initialize();
        // Two pieces of music, one effect that ends by itself and one that loops.
        sounds.Initialize({{.id = 1, .name = "sfx_bgm_main", .loop = true, .bgm = true},
                           {.id = 2, .name = "sfx_bgm_login", .loop = true, .bgm = true},
                           {.id = 3, .name = "sfx_ui_button"},
                           {.id = 4, .name = "sfx_battle_move", .loop = true}});
    }
    static float Volume(const OrbAudioSource* player) { return player->Owner().Get<AudioSource>()->Volume(); }
    static bool IsHeard(const OrbAudioSource* player) { return player->Owner().Get<AudioSource>()->IsPlaying(); }
    SoundMgr& sounds;
};

TEST_F(SoundMgrTest, PlaysOneMusicAtATime) {
    auto *effect = sounds.Play(4), *music = sounds.Play(1);
    EXPECT_TRUE(IsHeard(effect) && IsHeard(music));
    sounds.Play(2);  // silences the effects of the moment too
    EXPECT_TRUE(sounds.SoundEffectAudioSource().empty());
    EXPECT_EQ(sounds.Play(99), nullptr);
}

TEST_F(SoundMgrTest, TakesPlayersBackWhenTheirSoundIsOver) {
    auto* button = sounds.Play(SDEnum::sfx_ui_button);
    auto* loop = sounds.Play(4);
    Run(2);
    EXPECT_EQ(button->Data(), nullptr);
    EXPECT_TRUE(IsHeard(loop));
    // The button's player became free and is used again, while the loop keeps its own.
    EXPECT_EQ(sounds.Play(3), button);
    // The button is no loop, so it plays on and remains as the one effect.
    sounds.StopLoopSound({button, loop});
    EXPECT_EQ(sounds.SoundEffectAudioSource().size(), 1);
    sounds.Stop(loop);  // by somebody who kept it
    // The player has no sound any more, so switching it must not start music.
    sounds.Switch(loop, 4, 1);
    EXPECT_EQ(loop->Data(), nullptr);
    EXPECT_TRUE(IsHeard(button));
}

TEST_F(SoundMgrTest, KeepsVolumesAndSwitchesForLaterSounds) {
    auto* first = sounds.Play(4);
    sounds.SetTheSoundEffectValue(.3f);
    EXPECT_FLOAT_EQ(Volume(first), .3f);
    EXPECT_FLOAT_EQ(Volume(sounds.Play(3)), .3f);
    // The effects' volume leaves music alone.
    EXPECT_FLOAT_EQ(Volume(sounds.Play(1)), 1);

    sounds.SetTheBackgroundMusicSwitch(false);
    EXPECT_EQ(sounds.Play(2), nullptr);
    sounds.SetTheBackgroundMusicSwitch(true);
    EXPECT_NE(sounds.Play(2), nullptr);
}

TEST_F(SoundMgrTest, Fades) {
    auto* player = sounds.Play(1, 1);
    EXPECT_EQ(Volume(player), 0);
    Run(1.1);
    EXPECT_EQ(Volume(player), 1);
    sounds.Stop(player, .5f);
    // The fade takes .5 seconds. After .2 the sound is quieter; after .7 it is over and its player
    // free.
    Run(.2);
    EXPECT_LT(Volume(player), 1);
    Run(.5);
    EXPECT_EQ(player->Data(), nullptr);
    EXPECT_EQ(sounds.Play(3), player);
}

TEST_F(SoundMgrTest, MusicMakesRoomForAMoment) {
    auto *music = sounds.Play(1), *effect = sounds.Play(4);
    sounds.SoftenMusic(2);
    Run(1);
    // For 2 seconds the music plays at a third, effects unchanged; after 2.2 it is back.
    EXPECT_FLOAT_EQ(Volume(music), 1 / 3.f);
    EXPECT_EQ(Volume(effect), 1);
    Run(1.2);
    EXPECT_EQ(Volume(music), 1);
}

TEST_F(SoundMgrTest, WhoStopsASoundThatIsOverStopsNoOther) {
    // Unlike the bare pointer, this remembers which sound it stands for, so it has no hold on the
    // music that took over the player.
    PlayingSound voice = sounds.Play(3);
    Run(2);
    auto* music = sounds.Play(1);  // on the same player
    sounds.Stop(voice);
    sounds.Switch(voice, 4, 0);
    EXPECT_TRUE(IsHeard(music));
    EXPECT_EQ(music->Data()->id, 1);
}

TEST_F(SoundMgrTest, EqualEffectsOfTheSameMomentAreOne) {
    EXPECT_NE(sounds.Play(3), nullptr);
    EXPECT_EQ(sounds.Play(3), nullptr);
    EXPECT_NE(sounds.Play(4), nullptr) << "another effect";
    // One frame of .04 seconds is still the same moment; with .02 more, .06 in all, the effect may
    // sound again.
    Run(.04, .04f);
    EXPECT_EQ(sounds.Play(3), nullptr);
    Run(.02, .02f);
    EXPECT_NE(sounds.Play(3), nullptr);
}
