#include "OrbFramework/Module/ResMgr/ResUpdateMgr.h"

#include "Engine/Assets/Archive.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Device.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/HashUtil.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"

#include <algorithm>
#include <boost/algorithm/string/predicate.hpp>

using Engine::Fiber;
using Engine::Files;
using Engine::HttpResult;
using Engine::Log;

namespace OrbFramework {

constexpr std::string_view File_Version = "versionInfo.txt";
constexpr size_t maxPasses = 4;          // the first and three more for what failed
constexpr int hashedPerFrame = 21;       // so that the screen doesn't freeze
constexpr double downloadSeconds = 600;  // for one file

static std::filesystem::path LocalFolder() { return Engine::App::DataFolder() / ResMgr::Directory_AssetBundle; }

// These two come as they are, all others as archives.
static bool IsUncompressed(std::string_view file) {
    return file == ResMgr::File_AssetBundle || file == ResMgr::File_AssetBundleIni;
}

static std::string Join(std::string_view left, std::string_view right) {
    return fmt::format("{}{}{}", left, left.ends_with('/') ? "" : "/", right);
}

static std::string ListText(const auto& files) {
    std::string text;
    for (const auto& [name, file] : files) text += Format("{0}|{1}|{2}\n", name, file.fileHash, file.fileSize);
    return text;
}

void ResUpdateMgr::Initialize() {
    platform = Engine::Device::Platform();
    if (platform != "Android" && platform != "iOS")
        Log::Error("未知平台，请在资源服务器上添加相应的平台目录:" + platform);
    Log::Info("初始化资源更新模块");
}

void ResUpdateMgr::ClearLocalAssetbundle() { Files::Delete(LocalFolder()); }

void ResUpdateMgr::Clear() {
    FiberUtil::DoStopFiber(running);
    phase = Phase::None;
    willDownloadFiles.clear();
    downloadedErrorFiles.clear();
}

float ResUpdateMgr::CurrentProgress() {
    return totalSize > 0 ? static_cast<float>(downloadedSize) / static_cast<float>(totalSize) : 0;
}

void ResUpdateMgr::CheckToUpdate(const std::string& address) {
    Clear();
    if (address.empty()) {
        Log::Info("开始检查热更,但是地址为空,清除本地AssetBundle");
        bool hadPackages = std::filesystem::exists(LocalFolder());
        ClearLocalAssetbundle();
        return Event_UpdateAssetBundleFinished.Raise(hadPackages);
    }
    Log::Info("开始检查热更:" + address);
    serverABDirectory = Join(Join(address, platform), ResMgr::Directory_AssetBundle);
    running = FiberUtil::DoFiber(Check());
}

Fiber ResUpdateMgr::Check() {
    std::string problem;
    try {
        Files::EnsureFolder(LocalFolder());
        co_await CalculateLocalFileVersion();
    } catch (const std::system_error& error) {
        problem = error.what();
    }
    if (problem.empty()) {
        co_await DownloadVersionFromServer();
    } else {
        Log::Error(problem);
        Event_DownloadVersionError.Raise(problem);
    }
}

Fiber ResUpdateMgr::CalculateLocalFileVersion() {
    phase = Phase::CalculateLocalVersion;
    Log::Info("计算本地AssetBundleMD5值");
    localVersion.Clear();
    int count = 0;
    for (const auto& path : Files::List(LocalFolder(), "*", true)) {
        std::string name = path.filename();
        if (name == File_Version || name.ends_with(".zip")) continue;
        localVersion[name] = {name, HashUtil::ComputeMD5(path), Files::Size(path)};
        if (++count % hashedPerFrame == 0) co_await Engine::EndOfFrame();
    }
    Log::Info(ListText(localVersion));
}

Fiber ResUpdateMgr::DownloadVersionFromServer() {
    phase = Phase::DownloadServerVersion;
    Log::Info("从服务器下载version文件,用以对比并得出需要下载的资源");
    std::string address = Join(serverABDirectory, File_Version);
    Engine::HttpCall call = Engine::Http::Start({.url = address});
    co_await Engine::Until([&] { return call.IsDone(); });

    const Engine::HttpResponse& response = call.Response();
    if (response.result != HttpResult::Success) {
        Log::Error(Format("请求{0}出错：{1}", address, response.error));
        Event_DownloadVersionError.Raise(response.error);
        co_return;
    }
    Event_DownloadVersionFinished.Raise();
    if (response.status != 200) {
        Event_DownloadVersionError.Raise(response.error);
        co_return;
    }
    serverVersionInfo = response.body;
    Log::Info("下载versionInfo.txt完成! 内容：" + serverVersionInfo);
    if (serverVersionInfo.empty()) {
        Log::Error("下载versionInfo.txt内容为空");
        Event_DownloadVersionError.Raise("下载versionInfo.txt内容为空");
        co_return;
    }
    co_await CompareVersion();
}

// A line is "name|md5|size"; the first one says something else.
ResUpdateMgr::FileMap ResUpdateMgr::ReadVersionFile(std::string_view text) {
    FileMap files;
    auto lines = SplitLines(text);
    std::erase(lines, "");
    for (size_t i = 1; i < lines.size(); i++) {
        auto fields = Split(lines[i], '|');
        std::erase(fields, "");
        auto size = fields.size() < 3 ? std::nullopt : ParseNumber<int64_t>(fields[2]);
        if (size && *size >= 0)
            files[std::string(fields[0])] = {std::string(fields[0]), std::string(fields[1]), *size};
        else
            Log::Error(Format("{0}: {1}", File_Version, lines[i]));
    }
    return files;
}

Fiber ResUpdateMgr::CompareVersion() {
    phase = Phase::CompareVersion;
    Log::Info("4.开始对比版本文件");
    totalSize = downloadedSize = 0;
    FileMap server = ReadVersionFile(serverVersionInfo);
    for (const auto& [name, file] : server) {
        if (name.ends_with(".zip")) continue;  // what is loaded, not what it becomes
        const UpdateFileInfo* local = localVersion.Find(name);
        if (local && local->fileHash == file.fileHash && local->fileSize == file.fileSize) continue;
        Queue(server, name);
    }
    co_await Engine::EndOfFrame();
    Event_CompareVersionFinished.Raise(totalSize);
}

void ResUpdateMgr::Queue(const FileMap& server, const std::string& file) {
    std::string name = IsUncompressed(file) ? file : file + ".zip";
    const UpdateFileInfo* unit = server.Find(name);
    if (!unit) return Log::Error(Format("{0}: {1}", File_Version, name));
    Log::Info((localVersion.Contains(file) ? "需要更新文件：" : "需要新增文件：") + name);
    willDownloadFiles.push_back(*unit);
    totalSize += unit->fileSize;
}

void ResUpdateMgr::StartDownloadAssetBundles() {
    FiberUtil::DoStopFiber(running);
    if (willDownloadFiles.empty() && downloadedErrorFiles.empty()) {
        Log::Info("没有热更文件需要更新");
        return UpdateAssetBundleFinished(false);
    }
    Log::Info("开始下载热更文件");
    running = FiberUtil::DoFiber(DownloadAssetBundles());
}

// The lists of what the packages hold come last, once all packages are there: whatever ends the update before, the game
// starts with the old ones. A file leaves its list when it is done with, so that a second start goes on from there.
Fiber ResUpdateMgr::DownloadAssetBundles() {
    phase = Phase::DownloadAssetBundle;
    for (size_t pass = 1;; pass++) {
        std::stable_partition(willDownloadFiles.begin(), willDownloadFiles.end(),
                              [](const auto& file) { return !IsUncompressed(file.fileName); });
        for (; !willDownloadFiles.empty(); willDownloadFiles.erase(willDownloadFiles.begin())) {
            const UpdateFileInfo& file = willDownloadFiles.front();
            if (IsUncompressed(file.fileName) && !downloadedErrorFiles.empty())
                downloadedErrorFiles.push_back(file);
            else
                co_await DownloadFile(file);
        }
        if (downloadedErrorFiles.empty()) break;
        if (pass == maxPasses) {
            Log::Info("存在错误文件,准备重新下载超过三次");
            Event_DownloadAssetBundleError.Raise();
            co_return;
        }
        Log::Info("所有文件都下载过一遍,存在错误文件,准备重新下载");
        willDownloadFiles = std::exchange(downloadedErrorFiles, {});
    }
    Log::Info("6.所有热更文件下载完毕,热更准备结束");
    Event_DownloadAllAssetBundleFinished.Raise();
    UpdateAssetBundleFinished(true);
}

Fiber ResUpdateMgr::DownloadFile(UpdateFileInfo file) {
    Log::Info("开始下载文件：" + file.fileName);
    Engine::HttpCall call = Engine::Http::Start({.url = Join(serverABDirectory, file.fileName),
                                                 .timeoutSeconds = downloadSeconds,
                                                 .largestBody = static_cast<size_t>(file.fileSize)});
    co_await Engine::Until([&] { return call.IsDone(); });

    const Engine::HttpResponse& response = call.Response();
    std::string problem = response.result == HttpResult::Success ? Store(file, response.body) : response.error;
    if (problem.empty()) {
        downloadedSize += file.fileSize;
        Log::Info(Format("更新AssetBundle文件:{0}成功 ", file.fileName));
        co_return;
    }
    Log::Info(Format("资源{0}下载出错：{1},加入错误队列,准备重新下载", file.fileName, problem));
    downloadedErrorFiles.push_back(std::move(file));
}

std::string ResUpdateMgr::Store(const UpdateFileInfo& file, const std::string& body) {
    if (body.empty()) {
        Log::Info("下载文件为空" + file.fileName);
        return file.fileSize == 0 ? "" : "it is empty";
    }
    if (!Files::StaysInside(file.fileName)) return "its name leads out of the folder";
    if (std::cmp_not_equal(body.size(), file.fileSize)) return "its size isn't the listed one";
    if (!boost::algorithm::iequals(HashUtil::ComputeMD5WithString(body), file.fileHash))
        return "its MD5 isn't the listed one";
    std::filesystem::path path = LocalFolder() / file.fileName;
    try {
        Files::EnsureFolder(path.parent_path());
        Files::Replace(path, body);
        if (file.fileName.ends_with(".zip")) Engine::Archive::Unpack(path, LocalFolder());
    } catch (const std::exception& error) {
        return error.what();
    }
    return "";
}

void ResUpdateMgr::UpdateAssetBundleFinished(bool haveNewResource) {
    if (haveNewResource) {
        Log::Info("将服务器版本文件拷贝到本地");
        try {
            Files::Replace(LocalFolder() / File_Version, serverVersionInfo);
        } catch (const std::system_error& error) {
            Log::Error(error.what());  // the packages are there, and they count
        }
    }
    Log::Info("热更环节结束");
    phase = Phase::UpdateCompleted;
    Event_UpdateAssetBundleFinished.Raise(haveNewResource);
}

}
