#pragma once

#include "Engine/Assets/Assets.h"

#include <string_view>

namespace Game {

// Takes assets out of a downloaded package by the name of its file, whatever else the packages hold. A package that is
// open stays so.
class LoadAssetBundleMgr {
public:
    // SpriteAtlasMgr finds the atlas's sprites from then on. False when there is no such package.
    static bool LoadSpriteAtlas(std::string_view atlasName) { return Open(atlasName); }
    // From the package that is named like the table; none when there is no such.
    template <class T>
    static T* GetTableData(std::string_view tableName) {
        return Open(tableName) ? Engine::Assets::Load<T>(tableName) : nullptr;
    }

private:
    static bool Open(std::string_view package);
};

}
