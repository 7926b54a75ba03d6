/*
 * Finds content files by name, reads them through the reader registered for their type and keeps
 * the results. Each Index lists the files of one opened folder or, as the last in the list, of the
 * game's own folders; searches go from front to back. Loaded assets are keyed by type and by the
 * address of their File, so an index must not be rescanned or erased before the entries that point
 * into it are gone.
 */
#include "Engine/Assets/Assets.h"

#include "Engine/Core/Log.h"

#include <algorithm>
#include <fstream>
#include <list>
#include <map>
#include <memory>
#include <set>
#include <sstream>
#include <typeindex>
#include <unordered_map>

namespace fs = std::filesystem;

namespace Engine {

namespace {

struct File {
    std::string file;
    std::string path;  // below its content folder, without the ending
    std::string ending;

    // With a pathStart of 14, "/game/Content/Atlas/Common/panel.svg" gives the path
    // "Atlas/Common/panel" and the ending ".svg". A dot in a folder's name or at the start of the
    // file's name begins no ending.
    File(std::string wholePath, size_t pathStart) : file(std::move(wholePath)) {
        size_t nameStart = file.rfind('/') + 1, dot = file.rfind('.');
        size_t end = dot == file.npos || dot <= nameStart ? file.size() : dot;
        path = file.substr(pathStart, end - pathStart);
        ending = file.substr(end);
    }
    std::string_view Name() const { return std::string_view(path).substr(path.rfind('/') + 1); }
    // By its whole path, or by an end of it.
    bool IsMeantBy(std::string_view name) const {
        if (!path.ends_with(name)) return false;
        // The end must start at a whole folder or file name: "Common/panel" means
        // "Atlas/Common/panel", but "mon/panel" doesn't.
        return path.size() == name.size() || path[path.size() - name.size() - 1] == '/';
    }
};

// All files below some folders. Every start of the program scans the whole content: this must be quick.
struct Index {
    std::vector<fs::path> folders;
    std::vector<File> files;
    // Keys and pointers both lead into `files`, which must not change once this is filled.
    std::unordered_map<std::string_view, std::vector<const File*>> byName;

    void Scan(std::vector<fs::path> newFolders) {
        folders = std::move(newFolders);
        byName.clear();
        files.clear();
        for (const auto& folder : folders) {
            if (!fs::exists(folder)) continue;
            // Joining with an empty name adds the closing slash, so paths start right behind it.
            size_t pathStart = (folder / "").string().size();
            for (const auto& entry :
                 fs::recursive_directory_iterator(folder, fs::directory_options::follow_directory_symlink))
                if (entry.is_regular_file()) files.emplace_back(entry.path().string(), pathStart);
        }
        // Directory order isn't defined; sorting lets an ambiguous name find the same file every
        // time. It has to come before byName is filled, since it moves the files.
        std::sort(files.begin(), files.end(), [](const File& a, const File& b) { return a.file < b.file; });
        for (const File& file : files) byName[file.Name()].push_back(&file);
    }

    // Looks up the last part of the name, then sifts the candidates by the rest of it and by
    // ending. A file whose whole path is the name wins at once; otherwise the first match in
    // sorted order is taken.
    const File* Find(const Assets::Kind& kind, std::string_view name) const {
        auto found = byName.find(name.substr(name.rfind('/') + 1));
        if (found == byName.end()) return nullptr;
        const File* match = nullptr;
        for (const File* file : found->second) {
            if (!file->IsMeantBy(name)) continue;
            if (std::find(kind.endings.begin(), kind.endings.end(), file->ending) == kind.endings.end()) continue;
            if (file->path == name) return file;
            if (match) Log::Warning("the asset name is ambiguous: " + std::string(name));
            match = match ? match : file;
        }
        return match;
    }
};

struct Library {
    std::list<Index> indices = std::list<Index>(1);  // the opened folders, newest first, then the game's own
    std::map<std::pair<std::type_index, const File*>, std::unique_ptr<Asset>> loaded;
    std::vector<std::unique_ptr<Asset>> kept;  // of folders that are closed
    std::unordered_map<std::type_index, Assets::Kind> kinds;

    // Built at first use, so kinds can be registered during static initialization, in whatever
    // order that happens.
    static Library& Get() {
        static Library& library = *new Library;  // assets outlive the program's other statics
        return library;
    }

