/*
 * Keeps one folder path for the whole process, under the system's temporary directory until
 * SetDataFolder replaces it.
 */
#include "OrbFramework/Util/DataFolder.h"

namespace OrbFramework {

static std::filesystem::path& Chosen() {
    static std::filesystem::path folder = std::filesystem::temp_directory_path() / "LanternWatch";
    return folder;
}

std::filesystem::path DataFolder() { return Chosen(); }
void SetDataFolder(std::filesystem::path folder) { Chosen() = std::move(folder); }

}
