#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace OrbFramework {

// Makes zip archives. What goes wrong is logged and gives an empty result.
class CompressUtil {
public:
    using Path = std::filesystem::path;
    // "name.zip" with one file, in the given folder or beside the file. Gives its path.
    static Path CompressFile(const Path& filePath, const Path& zipSaveFolder = {});
    // An archive for each matching file of the folder, inside it; the prefix goes before their names.
    static std::vector<Path> CompressDirectoryToSeperateZip(const Path& directoryPath, const std::string& searchPattern,
                                                            const std::string& zipFileNamePrefix);
    // One archive for all, beside the folder; replaces an older one.
    static void CompressDirectory(const Path& directoryPath, const std::string& searchPattern);
};

}
