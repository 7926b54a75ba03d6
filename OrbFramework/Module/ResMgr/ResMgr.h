#pragma once

#include "Engine/Assets/Assets.h"

#include <string_view>

namespace OrbFramework {

// Gives all assets by name.
class ResMgr {
public:
    // Before the first asset is asked for.
    static void Initialize();

    // None, with an error line, for a name that doesn't exist.
    template <class T>
    static T* Load(std::string_view name) {
        std::string path = PathOf(name);
        return path.empty() ? nullptr : Engine::Assets::Load<T>(path);
    }
    static bool Have(std::string_view name);

private:
    static std::string PathOf(std::string_view name);
};

}
