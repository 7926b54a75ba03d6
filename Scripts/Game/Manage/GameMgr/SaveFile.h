#pragma once

#include "Protocol/Encoding.h"

#include <filesystem>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Game {

// A record is lost to the game, with its copy. The damaged files are kept in the folder, with the ending ".bad".
struct SaveDamaged : std::runtime_error {
    explicit SaveDamaged(std::filesystem::path folder)
        : runtime_error("a save is damaged"), folder(std::move(folder)) {}
    std::filesystem::path folder;
};

// One of a player's records on the disk: Saves/GameData_1234.sv holds its encoding and nothing else. Whatever happens
// while it is written, a reader finds the last record or the one before. What the disk refuses is kept here until it
// can be written, and read in place of the older file.
class SaveFile {
public:
    explicit SaveFile(std::string_view recordName) : name(recordName) {}

    // False when the player has none yet. A damaged file, or one that was cut, is put aside, so that nothing overwrites
    // it, and its copy is read; without one SaveDamaged tells so, and from then on the player has none. Throws
    // std::system_error when the disk doesn't give it.
    bool Load(int userId, Protocol::Record& record) const;
    // Whether the player has one, be it damaged.
    bool Exists(int userId) const;

    // Whether it differs from what was last written; before that it always does.
    bool IsChanged(int userId, const Protocol::Record& record) const;
    // False, with an error line, when the disk doesn't take it: the record then still counts as changed.
    bool Write(int userId, const Protocol::Record& record);
    // Tries again, whoever plays by now. True when nothing is left.
    bool WriteRefused();

private:
    bool WriteBytes(int userId, std::string bytes);
    std::filesystem::path PathOf(int userId) const;
    bool LoadCopy(int userId, Protocol::Record& record) const;
    static std::filesystem::path CopyOf(const std::filesystem::path& file);
    static void CheckWhole(const std::string& bytes, const std::filesystem::path& copy);
    static void PutAside(const std::filesystem::path& file);

    std::string name;
    int writtenUserId = 0;
    std::string written;                 // empty until the first write: no record of ours is
    std::map<int, std::string> refused;  // by user
};

}
