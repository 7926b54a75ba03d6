/*
 * Finds a package by its file name without the extension and has its bundle loaded. Both loaders
 * in the header go through Open, which answers for the first file that fits.
 */
#include "Scripts/Game/Manage/Toolbox/LoadAssetBundleMgr.h"

#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"

using OrbFramework::ResMgr;

namespace Game {

// Beside the packages lie their lists and archives that are still to be unpacked.
static bool IsPackage(const std::filesystem::path& file) {
    return file.extension() != ".zip" && file.extension() != ".txt" && file.extension() != ".meta";
}

bool LoadAssetBundleMgr::Open(std::string_view package) {
    for (const auto& file : Engine::Files::List(Engine::App::DataFolder() / ResMgr::Directory_AssetBundle)) {
        // For "heroes" a file "heroes.zip" is passed over, while "heroes.bundle" would do.
        if (file.stem() != package || !IsPackage(file)) continue;
        std::string name = file.filename().string();
        if (!ResMgr::GetCachedAssetBundle(name)) ResMgr::LoadAssetBundle(name);
        // Asks the cache once more, so a load that failed gives false.
        return ResMgr::GetCachedAssetBundle(name) != nullptr;
    }
    return false;
}

}
