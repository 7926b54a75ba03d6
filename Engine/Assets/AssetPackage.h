#pragma once

#include "Engine/Core/Object.h"

#include <filesystem>

namespace Engine {

// An archive of asset files that came after the game was installed. While it is open, its assets stand before all
// others of the same name: those of the game and those of packages that were opened earlier.
class AssetPackage : public Object {
public:
    // None, with an error line, when it is missing or broken. Lives until it is closed.
    static AssetPackage* Open(const std::filesystem::path& file);
    // Its assets go with it, unless those in use shall live on.
    static void Close(AssetPackage& package, bool keepAssets = false);

    ~AssetPackage() override;

private:
    explicit AssetPackage(std::filesystem::path folder);
    std::filesystem::path folder;  // where it lies unpacked
    bool keepAssets = false;
};

}
