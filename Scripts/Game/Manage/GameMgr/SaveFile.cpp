#include "Scripts/Game/Manage/GameMgr/SaveFile.h"

#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Util/Debug.h"

#include <google/protobuf/unknown_field_set.h>
#include <system_error>

using namespace OrbFramework;
using Engine::Files;
namespace fs = std::filesystem;

namespace Game {

fs::path SaveFile::PathOf(int userId) const {
    return Engine::App::DataFolder() / "Saves" / (name + "_" + std::to_string(userId) + ".sv");
}

fs::path SaveFile::CopyOf(const fs::path& file) { return file.string() + ".copy"; }

// A record that was cut between two fields reads as a whole one: only its copy tells.
void SaveFile::CheckWhole(const std::string& bytes, const fs::path& copy) {
    if (bytes.empty()) throw Protocol::DecodeError("it is empty");
    auto other = Files::Read(copy);
    if (other && other->size() > bytes.size() && other->starts_with(bytes)) throw Protocol::DecodeError("it was cut");
}

// Another record's bytes can be read as well. What has the number of a field but another type then lies among the
// fields that no schema knows, which do no harm.
static void CheckOwn(const Protocol::Record& record) {
    const auto& unknown = record.GetReflection()->GetUnknownFields(record);
    for (int i = 0; i < unknown.field_count(); i++)
        if (record.GetDescriptor()->FindFieldByNumber(unknown.field(i).number()))
            throw Protocol::DecodeError("it holds another record");
}

bool SaveFile::Load(int userId, Protocol::Record& record) const {
    if (auto newest = refused.find(userId); newest != refused.end()) {
        Protocol::Decode(newest->second, record);
        return true;
    }
    fs::path file = PathOf(userId), copy = CopyOf(file);
    Debug::Log("Load save file path: " + file.string());
    auto bytes = Files::Read(file);
    if (!bytes) return LoadCopy(userId, record);
    try {
        CheckWhole(*bytes, copy);
        Protocol::Decode(*bytes, record);
        CheckOwn(record);
        return true;
    } catch (const Protocol::DecodeError& error) {
        Debug::LogError("The save file " + file.string() + " is damaged: " + error.what());
        PutAside(file);
        if (!fs::exists(copy)) throw SaveDamaged(file.parent_path());
    }
    return LoadCopy(userId, record);
}

bool SaveFile::Exists(int userId) const {
    const fs::path file = PathOf(userId);
    return refused.contains(userId) || fs::exists(file) || fs::exists(CopyOf(file));
}

// In the place of a file that is damaged. Who ended the game just then finds only the copy.
bool SaveFile::LoadCopy(int userId, Protocol::Record& record) const {
    fs::path file = PathOf(userId), copy = CopyOf(file);
    if (!fs::exists(copy)) return false;
    fs::rename(copy, file);
    return Load(userId, record);
}

void SaveFile::PutAside(const fs::path& file) {
    fs::path place = file.string() + ".bad";
    for (int copy = 2; fs::exists(place); copy++) place = file.string() + "." + std::to_string(copy) + ".bad";
    fs::rename(file, place);
    Debug::LogError("It is kept as " + place.filename().string());
}

bool SaveFile::IsChanged(int userId, const Protocol::Record& record) const {
    return written.empty() || userId != writtenUserId || refused.contains(userId) ||
           Protocol::Encode(record) != written;
}

bool SaveFile::Write(int userId, const Protocol::Record& record) {
    return WriteBytes(userId, Protocol::Encode(record));
}

bool SaveFile::WriteRefused() {
    while (!refused.empty()) {
        auto [userId, bytes] = *refused.begin();
        if (!WriteBytes(userId, std::move(bytes))) return false;
    }
    return true;
}

bool SaveFile::WriteBytes(int userId, std::string bytes) {
    fs::path file = PathOf(userId);
    try {
        Files::EnsureFolder(file.parent_path());
        Files::Replace(file, bytes);
    } catch (const std::system_error& error) {
        Debug::LogError(name + " can't be saved: " + error.what());
        refused[userId] = std::move(bytes);
        return false;
    }
    refused.erase(userId);
    std::error_code ignored;  // a copy that is missing or incomplete does no harm
    fs::copy_file(file, CopyOf(file), fs::copy_options::overwrite_existing, ignored);
    written = std::move(bytes);
    writtenUserId = userId;
    return true;
}

}
