#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

namespace Engine {

// Zip archives. What goes wrong throws std::runtime_error with the archive's path.
class Archive {
public:
    // Writes every file below the folder, replacing what is there. An archive with an entry that would land elsewhere
    // is refused whole; unpacking ends with an error when its files hold more than this many bytes together.
    static void Unpack(const std::filesystem::path& archive, const std::filesystem::path& folder,
                       int64_t largestContent = 1 << 30);

    struct Entry {
        std::filesystem::path file;
        std::string name;  // inside the archive, "folder/file.txt"
    };
    // A new archive; one of this name must not exist.
    static void Pack(const std::filesystem::path& archive, const std::vector<Entry>& entries);
};

}
