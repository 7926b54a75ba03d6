/*
 * Looks for a portrait in memory, then on the disk, and downloads it only when both fail. Requests
 * for an address that is being fetched join the callbacks of its download, so one fiber serves
 * them together. A finished picture is scaled down, kept in memory while there is room, saved as a
 * JPEG and then handed to those who wait.
 */
#include "Scripts/Game/ThirdParty/ThirdPartyAvatarMgr.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/HashUtil.h"

using namespace Engine;
using OrbFramework::Debug;

namespace Game {

constexpr size_t AvatarCount_Memory = 100, AvatarCount_Disk = 500;
constexpr int avatarSize = 128, largestDownload = 2048;  // pixels

static std::filesystem::path Folder() { return App::DataFolder() / "LocalAvatar"; }
// An address contains characters such as slashes and colons that do not suit a file name; its MD5
// does.
static std::string KeyOf(const std::string& avatarUrl) {
    return OrbFramework::HashUtil::ComputeMD5WithString(avatarUrl);
}
static std::filesystem::path FileOf(const std::string& avatarUrl) { return Folder() / (KeyOf(avatarUrl) + ".jpg"); }

void ThirdPartyAvatarMgr::ClearCachedAvatar() { Files::Delete(Folder()); }

void ThirdPartyAvatarMgr::GetThirdPartyAvatar(const std::string& avatarUrl, Callback callback) {
    if (avatarUrl.empty()) return;
    auto known = avatarDic.find(avatarUrl);
    SharedSprite sprite = known != avatarDic.end() ? known->second : LoadAvatarFromLocal(FileOf(avatarUrl));
    if (sprite) {
        if (callback) callback(avatarUrl, sprite);
        return;
    }
    Download& download = downloads[avatarUrl];
    download.callbacks.push_back(std::move(callback));
    // When a fiber was stopped midway, its entry and callbacks are still here, and the new fiber
    // answers the old requests along with this one.
    if (!Fibers::IsRunning(download.fiber))
        download.fiber = OrbFramework::FiberUtil::DoFiber(DownloadAvatar(avatarUrl));
}

// A damaged file goes, so that the picture is downloaded again.
ThirdPartyAvatarMgr::SharedSprite ThirdPartyAvatarMgr::LoadAvatarFromLocal(const std::filesystem::path& file) {
    auto content = Files::Read(file);
    if (!content) return nullptr;
    if (auto picture = Picture::DecodePhoto(*content, avatarSize)) return std::make_shared<Sprite>(*std::move(picture));
    Files::Delete(file);
    return nullptr;
}

// The address is taken by value, because the coroutine runs on after the caller's string may be
// gone.
Fiber ThirdPartyAvatarMgr::DownloadAvatar(std::string avatarUrl) {
    Debug::LogI("下载头像：" + avatarUrl);
    HttpCall call = Http::Start({.url = avatarUrl});
    co_await Until([&call] { return call.IsDone(); });
    // Taken out before the result is known, so that after a failure the next request starts
    // afresh. A callback that asks again also cannot change the list being walked below.
    auto callbacks = std::move(downloads.extract(avatarUrl).mapped().callbacks);
    const HttpResponse& response = call.Response();
    auto picture =
        response.result == HttpResult::Success ? Picture::DecodePhoto(response.body, largestDownload) : std::nullopt;
    if (!picture) {
        Debug::LogE("加载头像失败原因：" + (response.error.empty() ? "no picture" : response.error));
        co_return;
    }
    Picture avatar = picture->Stretched(avatarSize, avatarSize);
    auto sprite = std::make_shared<Sprite>(avatar);
    // Once 100 are held, new ones are not added and the old ones stay; later requests for the rest
    // turn to the disk.
    if (avatarDic.size() < AvatarCount_Memory) avatarDic[avatarUrl] = sprite;
    Guarded("avatar", [&] { SaveAvatarToLocal(FileOf(avatarUrl), avatar); });  // a full disk hides no picture
    Debug::LogI("头像下载成功：" + avatarUrl);
    for (const Callback& callback : callbacks)
        if (callback) callback(KeyOf(avatarUrl), sprite);
}

void ThirdPartyAvatarMgr::SaveAvatarToLocal(const std::filesystem::path& file, const Picture& avatar) {
    auto kept = Files::List(Folder());
    // Checked before writing: with 500 files nothing goes, with 501 one does, so new pictures keep
    // the folder at 501.
    if (kept.size() > AvatarCount_Disk) Files::Delete(kept.front());
    // ClearCachedAvatar deletes the folder itself, so it may have to be made again.
    Files::EnsureFolder(Folder());
    Files::Replace(file, avatar.EncodeJpeg());
}

}
