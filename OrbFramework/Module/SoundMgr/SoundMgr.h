#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/ObjectPool/ScriptletPool.h"
#include "OrbFramework/Module/SoundMgr/OrbAudioSource.h"
#include "OrbFramework/Module/SoundMgr/PlayingSound.h"
#include "OrbFramework/Module/SoundMgr/SDEnum.h"
#include "OrbFramework/Util/StepOrder.h"

#include <map>
#include <span>
#include <string_view>
#include <vector>

namespace OrbFramework {

class UIBase;

// Plays the rows of the sound table: one music at a time, effects side by side.
//     SoundMgr::Instance().Play(SDEnum::sfx_ui_button);
// Whoever may want to stop a sound keeps a PlayingSound.
class SoundMgr : public Engine::Component {
public:
    static constexpr int stepOrder = StepOrder::sound;
    using Players = std::vector<Engine::Ref<OrbAudioSource>>;
    using Sounds = std::vector<PlayingSound>;

    static SoundMgr& Instance();
    void Initialize(const std::vector<SoundGameData>& dataList);

    // None for an unknown id, while its kind is switched off, and for an effect that has only just begun: a second one
    // would make it louder, not richer. A new music first silences all that plays.
    OrbAudioSource* Play(int soundId, float fadeinTime = 0);
    OrbAudioSource* Play(SDEnum sound, float fadeinTime = 0) { return Play(static_cast<int>(sound), fadeinTime); }
    OrbAudioSource* PlayRandomSoundFromList(std::span<const int> soundList);
    // Sounds that rows of other tables name: "windupSound" and "releaseSound" of a skill ...
    OrbAudioSource* PlaySkillSound(int id, std::string_view playType);
    // ... "initSound" and "hitSound" of a bullet ...
    void PlayBulletSound(int id, std::string_view playType);
    // ... and one of those that a monster dies with.
    void PlayMonsterDeadSound(int monsterId);

    void Stop();
    void Stop(int soundId);
    void Stop(const PlayingSound& sound, float fadeoutTime = 0);
    void StopSoundEffect() { StopAll(effects); }
    void StopLoopSound(const Sounds& sounds);
    void Switch(const PlayingSound& sound, int newSound, float animationTime);
    // Turns the music down for as long as something greater is heard.
    void SoftenMusic(float seconds);

    bool SoundEffectSwitch() const { return effects.isOn; }
    bool BackgroundMusicSwitch() const { return music.isOn; }
    // Off silences at once; on waits for the next sound.
    void SetTheSoundEffectSwitch(bool isOn) { SetSwitch(effects, isOn); }
    void SetTheBackgroundMusicSwitch(bool isOn) { SetSwitch(music, isOn); }
    // From 0 to 1, for what plays now and all that comes.
    void SetTheSoundEffectValue(float value) { SetVolume(effects, value); }
    void SetTheBackgroundMusicValue(float value) { SetVolume(music, value); }
    const Players& SoundEffectAudioSource() const { return effects.players; }
    // Forgets the table and switches both kinds off.
    void Clear();

    // Most views are heard when they open and close.
    static bool CheckTheUIShouldPlaySound(const UIBase& view);

    void OnStep() override;

private:
    struct Kind {
        bool isOn = true;
        float volume = 1;
        Players players;  // in the order of their start
    };
    OrbAudioSource* PlayNamed(std::string_view sound);
    OrbAudioSource* PlayOn(Kind& kind, const OrbAudioSource::Row& row, float fadeinTime);
    void SetSwitch(Kind& kind, bool isOn);
    void SetVolume(Kind& kind, float value);
    void StopAll(Kind& kind);
    // Stops those that `isChosen` and gives them back to the pool.
    template <class Test>
    void Retire(Kind& kind, Test isChosen);

    Kind music, effects;
    std::map<int, OrbAudioSource::Row> gameDataDic;
    std::unique_ptr<ScriptletPool<OrbAudioSource>> audioSourcePool;
    BOOST_DESCRIBE_CLASS(SoundMgr, (Engine::Component), (), (), ())
};

}
