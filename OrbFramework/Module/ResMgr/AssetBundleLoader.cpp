#include "OrbFramework/Module/ResMgr/AssetBundleLoader.h"

namespace OrbFramework {

Engine::Fiber AssetBundleLoader::Open(std::string assetName) {
    for (const std::string& package : ResMgr::PackagesOf(assetName)) {
        if (ResMgr::GetCachedAssetBundle(package)) continue;
        co_await Engine::NextFrame();
        if (!ResMgr::GetCachedAssetBundle(package)) ResMgr::LoadAssetBundle(package);
    }
}

}
