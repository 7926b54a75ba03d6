/*
 * Starts, tracks and ends sounds of two kinds, music and effects, each with its own switch, volume
 * and list of players. A play finds the shared row by id, passes the limits, takes a player from
 * the pool and joins its kind's list. OnStep later gives finished players back through Retire,
 * which all stopping without a fade goes through too. Initialize has to fill the table first,
 * since an id that isn't in it plays nothing.
 */
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "OrbFramework/Util/EnumText.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/KeptComponent.h"
#include "OrbFramework/Util/RandomUtil.h"

#include <algorithm>

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(SoundMgr)

// A row's own limit comes on top of this one, so that in practice every play is heard.
constexpr int playLimit = 1000000;
constexpr double secondsApart = .05;  // equal effects

SoundMgr& SoundMgr::Instance() { return KeptComponent<SoundMgr>("SoundMgr"); }

void SoundMgr::Initialize(const std::vector<SoundGameData>& dataList) {
    gameDataDic.clear();
    // Of two rows with the same id the later one wins. Players share the row by pointer, so one
    // that is still playing keeps its old row alive when the table is refilled.
    for (const SoundGameData& data : dataList) gameDataDic[data.id] = std::make_shared<SoundGameData>(data);
}

// ---- playing ----

OrbAudioSource* SoundMgr::Play(int soundId, float fadeinTime) {
    auto found = gameDataDic.find(soundId);
    if (found == gameDataDic.end()) return nullptr;
    const auto& row = found->second;
    if (row->currentPlayCount >= row->maxPlayCount + playLimit) return nullptr;
    // A row that was never played has lastStart -1, so even at time 0 the gap is 1 second and it
    // passes. An effect asked for again .03 seconds after its start is dropped.
    if (!row->bgm && Time::UnscaledNow() - row->lastStart < secondsApart) return nullptr;
    // Happens only while a music player is still listed, and then ends the effects too; without
    // one, effects go on under the new music.
    if (row->bgm && !music.players.empty()) Stop();
    return PlayOn(row->bgm ? music : effects, row, fadeinTime);
}

OrbAudioSource* SoundMgr::PlayOn(Kind& kind, const OrbAudioSource::Row& row, float fadeinTime) {
    // Comes before any loading, so a kind that is off loads no clip and leaves lastStart alone.
    if (!kind.isOn) return nullptr;
    if (!audioSourcePool) {
        auto* blueprint = ResMgr::Load<Template>("OrbAudioSource")->Get<OrbAudioSource>();
        audioSourcePool = std::make_unique<ScriptletPool<OrbAudioSource>>(blueprint, &Owner());
    }
    if (!row->audioClip) row->audioClip = ResMgr::Load<AudioClip>(row->name);
    // Set only for plays that got this far: a refused repeat doesn't lengthen the wait for the
    // next one.
    row->lastStart = Time::UnscaledNow();
    OrbAudioSource* player = audioSourcePool->GetInstance();
    // Every start sets the volume anew, as a pooled player may have served the other kind before.
    player->SetVolume(kind.volume);
    player->Play(row, fadeinTime);
    kind.players.push_back(player);
    return player;
}

OrbAudioSource* SoundMgr::PlayRandomSoundFromList(std::span<const int> soundList) {
    return soundList.empty() ? nullptr : Play(RandomUtil::OneOf(soundList));
}

OrbAudioSource* SoundMgr::PlayNamed(std::string_view sound) {
    auto id = ParseEnum<SDEnum>(sound);
    return id ? Play(*id) : nullptr;
}

OrbAudioSource* SoundMgr::PlaySkillSound(int id, std::string_view playType) {
    const auto* skill = TableDataMgr::GetSingle<SkillTableData>(id);
    if (skill && playType == "windupSound") return PlayNamed(skill->windupSound);
    if (skill && playType == "releaseSound") return PlayNamed(skill->releaseSound);
    return nullptr;
}

void SoundMgr::PlayBulletSound(int id, std::string_view playType) {
    const auto* bullet = TableDataMgr::GetSingle<BulletTableData>(id);
    if (bullet && playType == "initSound") PlayNamed(bullet->initSound);
    if (bullet && playType == "hitSound") PlayNamed(bullet->hitSound);
}

