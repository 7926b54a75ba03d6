/*
 * Holds an flock on a file named "lock" in the folder for as long as the object lives. Closing the
 * descriptor releases it; the file itself stays.
 */
#include "Engine/Device/FolderLock.h"

#include "Engine/Device/Files.h"

#include <cerrno>
#include <fcntl.h>
#include <sys/file.h>
#include <system_error>
#include <unistd.h>

namespace Engine {

FolderLock::FolderLock(const std::filesystem::path& folder) {
    Files::EnsureFolder(folder);
    std::filesystem::path path = folder / "lock";
    file = open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file < 0) throw std::system_error(errno, std::generic_category(), "can't open " + path.string());
    // A disk that knows no locks doesn't keep anybody from playing.
    if (flock(file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;
    // A constructor that throws gets no destructor call, so the file is closed here.
    close(file);
    throw FolderInUse(folder.string() + " is in use by another program");
}

FolderLock::~FolderLock() { close(file); }

}
