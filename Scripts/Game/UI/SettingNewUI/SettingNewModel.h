#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <string>

namespace OrbFramework {
struct InteractiveData;
struct LanguageTableData;
}

namespace Game {

// What the player has chosen for this device: music, sounds, language. It takes effect at once and is kept for the next
// start.
class SettingNewModel : public OrbFramework::IModel {
public:
    // Before the first music.
    void Initialize() override { LoadSettings(); }
    void InitializeGameData() override;

    static bool MusicIsOn() { return musicIsOn; }
    static bool SoundIsOn() { return soundIsOn; }
    static bool HighFrameOn() { return highFrameOn; }
    static void SetMusicOn(bool isOn);
    static void SetSoundOn(bool isOn);
    static void SetHighFrameOn(bool isOn);

    // From 0 to 1. Silence switches music or sounds off, any other volume on.
    static float MusicValue() { return musicValue; }
    static float SoundValue() { return soundValue; }
    static void SetMusicValue(float value);
    static void SetSoundValue(float value);

    // A row of the Language table: until the player chooses one, that of the device. All texts follow a change.
    static int CurrentLanguageId();
    static void SetCurrentLanguageId(int id);
    static const OrbFramework::LanguageTableData* CurrentLanguage();

    // Avatars that can be chosen: 1 to this one.
    static int HeadIconCount() { return headIconCount; }
    // Free as often as the account says, then for banknotes; nothing happens when they don't suffice.
    static void UpdateNickName(const std::string& newNickName);
    static int RenamePrice();

    // False without a connection.
    static bool SendExchangeCode(const std::string& code);
    static inline Engine::Event<> Event_ExchangeCodeFinish;  // the server has accepted it

private:
    static void LoadSettings();
    static void OnSendExchangeCodeResponse(OrbFramework::InteractiveData& data);

    static inline bool musicIsOn = true, soundIsOn = true, highFrameOn = true;
    static inline float musicValue = 1, soundValue = 1;
    static inline int headIconCount = 0;
};

}