void SoundMgr::PlayMonsterDeadSound(int monsterId) {
    const auto* monster = TableDataMgr::GetSingle<MonsterTableData>(monsterId);
    if (monster && !monster->deathSound.empty()) PlayNamed(RandomUtil::OneOf(monster->deathSound));
}

// ---- stopping ----

template <class Test>
void SoundMgr::Retire(Kind& kind, Test isChosen) {
    Players kept;
    // The old list is moved out and lives until the loop ends, while the players that stay are
    // gathered in the same order.
    for (const auto& player : std::exchange(kind.players, {})) {
        // A reference whose player is gone just drops out of the list; there is nothing to
        // recycle.
        if (!player) continue;
        if (!isChosen(*player)) {
            kept.push_back(player);
            continue;
        }
        player->Stop(0);
        // The pool exists by now, because players enter the lists only through PlayOn, which
        // creates it.
        audioSourcePool->RecycleInstance(player.Get());
    }
    kind.players = std::move(kept);
}

void SoundMgr::OnStep() {
    for (Kind* kind : {&music, &effects}) Retire(*kind, [](const auto& player) { return player.CheckFinished(); });
}

void SoundMgr::StopAll(Kind& kind) {
    Retire(kind, [](const auto&) { return true; });
}

void SoundMgr::Stop() {
    StopAll(music);
    StopAll(effects);
}

void SoundMgr::Stop(int soundId) {
    for (Kind* kind : {&effects, &music})
        Retire(*kind, [soundId](const auto& player) { return player.Data() && player.Data()->id == soundId; });
}

void SoundMgr::Stop(const PlayingSound& sound, float fadeoutTime) {
    // Null once the sound is over, so a handle kept too long can't stop what the player plays
    // next.
    OrbAudioSource* player = sound.Player();
    if (!player) return;
    player->Stop(fadeoutTime);
    if (fadeoutTime == 0) OnStep();  // takes it back; after a fade the next frame does
}

void SoundMgr::StopLoopSound(const Sounds& sounds) {
    // Walks the caller's handles rather than a kind's players, since each Stop rebuilds those
    // lists.
    for (const PlayingSound& sound : sounds) {
        const OrbAudioSource* player = sound.Player();
        if (player && player->Data()->loop && !player->Data()->bgm) Stop(sound);
    }
}

void SoundMgr::Switch(const PlayingSound& sound, int newSound, float animationTime) {
    auto found = gameDataDic.find(newSound);
    if (found == gameDataDic.end()) return Log::Error(Format("切换音效时发现了未知音效：{0}", newSound));
    OrbAudioSource* player = sound.Player();
    if (!player) return;
    if (!found->second->audioClip) found->second->audioClip = ResMgr::Load<AudioClip>(found->second->name);
    // The player stays in the list of the kind it started in, whatever the new row's bgm says, and
    // goes on following that kind's switch and volume. The limits in Play aren't applied here.
    player->Switch(found->second, animationTime);
}

void SoundMgr::SoftenMusic(float seconds) {
    for (const auto& player : music.players)
        if (player) player->Soften(seconds);
}

// ---- settings ----

void SoundMgr::SetSwitch(Kind& kind, bool isOn) {
    // exchange returns the former state, so players are stopped only on a change from on to off;
    // setting the same state again does nothing.
    if (std::exchange(kind.isOn, isOn) != isOn && !isOn) StopAll(kind);
}

void SoundMgr::SetVolume(Kind& kind, float value) {
    // Kept for later plays as well, which read it in PlayOn.
    kind.volume = value;
    for (const auto& player : kind.players)
        if (player) player->SetVolume(value);
}

// Players hold their own share of a row, so they can still be stopped after the table is emptied.
// Initialize doesn't turn the switches on again; that takes separate calls.
void SoundMgr::Clear() {
    gameDataDic.clear();
    SetSwitch(music, false);
    SetSwitch(effects, false);
}

bool SoundMgr::CheckTheUIShouldPlaySound(const UIBase& view) {
    static constexpr std::string_view silent[] = {"MapLoadingUI",   "MainSceneUI",    "LaunchUI", "CommonAwardUI",
                                                  "UpGradeLevelUI", "BattleResultUI", "EquipUI",  "GetHeroUI"};
    return std::find(std::begin(silent), std::end(silent), view.Name()) == std::end(silent);
}

}
