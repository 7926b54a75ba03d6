#pragma once

#include <filesystem>

namespace OrbFramework {

// Where the game keeps what it writes: logs, databases, downloaded packages.
std::filesystem::path DataFolder();
// Tests and tools write elsewhere.
void SetDataFolder(std::filesystem::path folder);

}
