/*
 * Unpacks an archive into a temporary folder of its own and opens that folder for the asset search
 * as long as the package lives. The list of open packages owns them: Open adds one after unpacking
 * has succeeded, Close erases it, and the destructor takes the folder out of the search and
 * deletes it.
 */
#include "Engine/Assets/AssetPackage.h"

#include "Engine/Assets/Archive.h"
#include "Engine/Assets/Assets.h"
#include "Engine/Core/Log.h"

#include <memory>
#include <unistd.h>
#include <vector>

namespace fs = std::filesystem;

namespace Engine {

static std::vector<std::unique_ptr<AssetPackage>> openPackages;

AssetPackage::AssetPackage(fs::path unpacked) : folder(std::move(unpacked)) { Assets::OpenFolder(folder); }

AssetPackage::~AssetPackage() {
    Assets::CloseFolder(folder, keepAssets);
    std::error_code ignored;
    fs::remove_all(folder, ignored);
}

AssetPackage* AssetPackage::Open(const fs::path& file) {
    std::string folder = (fs::temp_directory_path() / "AssetPackage-XXXXXX").string();
    // Replaces the X's in place, so the string holds the real folder name from here on.
    if (!mkdtemp(folder.data())) {
        Log::Error("no folder for asset packages: " + folder);
        return nullptr;
    }
    try {
        Archive::Unpack(file, folder);
    } catch (const std::exception& error) {
        Log::Error(error.what());
        std::error_code ignored;
        // Unpacking may have stopped halfway, and no package exists yet whose destructor would
        // clear this up.
        fs::remove_all(folder, ignored);
        return nullptr;
    }
    openPackages.emplace_back(new AssetPackage(folder));
    return openPackages.back().get();
}

// The flag has to be set before the erase, because that destroys the package and its destructor
// reads the flag. The reference is dead afterwards.
void AssetPackage::Close(AssetPackage& package, bool keepAssets) {
    package.keepAssets = keepAssets;
    std::erase_if(openPackages, [&](const auto& entry) { return entry.get() == &package; });
}

}
