#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Run/Fiber.h"

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace Game {

// Portraits of other accounts, by their web address: downloaded once, made small, and kept in memory and on the disk.
class ThirdPartyAvatarMgr {
public:
    // Who shows the sprite keeps it.
    using SharedSprite = std::shared_ptr<Engine::Sprite>;
    // The source is the address, or its MD5 key when the picture had to be downloaded.
    using Callback = std::function<void(const std::string& source, SharedSprite sprite)>;

    // Inside the call when it is known already; never when the download fails.
    static void GetThirdPartyAvatar(const std::string& avatarUrl, Callback callback);
    // Of the disk alone.
    static void ClearCachedAvatar();

private:
    static SharedSprite LoadAvatarFromLocal(const std::filesystem::path& file);
    static Engine::Fiber DownloadAvatar(std::string avatarUrl);
    static void SaveAvatarToLocal(const std::filesystem::path& file, const Engine::Picture& avatar);

    static inline std::map<std::string, SharedSprite> avatarDic;
    // Those who wait for it outlive its fiber: a lost connection stops all fibers.
    struct Download {
        uint64_t fiber = 0;
        std::vector<Callback> callbacks;
    };
    static inline std::map<std::string, Download> downloads;
};

}
