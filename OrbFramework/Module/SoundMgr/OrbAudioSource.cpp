#include "OrbFramework/Module/SoundMgr/OrbAudioSource.h"

#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(OrbAudioSource)

void OrbAudioSource::Play(const Row& row, float fadeInTime) {
    number++;
    fade.Kill();
    Start(row);
    if (fadeInTime != 0) FadeVolume(0, 1, fadeInTime);
}

void OrbAudioSource::Stop(float fadeOutTime) {
    fade.Kill();
    auto stop = [this] {
        audioSource->Stop();
        audioSource->SetClip(nullptr);
        SetRow(nullptr);
    };
    if (fadeOutTime == 0) return stop();
    FadeVolume(1, 0, fadeOutTime).OnComplete(stop);
}

void OrbAudioSource::Switch(const Row& row, float animationTime) {
    fade.Kill();
    if (animationTime == 0) return Start(row);
    FadeVolume(1, 0, animationTime / 2).OnComplete([this, row, animationTime] {
        Start(row);
        FadeVolume(0, 1, animationTime / 2);
    });
}

void OrbAudioSource::Soften(float seconds) {
    constexpr float soft = 1 / 3.f, fadeTime = .3f;
    if (fade.IsPlaying()) return;  // it comes or goes
    FadeVolume(1, soft, fadeTime / 3).OnComplete([this, seconds] {
        FadeVolume(soft, 1, fadeTime).SetDelay(seconds - fadeTime);
    });
}

void OrbAudioSource::SetVolume(float value) {
    share = value;
    if (data) audioSource->SetVolume(data->volume * share);
}

bool OrbAudioSource::CheckFinished() const { return !data || (!data->loop && !audioSource->IsPlaying()); }

void OrbAudioSource::SetRow(const Row& row) {
    if (data) data->currentPlayCount--;
    data = row;
    if (data) data->currentPlayCount++;
}

void OrbAudioSource::Start(const Row& row) {
    SetRow(row);
    audioSource->SetClip(row->audioClip);
    audioSource->SetLooping(row->loop);
    SetVolume(share);
    audioSource->Play();
}

Tween& OrbAudioSource::FadeVolume(float from, float to, float seconds) {
    auto set = [this](float part) { audioSource->SetVolume(data->volume * share * part); };
    set(from);
    fade = AnimateValue(&Owner(), from, to, seconds, set).SetUnscaled();
    return fade;
}

}
