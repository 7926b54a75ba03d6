#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"
#include "Engine/Sound/AudioSource.h"
#include "OrbFramework/Module/SoundMgr/SoundGameData.h"

#include <memory>

namespace OrbFramework {

// A player of the sound manager's pool: one row of the sound table on one audio channel, with fades.
class OrbAudioSource : public Engine::Component {
public:
    using Row = std::shared_ptr<SoundGameData>;
    // None while it is idle.
    const Row& Data() const { return data; }
    // Of the sound it plays, or has played last.
    int Number() const { return number; }

    void Play(const Row& row, float fadeInTime);
    // The row leaves it when the fade is over.
    void Stop(float fadeOutTime);
    // At once, or half the time out and half the time in.
    void Switch(const Row& row, float animationTime);
    // To a third, until so many seconds have passed.
    void Soften(float seconds);
    // The player's share of the row's volume, from 0 to 1.
    void SetVolume(float value);
    bool CheckFinished() const;

private:
    void SetRow(const Row& row);
    void Start(const Row& row);
    Engine::Tween& FadeVolume(float from, float to, float seconds);

    Engine::Ref<Engine::AudioSource> audioSource;
    BOOST_DESCRIBE_CLASS(OrbAudioSource, (Engine::Component), (), (), (audioSource))
    Row data;
    int number = 0;
    float share = 1;
    Engine::Tween fade;
};

}
