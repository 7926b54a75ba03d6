#pragma once

#include "Engine/Core/Ref.h"

namespace OrbFramework {

class OrbAudioSource;

// A sound that was started, for whoever may want to stop it. Once it is over, what its player plays next is another.
class PlayingSound {
public:
    PlayingSound() = default;
    PlayingSound(OrbAudioSource* player);
    OrbAudioSource* Player() const;  // none when it is over

private:
    Engine::Ref<OrbAudioSource> player;
    int number = 0;  // of the player's sounds
};

}
