#pragma once

#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"

#include <functional>
#include <string>

namespace OrbFramework {

// Loads assets of packages without holding up the game: opens one package a frame, each once however many ask for it.
class AssetBundleLoader {
public:
    // Inside the call when nothing has to be opened. The callback gets none when there is no such asset; without one
    // the asset is there for later.
    template <class T>
    static void LoadAsync(const std::string& name, std::function<void(T*)> callback = {}) {
        FiberUtil::DoFiber(Open(name), [name, callback = std::move(callback)] {
            T* asset = ResMgr::Load<T>(name);
            if (callback) callback(asset);
        });
    }
    // For fibers: co_await AssetBundleLoader::Open(name); after that ResMgr::Load answers at once.
    static Engine::Fiber Open(std::string assetName);
};

}
