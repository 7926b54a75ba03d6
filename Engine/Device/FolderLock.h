#pragma once

#include <filesystem>
#include <stdexcept>

namespace Engine {

struct FolderInUse : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Keeps other programs that ask for the same lock out of a folder, which it makes when there is none. However the
// program ends, its lock ends with it.
class FolderLock {
public:
    // Throws FolderInUse when another program has it, std::system_error when the folder can't be used at all.
    explicit FolderLock(const std::filesystem::path& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

private:
    int file;
};

}
