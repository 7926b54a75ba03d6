#pragma once

#include "Engine/Device/Http.h"

#include <functional>
#include <optional>
#include <string>

namespace OrbFramework {

// Asks the update server for versions of the app, patches and packages. Failures call only a fallback.
class VersionHttpApi {
public:
    using TextCallback = std::function<void(const std::string&)>;

    VersionHttpApi(const std::string& server, bool useTls) : address((useTls ? "https://" : "http://") + server) {}

    void GetOnlineVersion(TextCallback callback) const;
    void CanPatchUpdate(const std::string& oldVersion, std::function<void(bool)> callback) const;
    void GetPatch(const std::string& oldVersion, TextCallback callback) const;
    void GetOnlinePackage(TextCallback callback) const;
    // What the check says, and the version that is online; each may be missing.
    using CheckCallback = std::function<void(std::optional<std::string> result, std::optional<std::string> version)>;
    void CheckVersion(const std::string& oldVersion, CheckCallback callback,
                      std::function<void(Engine::HttpResult)> fallback) const;

private:
    std::string GetUrl(const std::string& uri) const { return address + "/q8-hot-update/" + uri; }
    std::string address;
};

}
