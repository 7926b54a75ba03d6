#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Files of the player's device. What can't be done throws std::system_error with the path; nothing fails silently.
class Files {
public:
    static void EnsureFolder(const std::filesystem::path& folder);
    // The whole file; none when there is no such.
    static std::optional<std::string> Read(const std::filesystem::path& file);
    // All or nothing: whoever reads finds the old content or the new one, also after a crash or a power cut.
    static void Replace(const std::filesystem::path& file, std::string_view content);
    static void Append(const std::filesystem::path& file, std::string_view content);
    // The files whose names match a pattern like "*.zip", sorted. A missing folder has none.
    static std::vector<std::filesystem::path> List(const std::filesystem::path& folder,
                                                   const std::string& pattern = "*", bool isRecursive = false);
    // A file, or a folder with all in it; without complaint when there is none.
    static void Delete(const std::filesystem::path& path);
    // Whether a name from outside, joined to a folder, names something in that folder.
    static bool StaysInside(const std::filesystem::path& name);
    // Bytes; 0 when there is no such file.
    static int64_t Size(const std::filesystem::path& file);
};

}
