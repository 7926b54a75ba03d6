/*
 * Keeps the player's local data in Preferences, in two ways. Most entries pass through
 * SaveStringValue and LoadStringValue, which encrypt both name and value and flush at once;
 * numbers, lists and JSON records are turned into text on top of them. The map, box and mail
 * entries go to Preferences directly, under plain names and without a flush. Entries of one
 * account carry the user id in their name, so GameLink::GetUserId must answer before they are
 * used.
 */
#include "OrbFramework/Util/PlayerProfile.h"

#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/DesCipher.h"
#include "OrbFramework/Util/EnumText.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/WithoutSecrets.h"

using Engine::Preferences;

namespace OrbFramework {

// These names are part of the stored format: after a change, the old entries are no longer found.
constexpr std::string_view accountDataKey = "PlayerAccountData";
constexpr std::string_view versionKey = "Version";
constexpr std::string_view accountConfigKey = "DebugAccountConfig";

// Built at the first call, so it doesn't depend on the order in which static objects of other
// files are set up.
static const DesCipher& Cipher() {
    static const DesCipher cipher(PROFILE_KEY, PROFILE_VECTOR);  // settings of the build
    return cipher;
}

std::string PlayerProfile::EncryptString(std::string_view text) { return Cipher().Encrypt(text); }
std::optional<std::string> PlayerProfile::DecryptString(std::string_view text) { return Cipher().Decrypt(text); }

// A value carries the name of its entry, so that it can't be moved to another one.
static std::string Prefix(std::string_view key) { return std::string(key) + "@"; }

void PlayerProfile::SaveStringValue(std::string_view key, std::string_view finalValue) {
    Preferences::SetText(EncryptString(key), EncryptString(Prefix(key).append(finalValue)));
    Preferences::Flush();
}

std::string PlayerProfile::LoadStringValue(std::string_view key) {
    std::string stored = Preferences::GetText(EncryptString(key));
    // A saved empty value still holds its prefix, so empty stored text means that there is no
    // entry.
    if (stored.empty()) return "";
    auto content = DecryptString(stored);
    std::string prefix = Prefix(key);
    // Text that can't be decrypted or belongs to another entry reads as "", just like a missing
    // one. Callers can't tell these cases apart.
    return content && content->starts_with(prefix) ? content->substr(prefix.size()) : "";
}

void PlayerProfile::SaveLongValue(std::string_view key, int64_t value) { SaveStringValue(key, std::to_string(value)); }

template <class Number>
static Number LoadNumber(std::string_view key, Number defaultValue) {
    // The whole text must fit the type: a stored 3000000000 is no int, so LoadIntValue treats it
    // as unreadable.
    if (auto value = ParseNumber<Number>(PlayerProfile::LoadStringValue(key))) return *value;
    // Loading writes too: a missing or unreadable entry is replaced by the default, and HasKey
    // finds it from then on.
    PlayerProfile::SaveLongValue(key, defaultValue);
    return defaultValue;
}

int PlayerProfile::LoadIntValue(std::string_view key, int defaultValue) { return LoadNumber(key, defaultValue); }
int64_t PlayerProfile::LoadLongValue(std::string_view key, int64_t defaultValue) {
    return LoadNumber(key, defaultValue);
}

void PlayerProfile::SaveListValue(std::string_view key, const std::vector<int>& values) {
    SaveStringValue(key, JsonHelper::Write(values));
}

std::vector<int> PlayerProfile::LoadListValue(std::string_view key) {
    // Missing and broken lists both come back empty; the stored entry isn't touched.
    return JsonHelper::Read<std::vector<int>>(LoadStringValue(key)).value_or(std::vector<int>());
}

bool PlayerProfile::HasKey(std::string_view key) { return Preferences::Has(EncryptString(key)); }

void PlayerProfile::DeleteKey(std::string_view key) {
    Preferences::Delete(EncryptString(key));
    Preferences::Flush();
}

void PlayerProfile::DeleteAll() {
    Preferences::DeleteAll();
    Preferences::Flush();
}

void PlayerProfile::SaveAll() { Preferences::Flush(); }

std::string PlayerProfile::GetHaveAccountKey(HaveAccountKey key) {
    // For user 7 this gives names like "MapGridData_7". The enumerator's name is part of the
    // stored key, so renaming one cuts off its old entries. While no user id is known the suffix
    // is 0.
    return Format("{0}_{1}", key, GameLink::GetUserId());
}

void PlayerProfile::DeleteAccountAssociation() {
    // Goes by the current user id, so it has to run before that id changes.
    for (HaveAccountKey key : EnumValues<HaveAccountKey>())
        if (std::string name = GetHaveAccountKey(key); HasKey(name)) DeleteKey(name);
}

void PlayerProfile::SaveAccountData(const PlayerAccountData& account) {
    SaveStringValue(accountDataKey, JsonHelper::Write(account));
}

PlayerAccountData PlayerProfile::LoadAccountData() {
    std::string text = LoadStringValue(accountDataKey);
    if (text.empty()) {
        Debug::LogI("获取账号数据为空");
        return {};
    }
    std::string problem;
    auto account = JsonHelper::Read<PlayerAccountData>(text, &problem);
    // A record that can't be read is logged and answered with a default account, but stays stored,
    // unlike in LoadAccountConfig.
    if (!account) {
        Debug::LogE("获取的账号数据在反序列化时出现异常：" + problem);
        return {};
    }
    // Passed as a function, so the text is built only when the log asks for it, and only what
    // WithoutSecrets returns gets there.
    Debug::LogI([&] { return "从偏好中获取账号数据为：" + WithoutSecrets(text); });
    return *account;
}

void PlayerProfile::DeleteAccountData() { DeleteKey(accountDataKey); }

void PlayerProfile::SaveVersion(std::string_view version) { SaveStringValue(versionKey, version); }
std::string PlayerProfile::LoadVersion() { return LoadStringValue(versionKey); }

void PlayerProfile::SaveAccountConfig(const DebugAccountConfig& config) {
    SaveStringValue(accountConfigKey, JsonHelper::Write(config));
}

DebugAccountConfig PlayerProfile::LoadAccountConfig() {
    std::string text = LoadStringValue(accountConfigKey);
    if (text.empty()) return {};
    auto config = JsonHelper::Read<DebugAccountConfig>(text);
    // Removes the broken record, so the next load finds no entry instead of failing again.
    if (!config) DeleteKey(accountConfigKey);
    return config.value_or(DebugAccountConfig());
}

void PlayerProfile::SaveFirstGameAnlysis(const std::vector<int>& eventIds) {
    SaveListValue(GetHaveAccountKey(HaveAccountKey::GameAnlysis), eventIds);
}
std::vector<int> PlayerProfile::LoadFirstGameAnlysis() {
    return LoadListValue(GetHaveAccountKey(HaveAccountKey::GameAnlysis));
}

// Kept under its plain name, so HasKey and DeleteKey, which encrypt the name, don't address this
// entry. The flush is left to SaveAll or to the next method that flushes.
void PlayerProfile::SaveMapGridData(std::string_view cells) {
    Preferences::SetText(GetHaveAccountKey(HaveAccountKey::MapGridData), cells);
}
std::string PlayerProfile::LoadMapGridData() {
    return Preferences::GetText(GetHaveAccountKey(HaveAccountKey::MapGridData));
}
void PlayerProfile::SaveGridMapBoxProgress(int progress) {
    Preferences::SetInt(GetHaveAccountKey(HaveAccountKey::GridMapBoxProgress), progress);
}
int PlayerProfile::LoadGridMapBoxProgress() {
    return Preferences::GetInt(GetHaveAccountKey(HaveAccountKey::GridMapBoxProgress));
}
void PlayerProfile::SaveGridMapBoxStageCount(int count) {
    Preferences::SetInt(GetHaveAccountKey(HaveAccountKey::GridMapBoxStageCount), count);
}
int PlayerProfile::LoadGridMapBoxStageCount() {
    return Preferences::GetInt(GetHaveAccountKey(HaveAccountKey::GridMapBoxStageCount));
}
void PlayerProfile::SaveMailData(std::string_view mails) {
    Preferences::SetText(GetHaveAccountKey(HaveAccountKey::MailCacheData), mails);
}
std::string PlayerProfile::LoadMailData() {
    return Preferences::GetText(GetHaveAccountKey(HaveAccountKey::MailCacheData));
}

}
