/*
 * Ties a pooled player to the number of the sound it was playing, so a reused player yields null
 * here.
 */
#include "OrbFramework/Module/SoundMgr/PlayingSound.h"

#include "OrbFramework/Module/SoundMgr/OrbAudioSource.h"

namespace OrbFramework {

PlayingSound::PlayingSound(OrbAudioSource* player) : player(player), number(player ? player->Number() : 0) {}

OrbAudioSource* PlayingSound::Player() const {
    return player && player->Data() && player->Number() == number ? player.Get() : nullptr;
}

}
