#pragma once

#include "Engine/Device/Device.h"
#include "Engine/Device/FolderLock.h"

#include <filesystem>
#include <functional>
#include <optional>

namespace Game {

// Engine and game from start to end, whoever shows them. The clock and chance are the host's to set before.
class Program {
public:
    // `detect` is asked once the data folder stands. Throws FolderInUse while another game plays with this folder, and
    // std::system_error when the folder can't be used.
    Program(const std::filesystem::path& dataFolder, const std::function<Engine::DeviceInfo()>& detect);
    // Tells the game that it ends and saves what is not on the disk yet.
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    // The game goes to the background: it hears of it, and the system may end it there at any moment.
    static void Pause();
    static void Resume();

private:
    std::optional<Engine::FolderLock> lock;  // on the data folder
};

}
