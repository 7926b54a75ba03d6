#include "OrbFramework/Module/ResMgr/ResMgr.h"

#include "Engine/Assets/TextAsset.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/OrderedMap.h"
#include "OrbFramework/Util/Text.h"

#include <set>

namespace fs = std::filesystem;

namespace OrbFramework {

using Engine::Asset;
using Engine::AssetPackage;
using Engine::Ref;

namespace {

template <class Value>
using NameMap = std::unordered_map<std::string, Value, TextHash, std::equal_to<>>;

OrderedMap<std::string, std::string> resourcesInfoDic;  // the game's assets and their folders
NameMap<std::string> assetBundleInfoDic;                // names and the packages that hold them
NameMap<Ref<Asset>> cachedAssetsDic;                    // the first asset that was loaded by each name
NameMap<Ref<AssetPackage>> cachedAssetBundleDic;        // one that couldn't be opened is there, and reads as absent
NameMap<std::vector<Ref<AssetPackage>>> uiAssetBundleDict;
NameMap<std::vector<std::string>> dependencies;  // of each package, direct and indirect
Ref<AssetPackage> summaryBundle;
std::string recordingUI;

template <class Value>
const Value* Find(const NameMap<Value>& map, std::string_view name) {
    auto found = map.find(name);
    return found == map.end() ? nullptr : &found->second;
}

// What is there and alive; an entry whose object is gone is removed.
template <class T>
T* FindAlive(NameMap<Ref<T>>& map, std::string_view name) {
    auto found = map.find(name);
    if (found == map.end()) return nullptr;
    if (T* object = found->second.Get()) return object;
    map.erase(found);
    return nullptr;
}

// A package may hold a whole folder: "Common" stands for "Common/panel".
std::string_view KeyOf(std::string_view name) { return name.substr(0, name.find('/')); }

fs::path PackageFolder() { return Engine::App::DataFolder() / ResMgr::Directory_AssetBundle; }

}

void ResMgr::Initialize() {
    LoadResourcesDependentFile();
    LoadAssetBundleDependentFile();
}

void ResMgr::ReInitialize() {
    if (summaryBundle) AssetPackage::Close(*summaryBundle);
    for (const auto& [name, package] : cachedAssetBundleDic)
        if (package) AssetPackage::Close(*package);
    dependencies.clear();
    assetBundleInfoDic.clear();
    cachedAssetBundleDic.clear();
    cachedAssetsDic.clear();
    uiAssetBundleDict.clear();
    LoadAssetBundleDependentFile();
}

void ResMgr::LoadResourcesDependentFile() {
    resourcesInfoDic.Clear();
    auto* list = Engine::Assets::Load<Engine::TextAsset>(File_ResIni);
    if (!list) return;
    for (std::string_view line : SplitLines(list->Text())) {
        if (line.empty()) break;
        auto fields = Split(line, '|');
        if (fields.size() < 2) {
            Debug::LogErrorFormat("resIni: {0}", line);
            continue;
        }
        resourcesInfoDic[std::string(fields[0])] = fields[1];
    }
}

void ResMgr::LoadAssetBundleDependentFile() {
    if (!fs::exists(PackageFolder()))
        return Debug::LogI(
            [] { return Engine::App::DataFolder().string() + "下不存在AssetBundle文件夹，没有热更资源"; });
    ReadManifest();
    assetBundleInfoDic.clear();
    auto text = Engine::Files::Read(PackageFolder() / File_AssetBundleIni);
    if (!text) return Debug::LogI("本地不存在assetbundleIni文件");
    for (std::string_view line : SplitLines(*text)) {
        auto fields = Split(line, '|');  // key, file name, package
        if (fields.size() < 3) {
            Debug::LogErrorFormat("{0}: {1}", File_AssetBundleIni, line);
            continue;
        }
        assetBundleInfoDic[std::string(fields[0])] = fields[2];
    }
}

// The manifest is a package too. It holds an object: for each package the list of those it needs.
void ResMgr::ReadManifest() {
    if (!fs::exists(PackageFolder() / File_AssetBundle)) return Debug::LogI("本地不存在AssetBundle依赖文件");
    summaryBundle = AssetPackage::Open(PackageFolder() / File_AssetBundle);
    if (!summaryBundle) return;
    auto* manifest = Engine::Assets::Load<Engine::TextAsset>("AssetBundleManifest");
    auto value = manifest ? Engine::ParseJson(manifest->Text(), "AssetBundleManifest") : std::nullopt;
    if (!value) return;
    Engine::ReadContext context("AssetBundleManifest");
    std::map<std::string, std::vector<std::string>> lists;
    Engine::ReadValue(*value, lists, context);
    dependencies.insert(lists.begin(), lists.end());
}

bool ResMgr::Have(std::string_view name) {
    return assetBundleInfoDic.contains(name) || resourcesInfoDic.Contains(name);
}

Asset* ResMgr::Load(std::string_view name, const Kind& kind) {
    if (assetBundleInfoDic.contains(name)) return LoadFromAssetBundle(name, kind);
    if (resourcesInfoDic.Contains(name)) return LoadFromResource(name, kind);
    Debug::LogE([&] { return "你要加载的资源不存在 资源名称：" + std::string(name); });
    return nullptr;
}

Asset* ResMgr::LoadFromAssetBundle(std::string_view name, const Kind& kind) {
    if (!assetBundleInfoDic.contains(name)) return nullptr;
    if (Asset* cached = GetCachedAsset(name); cached && kind.fits(*cached)) return cached;
    if (!OpenAssetBundleOf(name)) return nullptr;
    Asset* asset = kind.load(name);
    if (asset) cachedAssetsDic[std::string(name)] = asset;
    return asset;
}

Asset* ResMgr::LoadFromResource(std::string_view name, const Kind& kind) {
    const std::string* folder = resourcesInfoDic.Find(name);
    if (!folder) return nullptr;
    Asset* cached = GetCachedAsset(name);
    if (cached && kind.fits(*cached)) return cached;
    Asset* asset = kind.load(folder->empty() ? std::string(name) : *folder + "/" + std::string(name));
    if (asset && !cached) cachedAssetsDic[std::string(name)] = asset;
    return asset;
}

bool ResMgr::OpenAssetBundleOf(std::string_view name) {
    const std::string* package = Find(assetBundleInfoDic, KeyOf(name));
    if (!package) return false;
    LoadAssetBundle(*package);
    if (GetCachedAssetBundle(*package)) return true;
    Debug::LogErrorFormat("加载AssetBundle:{0}出错", *package);
    return false;
}

// Those it needs stand before it. A manifest may go round in circles.
static void AddWithNeeded(const std::string& package, std::set<std::string>& seen, std::vector<std::string>& packages) {
    if (!seen.insert(package).second) return;
    if (const auto* needed = Find(dependencies, package))
        for (const std::string& other : *needed) AddWithNeeded(other, seen, packages);
    packages.push_back(package);
}

std::vector<std::string> ResMgr::PackagesOf(std::string_view name) {
    std::vector<std::string> packages;
    std::set<std::string> seen;
    if (const std::string* package = Find(assetBundleInfoDic, KeyOf(name))) AddWithNeeded(*package, seen, packages);
    return packages;
}

void ResMgr::LoadAssetBundle(std::string_view package) {
    std::vector<std::string> packages;
    std::set<std::string> seen;
    AddWithNeeded(std::string(package), seen, packages);
    for (const std::string& name : packages) {
        if (GetCachedAssetBundle(name)) continue;
        Ref<AssetPackage> opened = AssetPackage::Open(GetAssetBundleFullName(name));
        cachedAssetBundleDic[name] = opened;
        if (auto recorded = uiAssetBundleDict.find(recordingUI); recorded != uiAssetBundleDict.end())
            recorded->second.push_back(opened);
    }
}

std::vector<std::string> ResMgr::GetAssetsByDirectoryPath(std::string_view folder) {
    std::vector<std::string> names;
    for (const auto& [name, itsFolder] : resourcesInfoDic)
        if (itsFolder == folder) names.push_back(name);
    return names;
}

void ResMgr::StartRecordUIAsset(std::string_view view) {
    recordingUI = view;
    uiAssetBundleDict.try_emplace(recordingUI);
}

void ResMgr::StopRecordUIAsset() { recordingUI.clear(); }

void ResMgr::UnloadUIAsset(std::string_view view) {
    auto recorded = uiAssetBundleDict.find(view);
    if (recorded == uiAssetBundleDict.end()) return;
    for (const auto& package : std::exchange(recorded->second, {})) UnloadAssetBundle(package.Get());
}

std::string ResMgr::GetAssetBundleFullName(std::string_view package) { return (PackageFolder() / package).string(); }

Asset* ResMgr::GetCachedAsset(std::string_view name) { return FindAlive(cachedAssetsDic, name); }

AssetPackage* ResMgr::GetCachedAssetBundle(std::string_view package) {
    return FindAlive(cachedAssetBundleDic, package);
}

bool ResMgr::CheckAssetbundleContains(std::string_view package) { return cachedAssetBundleDic.contains(package); }

void ResMgr::UnLoadAsset(Asset* asset) { Engine::Assets::Unload(*asset); }

void ResMgr::UnloadAsset(std::string_view name) {
    Asset* asset = GetCachedAsset(name);
    if (!asset) return;
    UnLoadAsset(asset);
    cachedAssetsDic.erase(cachedAssetsDic.find(name));
}

// Closes a package of the cache; says so when it isn't there.
static void Close(AssetPackage* package, bool keepAssets, std::string_view ifForeign) {
    auto isIt = [package](const auto& entry) { return entry.second == package; };
    if (!package || std::none_of(cachedAssetBundleDic.begin(), cachedAssetBundleDic.end(), isIt))
        return Debug::LogE(ifForeign);
    std::erase_if(cachedAssetBundleDic, isIt);
    AssetPackage::Close(*package, keepAssets);
}

void ResMgr::UnloadAssetBundle(std::string_view package) {
    Close(GetCachedAssetBundle(package), false, "你要卸载的资源不归ResMgr管或尚未加载");
}

void ResMgr::UnloadAssetBundle(AssetPackage* package) {
    Close(package, false, "(编辑器中请忽略)你要卸载的资源不归ResMgr管，请自行卸载");
}

void ResMgr::UnloadAssetBundleMemoryImage(std::string_view package) {
    Close(GetCachedAssetBundle(package), true, "你要卸载的资源不归ResMgr管，请自行卸载");
}

void ResMgr::UnloadAssetBundleMemoryImage(AssetPackage* package) {
    Close(package, true, "你要卸载的资源不归ResMgr管，请自行卸载");
}

}
