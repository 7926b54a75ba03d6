/*
 * Reads, writes and lists files through POSIX calls and std::filesystem, turning failures into
 * std::system_error with the path. Descriptor owns an open file and does the reading, writing and
 * syncing for the functions below. Replace builds on it: it writes a neighbouring file, syncs it
 * and renames it over the old one.
 */
#include "Engine/Device/Files.h"

#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <fnmatch.h>
#include <system_error>
#include <unistd.h>

namespace fs = std::filesystem;

namespace Engine {

namespace {

// Reads errno, so it must be called before anything else can change it.
[[noreturn]] void Fail(std::string_view what, const fs::path& path) {
    throw std::system_error(errno, std::generic_category(), std::string(what) + " " + path.string());
}

// An open file that closes itself.
class Descriptor {
public:
    // A failed open doesn't throw here: Files::Read still has to tell a missing file from other
    // errors by errno.
    Descriptor(const fs::path& path, int flags) : path(path), number(open(path.c_str(), flags | O_CLOEXEC, 0644)) {}
    ~Descriptor() {
        if (IsOpen()) close(number);
    }
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;

    bool IsOpen() const { return number >= 0; }

    std::string Read() const {
        std::string content;
        char block[1 << 16];
        // Zero means the end of the file. An error is -1 and so enters the loop, where an
        // interrupted call is repeated and others throw.
        while (ssize_t count = read(number, block, sizeof block)) {
            if (count > 0)
                content.append(block, static_cast<size_t>(count));
            else if (errno != EINTR)
                Fail("can't read", path);
        }
        return content;
    }

    void Write(std::string_view content) const {
        if (!IsOpen()) Fail("can't open", path);
        while (!content.empty()) {
            // The system may take fewer bytes than offered; the rest is offered again.
            ssize_t count = write(number, content.data(), content.size());
            if (count >= 0)
                content.remove_prefix(static_cast<size_t>(count));
            else if (errno != EINTR)
                Fail("can't write", path);
        }
    }

    void Sync() const {
        if (fsync(number) != 0) Fail("can't save", path);
    }

private:
    fs::path path;
    int number;
};

template <class Iterator>
void Collect(const fs::path& folder, const std::string& pattern, std::vector<fs::path>& found) {
    for (const auto& entry : Iterator(folder))
        if (entry.is_regular_file() && fnmatch(pattern.c_str(), entry.path().filename().c_str(), 0) == 0)
            found.push_back(entry.path());
}

}

void Files::EnsureFolder(const fs::path& folder) { fs::create_directories(folder); }

std::optional<std::string> Files::Read(const fs::path& file) {
    Descriptor descriptor(file, O_RDONLY);
    if (descriptor.IsOpen()) return descriptor.Read();
    // ENOTDIR means that a parent in the path is itself a file, so there can be no such file
    // either.
    if (errno == ENOENT || errno == ENOTDIR) return std::nullopt;
    Fail("can't open", file);
}

void Files::Replace(const fs::path& file, std::string_view content) {
    // In the same folder, because a rename replaces atomically only within one file system.
    fs::path fresh = file.string() + ".new";
    try {
        Descriptor descriptor(fresh, O_WRONLY | O_CREAT | O_TRUNC);
        descriptor.Write(content);
        // Must come before the rename; otherwise a power cut could leave the name pointing at
        // content that never reached the disk.
        descriptor.Sync();
        fs::rename(fresh, file);
    } catch (...) {
        std::error_code ignored;
        // Takes an error code so that a failed removal doesn't displace the exception being passed
        // on.
        fs::remove(fresh, ignored);
        throw;
    }
    // The rename is an entry in the folder, which needs a sync of its own to last. A bare file
    // name has no parent, so the current folder stands for it.
    Descriptor folder(file.has_parent_path() ? file.parent_path() : ".", O_RDONLY | O_DIRECTORY);
    if (folder.IsOpen()) folder.Sync();
}

void Files::Append(const fs::path& file, std::string_view content) {
    // The temporary closes the file at the end of the statement. Unlike Replace, this doesn't
    // sync.
    Descriptor(file, O_WRONLY | O_CREAT | O_APPEND).Write(content);
}

std::vector<fs::path> Files::List(const fs::path& folder, const std::string& pattern, bool isRecursive) {
    std::vector<fs::path> found;
    if (!fs::is_directory(folder)) return found;
    if (isRecursive)
        Collect<fs::recursive_directory_iterator>(folder, pattern, found);
    else
        Collect<fs::directory_iterator>(folder, pattern, found);
    // Directory iterators promise no order.
    std::sort(found.begin(), found.end());
    return found;
}

void Files::Delete(const fs::path& path) { fs::remove_all(path); }

bool Files::StaysInside(const std::filesystem::path& name) {
    // Judged by the text alone: "a/../b" becomes "b" and passes, "a/../../b" becomes "../b" and is
    // refused.
    std::filesystem::path plain = name.lexically_normal();
    return !name.is_absolute() && name.string().find('\\') == std::string::npos && !plain.empty() &&
           *plain.begin() != "..";
}

int64_t Files::Size(const fs::path& file) {
    std::error_code error;
    auto size = fs::file_size(file, error);
    return error ? 0 : static_cast<int64_t>(size);
}

}
