#pragma once

#include "Engine/Core/Json.h"
#include "Engine/Core/Ref.h"

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace Engine {

// What the game is given and never changes: a template, a sprite, a text, a sound, a skeleton, a material.
class Asset : public Object {
public:
    const std::string& Name() const { return name; }
    // Where it came from, for messages.
    const std::string& Path() const { return path; }

private:
    friend class Assets;
    std::string name;
    std::string path;
};

// Finds assets below the content folders by their path without the ending, or by any unambiguous end of it:
// "Atlas/Common/panel", "Common/panel", "panel". Loads each once and keeps it until it is unloaded.
class Assets {
public:
    // Searched in this order; the later folder holds what the build generates.
    static void SetFolders(std::vector<std::filesystem::path> folders);
    // One more, searched before all others until it is closed. Its loaded assets go then, or live on unlisted.
    static void OpenFolder(const std::filesystem::path& folder);
    static void CloseFolder(const std::filesystem::path& folder, bool keepAssets);

    // None when there is no such asset; a broken one is a content error and none.
    template <class T>
    static T* Load(std::string_view name) {
        return static_cast<T*>(Load(typeid(T), name));
    }
    // The names, without endings, of the files in this folder ("Atlas/Common"), sorted.
    static std::vector<std::string> List(std::string_view folder);
    // Its references read as absent from now on.
    static void Unload(Asset& asset);
    // The whole file, by its path with the ending.
    static std::optional<std::string> ReadFile(std::string_view path);
    // Never from an opened folder: for what decides whom the game trusts.
    static std::optional<std::string> ReadOwnFile(std::string_view path);

    // A kind of asset: files with one of these endings are read by `read`, which gives none after a content error.
    struct Kind {
        std::vector<std::string_view> endings;  // ".svg"
        Asset* (*read)(const std::string& name, const std::filesystem::path& file) = nullptr;
    };
    static void Register(const std::type_info& cls, Kind kind);

private:
    static Asset* Load(const std::type_info& cls, std::string_view name);
};

template <class T>
struct AssetRegistration {
    explicit AssetRegistration(Assets::Kind kind) { Assets::Register(typeid(T), std::move(kind)); }
};

namespace Detail {

template <class T>
T* LoadAsset(std::string_view name, const ReadContext& context) {
    T* asset = Assets::Load<T>(name);
    if (!asset) context.Problem("names a missing asset \"" + std::string(name) + "\"");
    return asset;
}

}

}
