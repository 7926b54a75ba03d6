/*
 * Packs single files or the matching files of a directory into zip archives. The public methods
 * work out the archive's path and run the packing inside Try, which turns an exception into a log
 * line and false. Callers therefore see a failure as an empty path or list, and CompressDirectory
 * shows it only in the log.
 */
#include "OrbFramework/Util/Toolbox/CompressUtil.h"

#include "Engine/Assets/Archive.h"
#include "Engine/Device/Files.h"
#include "Engine/Run/Clock.h"
#include "OrbFramework/Util/Debug.h"

namespace OrbFramework {

using Path = CompressUtil::Path;

static const Debug logger("CompressUtil");

// Runs the work; gives whether it succeeded.
template <class Work>
static bool Try(std::string_view what, const Path& path, Work work) {
    // Only exceptions derived from std::exception are caught; others pass on to the caller.
    try {
        work();
        return true;
    } catch (const std::exception& error) {
        logger.E(Format("{0}{1}时发生异常:{2}", what, path.string(), error.what()));
        return false;
    }
}

static void Pack(const Path& file, const std::string& name, const Path& archive) {
    int64_t start = Engine::Clock::MonotonicMilliseconds();
    Engine::Archive::Pack(archive, {{file, name}});
    // Not reached when packing throws, so the time is logged for finished archives only.
    logger.D(Format("压缩文件{0}用时{1}ms", file.string(), Engine::Clock::MonotonicMilliseconds() - start));
}

Path CompressUtil::CompressFile(const Path& filePath, const Path& zipSaveFolder) {
    Path folder = zipSaveFolder.empty() ? filePath.parent_path() : zipSaveFolder;
    // Without a folder the archive goes next to the file. Only the last extension is replaced:
    // "a.tar.gz" becomes "a.tar.zip".
    Path archive = folder / filePath.stem().concat(".zip");
    return Try("压缩文件", filePath, [&] { Pack(filePath, filePath.filename(), archive); }) ? archive : Path();
}

std::vector<Path> CompressUtil::CompressDirectoryToSeperateZip(const Path& directoryPath,
                                                               const std::string& searchPattern,
                                                               const std::string& zipFileNamePrefix) {
    std::vector<Path> archives;
    bool isDone = Try("压缩目录", directoryPath, [&] {
        for (const Path& file : Engine::Files::List(directoryPath, searchPattern)) {
            // With the prefix "old_", "a.txt" goes into "old_a.zip" under the entry name
            // "old_a.txt".
            archives.push_back(directoryPath / (zipFileNamePrefix + file.stem().string() + ".zip"));
            Pack(file, zipFileNamePrefix + file.filename().string(), archives.back());
        }
    });
    // All or nothing: one failure empties the list and ends the loop, though archives finished
    // before it stay on the disk.
    return isDone ? archives : std::vector<Path>();
}

void CompressUtil::CompressDirectory(const Path& directoryPath, const std::string& searchPattern) {
    Try("压缩目录", directoryPath, [&] {
        // A path with a slash at its end has no file name. Its parent is the same folder without
        // the slash, so "logs/" leads to "logs.zip" beside the folder and not to "logs/.zip" in
        // it.
        Path folder = directoryPath.has_filename() ? directoryPath : directoryPath.parent_path();
        Path archive = Path(folder).concat(".zip");
        std::vector<Engine::Archive::Entry> entries;
        // Each file is stored by its bare name under the folder's name plus "Temp": "logs/a.txt"
        // becomes "logsTemp/a.txt".
        for (const Path& file : Engine::Files::List(folder, searchPattern))
            entries.push_back({file, folder.filename().string() + "Temp/" + file.filename().string()});
        // The earlier archive is gone from here on, even if packing then fails. A failure while
        // listing the files still leaves it in place.
        Engine::Files::Delete(archive);
        Engine::Archive::Pack(archive, entries);
        logger.I(Format("{0}内容压缩至{1}", directoryPath.string(), archive.string()));
    });
}

}
