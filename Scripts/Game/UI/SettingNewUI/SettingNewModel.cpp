/*
 * Keeps the settings in static fields and writes changes to the device's preferences and, for
 * music and sounds, to the sound manager. LoadSettings has to come first, as it brings the stored
 * values into both the fields and the sound manager. The language has no field: it is worked out
 * from the preferences whenever asked for. Paying for a new name and sending gift codes also go
 * through here.
 */
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"

#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;
using Engine::Preferences;

namespace Game {

REGISTER_MODEL(SettingNewModel)

void SettingNewModel::LoadSettings() {
    // A key that was never stored counts as 1, so a first start has everything on at full volume.
    musicIsOn = Preferences::GetInt("musicIsOn", 1) == 1;
    soundIsOn = Preferences::GetInt("soundIsOn", 1) == 1;
    musicValue = Preferences::GetFloat("musicValue", 1);
    soundValue = Preferences::GetFloat("soundValue", 1);
    highFrameOn = Preferences::GetInt("highFrameOn", 1) == 1;

    SoundMgr& sounds = SoundMgr::Instance();
    sounds.SetTheBackgroundMusicSwitch(musicIsOn);
    sounds.SetTheSoundEffectSwitch(soundIsOn);
    sounds.SetTheBackgroundMusicValue(musicValue);
    sounds.SetTheSoundEffectValue(soundValue);
}

void SettingNewModel::InitializeGameData() {
    LoadSettings();
    headIconCount = ConstValue(1210);
}

// ---- music and sounds ----

// The music begins anew: it was stopped for good.
void SettingNewModel::SetMusicOn(bool isOn) {
    // Stores the new state and leaves if it is the old one. A volume moved from 0.4 to 0.5
    // therefore doesn't restart the music, while one moved from 0 to 0.1 does.
    if (std::exchange(musicIsOn, isOn) == isOn) return;
    Preferences::SetInt("musicIsOn", isOn);
    SoundMgr::Instance().SetTheBackgroundMusicSwitch(isOn);
    bool isInBattle = GameMgr::CurrentState() == GameState::AdventureScene;
    if (isOn) SoundMgr::Instance().Play(isInBattle ? SDEnum::sfx_bgm_battle : SDEnum::sfx_bgm_main);
}

void SettingNewModel::SetSoundOn(bool isOn) {
    soundIsOn = isOn;
    Preferences::SetInt("soundIsOn", isOn);
    SoundMgr::Instance().SetTheSoundEffectSwitch(isOn);
}

void SettingNewModel::SetHighFrameOn(bool isOn) {
    highFrameOn = isOn;
    Preferences::SetInt("highFrameOn", isOn);
}

void SettingNewModel::SetMusicValue(float value) {
    musicValue = value;
    Preferences::SetFloat("musicValue", value);
    SoundMgr::Instance().SetTheBackgroundMusicValue(value);
    // Last, so that music which starts here already has the new volume.
    SetMusicOn(value > 0);
}

void SettingNewModel::SetSoundValue(float value) {
    soundValue = value;
    Preferences::SetFloat("soundValue", value);
    SoundMgr::Instance().SetTheSoundEffectValue(value);
    SetSoundOn(value > 0);
}

// ---- language ----

static int LanguageOfDevice() {
    // Looked up once and kept for the whole run. It may be null, which leads to the fixed id
    // below.
    static const auto* language = L10Mgr::GetDeviceLanguageData();
    return language ? language->id : TableDataMgr::LanguageID_CN;
}

int SettingNewModel::CurrentLanguageId() {
    int chosen = Preferences::GetInt("CurrentLanguageId");
    // A stored id counts only if the table has a row for it.
    return TableDataMgr::GetSingle<LanguageTableData>(chosen) ? chosen : LanguageOfDevice();
}

void SettingNewModel::SetCurrentLanguageId(int id) {
    // Picking the device's language before any other stores nothing, so the choice goes on
    // following the device.
    if (id == CurrentLanguageId()) return;
    Preferences::SetInt("CurrentLanguageId", id);
    Preferences::Flush();
    // The id is stored by now, so whoever asks for the current language during the update gets the
    // new one.
    TextExpansion::UpdateAllText();
}

const LanguageTableData* SettingNewModel::CurrentLanguage() {
    return TableDataMgr::GetSingle<LanguageTableData>(CurrentLanguageId());
}

// ---- the account ----

int SettingNewModel::RenamePrice() { return ConstValue(1001); }

void SettingNewModel::UpdateNickName(const std::string& newNickName) {
    auto& account = PlayerModel::AccountData();
    // Free renames are used up first: with 1 left the count drops to 0 and no banknotes are taken.
    if (account.freerenamecount() > 0) {
        account.set_freerenamecount(account.freerenamecount() - 1);
    } else {
        // Leaves before anything is changed, the name included.
        if (!PlayerModel::PlayerAttributeGreaterThan(gameNetworkData::Banknote, RenamePrice())) return;
        PlayerModel::ModifyPlayerAttribute(gameNetworkData::Banknote, -RenamePrice());
    }
    PlayerModel::ModifyNickName(newNickName);
}

bool SettingNewModel::SendExchangeCode(const std::string& code) {
    if (!CanAskServer()) return false;
    gameNetwork::SendExchangeCode request;
    request.set_exchangecode(code);
    GameNetMgr::Send(cmd::SendExchangeCode, &request, &OnSendExchangeCodeResponse);
    return true;
}

void SettingNewModel::OnSendExchangeCodeResponse(InteractiveData& data) {
    // A refusal is dealt with here; those who wait for the event hear only of success.
    HasAgreed(data) ? Event_ExchangeCodeFinish.Raise() : TellRefusal(data.responseCode);
}

}
