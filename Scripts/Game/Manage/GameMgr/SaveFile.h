#pragma once

#include "Protocol/Encoding.h"

#include <filesystem>
#include <string>
#include <string_view>

namespace Game {

// One of a player's records on the disk: Saves/GameData_1234.sv holds its encoding and nothing else. Whatever happens
// while it is written, a reader finds the last record or the one before.
class SaveFile {
public:
    explicit SaveFile(std::string_view recordName) : name(recordName) {}

    // False when the player has none yet. A damaged file is put aside, so that nothing overwrites it, and counts as
    // none.
    bool Load(int userId, Protocol::Record& record) const;

    // Whether it differs from what was last written; before that it always does.
    bool IsChanged(int userId, const Protocol::Record& record) const;
    // False, with an error line, when the disk doesn't take it: the record then still counts as changed.
    bool Write(int userId, const Protocol::Record& record);

private:
    std::filesystem::path PathOf(int userId) const;
    static void PutAside(const std::filesystem::path& file);

    std::string name;
    int writtenUserId = 0;
    std::string written;  // empty until the first write: no record of ours is
};

}
