#pragma once

#include "Engine/Assets/AssetPackage.h"
#include "Engine/Assets/Assets.h"
#include "Engine/Scene/Template.h"

#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Gives all assets by name: those of the game and those of downloaded packages, which replace them name by name.
// Templates also answer as their root object or as a component on it. Main thread only.
class ResMgr {
public:
    // The names of files and folders: the local packages, the file that tells what a package needs, the map of names.
    static constexpr std::string_view Directory_AssetBundle = "AssetBundle";
    static constexpr std::string_view File_AssetBundle = "AssetBundle";
    static constexpr std::string_view File_AssetBundleIni = "assetBundleIni.txt";
    static constexpr std::string_view File_ResIni = "resIni";

    // Before the first asset is asked for.
    static void Initialize();
    // After the local packages have changed: forgets all of theirs.
    static void ReInitialize();

    static bool Have(std::string_view name);
    // None, with an error line, for a name that doesn't exist.
    template <class T>
    static T* Load(std::string_view name) {
        return As<T>(Load(name, kind<AssetOf<T>>));
    }
    // None, without a line, for a name that is not in a package, or not in the game.
    template <class T>
    static T* LoadFromAssetBundle(std::string_view name) {
        return As<T>(LoadFromAssetBundle(name, kind<AssetOf<T>>));
    }
    template <class T>
    static T* LoadFromResource(std::string_view name) {
        return As<T>(LoadFromResource(name, kind<AssetOf<T>>));
    }
    // The game's own assets directly in this folder, in the order of their list.
    static std::vector<std::string> GetAssetsByDirectoryPath(std::string_view folder);

    // Notes the packages that are opened in between as those of a view.
    static void StartRecordUIAsset(std::string_view view);
    static void StopRecordUIAsset();
    static void UnloadUIAsset(std::string_view view);

    // Opens the package that holds this name, or all names below it ("Common" for "Common/panel"). False when none
    // does.
    static bool OpenAssetBundleOf(std::string_view name);
    // What has to be open before this asset can be loaded, in this order; nothing for the game's own assets.
    static std::vector<std::string> PackagesOf(std::string_view name);
    // Opens a package after those it needs.
    static void LoadAssetBundle(std::string_view package);
    static std::string GetAssetBundleFullName(std::string_view package);
    static Engine::Asset* GetCachedAsset(std::string_view name);
    static Engine::AssetPackage* GetCachedAssetBundle(std::string_view package);
    static bool CheckAssetbundleContains(std::string_view package);

    static void UnLoadAsset(Engine::Asset* asset);
    static void UnloadAsset(std::string_view name);
    static void UnloadAssetBundle(std::string_view package);
    static void UnloadAssetBundle(Engine::AssetPackage* package);
    // Keeps the assets that are in use.
    static void UnloadAssetBundleMemoryImage(std::string_view package);
    static void UnloadAssetBundleMemoryImage(Engine::AssetPackage* package);

private:
    struct Kind {
        Engine::Asset* (*load)(std::string_view path);
        bool (*fits)(const Engine::Asset&);
    };
    template <class T>
    static constexpr Kind kind{[](std::string_view path) -> Engine::Asset* { return Engine::Assets::Load<T>(path); },
                               [](const Engine::Asset& asset) { return dynamic_cast<const T*>(&asset) != nullptr; }};
    template <class T>
    using AssetOf = std::conditional_t<std::is_base_of_v<Engine::Asset, T>, T, Engine::Template>;

    template <class T>
    static T* As(Engine::Asset* asset) {
        if constexpr (std::is_base_of_v<Engine::Asset, T>)
            return static_cast<T*>(asset);
        else if constexpr (std::is_same_v<T, Engine::SceneObject>)
            return asset ? &static_cast<Engine::Template*>(asset)->Root() : nullptr;
        else
            return asset ? static_cast<Engine::Template*>(asset)->Get<T>() : nullptr;
    }

    static Engine::Asset* Load(std::string_view name, const Kind& kind);
    static Engine::Asset* LoadFromAssetBundle(std::string_view name, const Kind& kind);
    static Engine::Asset* LoadFromResource(std::string_view name, const Kind& kind);
    static void LoadResourcesDependentFile();
    static void LoadAssetBundleDependentFile();
    static void ReadManifest();
};

}
