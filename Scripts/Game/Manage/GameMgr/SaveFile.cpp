#include "Scripts/Game/Manage/GameMgr/SaveFile.h"

#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Util/Debug.h"

#include <system_error>

using namespace OrbFramework;
using Engine::Files;
namespace fs = std::filesystem;

namespace Game {

fs::path SaveFile::PathOf(int userId) const {
    fs::path folder = Engine::App::DataFolder() / "Saves";
    Files::EnsureFolder(folder);
    return folder / (name + "_" + std::to_string(userId) + ".sv");
}

bool SaveFile::Load(int userId, Protocol::Record& record) const {
    fs::path file = PathOf(userId);
    Debug::Log("Load save file path: " + file.string());
    auto bytes = Files::Read(file);
    if (!bytes) return false;
    try {
        if (bytes->empty()) throw Protocol::DecodeError("it is empty");
        Protocol::Decode(*bytes, record);
        return true;
    } catch (const Protocol::DecodeError& error) {
        Debug::LogError("The save file " + file.string() + " is damaged: " + error.what());
        PutAside(file);
        return false;
    }
}

void SaveFile::PutAside(const fs::path& file) {
    fs::path place = file.string() + ".bad";
    for (int copy = 2; fs::exists(place); copy++) place = file.string() + "." + std::to_string(copy) + ".bad";
    fs::rename(file, place);
    Debug::LogError("It is kept as " + place.filename().string());
}

bool SaveFile::IsChanged(int userId, const Protocol::Record& record) const {
    return written.empty() || userId != writtenUserId || Protocol::Encode(record) != written;
}

bool SaveFile::Write(int userId, const Protocol::Record& record) {
    std::string bytes = Protocol::Encode(record);
    try {
        Files::Replace(PathOf(userId), bytes);
    } catch (const std::system_error& error) {
        Debug::LogError(name + " can't be saved: " + error.what());
        return false;
    }
    written = std::move(bytes);
    writtenUserId = userId;
    return true;
}

}