    // The first index with a match decides, even if it matches only by an end of the path and a
    // later index holds the exact one.
    const File* Find(const Assets::Kind& kind, std::string_view name) const {
        for (const Index& index : indices)
            if (const File* file = index.Find(kind, name)) return file;
        return nullptr;
    }
};

}

void Assets::SetFolders(std::vector<fs::path> folders) {
    Library& library = Library::Get();
    // These entries point to files that the scan below frees. Opened folders are dropped too;
    // closing one of them later finds nothing and returns.
    library.loaded.clear();
    library.indices.resize(1);
    library.indices.back().Scan(std::move(folders));
}

void Assets::OpenFolder(const fs::path& folder) { Library::Get().indices.emplace_front().Scan({folder}); }

void Assets::CloseFolder(const fs::path& folder, bool keepAssets) {
    Library& library = Library::Get();
    // The last index is left out of the search: it is the game's own and can't be closed here.
    auto index = std::find_if(library.indices.begin(), std::prev(library.indices.end()),
                              [&](const Index& entry) { return entry.folders.front() == folder; });
    if (index == std::prev(library.indices.end())) return;
    for (auto entry = library.loaded.begin(); entry != library.loaded.end();) {
        const File* file = entry->first.second;
        bool isOfFolder =
            std::any_of(index->files.begin(), index->files.end(), [&](const File& f) { return &f == file; });
        // Kept assets move to a list without keys, so Load no longer finds them, but their
        // addresses stay valid.
        if (isOfFolder && keepAssets) library.kept.push_back(std::move(entry->second));
        entry = isOfFolder ? library.loaded.erase(entry) : std::next(entry);
    }
    library.indices.erase(index);
}

void Assets::Register(const std::type_info& cls, Kind kind) { Library::Get().kinds[cls] = std::move(kind); }

Asset* Assets::Load(const std::type_info& cls, std::string_view name) {
    Library& library = Library::Get();
    // Throws std::out_of_range for a type that was never registered.
    const Kind& kind = library.kinds.at(cls);
    const File* file = library.Find(kind, name);
    if (!file) return nullptr;

    // Listed before it is read: a broken one isn't tried again, and a template that names itself finds nothing.
    auto [entry, isNew] = library.loaded.try_emplace({std::type_index(cls), file});
    if (!isNew) return entry->second.get();
    std::string bareName(file->Name());
    // The reader may load further assets meanwhile; `entry` stays valid because inserting into a
    // std::map moves nothing.
    Asset* asset = kind.read(bareName, file->file);
    if (asset) {
        asset->name = bareName;
        asset->path = file->path;
    }
    entry->second.reset(asset);
    return asset;
}

// Only files directly in the folder count: "Atlas/Common/panel" is listed for "Atlas/Common", not
// for "Atlas". The set sorts the names and merges equal ones from several indices or with
// different endings.
std::vector<std::string> Assets::List(std::string_view folder) {
    std::set<std::string> names;
    for (const Index& index : Library::Get().indices)
        for (const File& file : index.files)
            if (size_t slash = file.path.rfind('/'); slash != file.path.npos && file.path.substr(0, slash) == folder)
                names.insert(file.path.substr(slash + 1));
    return {names.begin(), names.end()};
}

// Destroys the asset wherever it is held. With its entry gone, the next Load reads the file again.
void Assets::Unload(Asset& asset) {
    std::erase_if(Library::Get().loaded, [&](const auto& entry) { return entry.second.get() == &asset; });
    std::erase_if(Library::Get().kept, [&](const auto& entry) { return entry.get() == &asset; });
}

// The first folder where the file opens wins. An empty file gives an empty text, not none.
static std::optional<std::string> ReadFrom(const std::vector<fs::path>& folders, std::string_view path) {
    for (const auto& folder : folders) {
        std::ifstream stream(folder / path, std::ios::binary);
        if (!stream) continue;
        std::ostringstream text;
        text << stream.rdbuf();
        return text.str();
    }
    return std::nullopt;
}

std::optional<std::string> Assets::ReadFile(std::string_view path) {
    for (const Index& index : Library::Get().indices)
        if (auto text = ReadFrom(index.folders, path)) return text;
    return std::nullopt;
}

std::optional<std::string> Assets::ReadOwnFile(std::string_view path) {
    // Opened folders are put at the front, so the last index stays the game's own.
    return ReadFrom(Library::Get().indices.back().folders, path);
}

}
