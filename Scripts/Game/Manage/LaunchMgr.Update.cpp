/*
 * Leads from the emergency announcement through the comparison and download of packages to the
 * check of the table version. ResUpdateMgr and the buttons of the launch screen carry it on
 * between the steps, through the handlers that Initialize connects. ShowEmergencyAnnouncement,
 * CheckResourceForUpdates and CheckTheDataVersion read VersionData without asking whether it is
 * there, so it must be set before they run; VerifyLocalResources clears it. The board of news is
 * filled here too, and closing it leads on to LoginPreparation.
 */
#include "Scripts/Game/Manage/LaunchMgr.h"

#include "Engine/Device/App.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ResMgr/ResUpdateMgr.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/UI/BulletinUI/BulletinModel.h"
#include "Scripts/Game/UI/BulletinUI/BulletinUICtrl.h"
#include "Scripts/Game/UI/LaunchUI/LaunchUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <boost/algorithm/string/replace.hpp>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

// The steps that bring the game's resources up to date. They need what the server says of this version.
namespace Game {

// ---- announcements ----

void LaunchMgr::ShowEmergencyAnnouncement() {
    SetProgress(LaunchProgress::ShowEmergencyAnnouncement);
    LogStep(".展示紧急公告");
    const auto& announcement = VersionData->announcement();
    // Only the sign counts, not the clock. An announcement that the server left out reads as
    // protobuf's default with a start time of 0, and so as none.
    if (announcement.starttime() <= 0) {
        launchLog.I("不存在紧急公告,进入下一步");
        return CheckResourceForUpdates();
    }
    if (GameConfig::IsRelease()) {
        launchLog.I("当前包为release,并且有紧急公告；展示紧急公告");
    } else {
        // Outside a release the debug menu can pass over the announcement; in a release this
        // setting isn't even read.
        bool isSkipped = PlayerProfile::LoadAccountConfig().accountmentToggle;
        launchLog.I([&] {
            return Format("当前包为dev,并且调试菜单中的“跳过版本控制”为：{0};故{1}展示紧急公告", isSkipped,
                          isSkipped ? "不" : "");
        });
        if (isSkipped) return CheckResourceForUpdates();
    }
    // Confirming doesn't go on to the packages: it begins the launch anew at its first step, which
    // also drops VersionData.
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::emergencyTitle), announcement.content(),
                                  L10Mgr::GetText(Texts::confirm), [] {
                                      GameAnalysisMgr::GameAnalysisMethod(2904);
                                      GameAnalysisMgr::GameAnalysisMethod(2905);
                                      VerifyLocalResources();
                                  });
}

void LaunchMgr::RequestNormalAnnouncement() {
    SetProgress(LaunchProgress::RequestNormalAnnouncement);
    launchLog.I("10.启动游戏第十步：请求普通公告");
}

// The game brings its own news along. Their names and texts, in the table of texts.
constexpr std::pair<int, int> ownNotices[] = {{Texts::noticeWelcomeTitle, Texts::noticeWelcome},
                                              {Texts::noticeChestsTitle, Texts::noticeChests},
                                              {Texts::noticeProgressTitle, Texts::noticeProgress}};

// The board drops the blanks that web pages are full of. These are of another kind.
static std::string WithLastingBlanks(std::string text) {
    // The text is a copy, so the table keeps its plain blanks. In UTF-8 the new blank takes three
    // bytes instead of one: "a b" grows from 3 to 5 bytes.
    boost::replace_all(text, " ", "\u2005");
    return text;
}

void LaunchMgr::ShowNormalAnnouncement() {
    SetProgress(LaunchProgress::ShowNormalAnnouncement);
    // A new object each time, so that opening the board again doesn't list the news twice. It is
    // filled before the board is shown, in the order of ownNotices.
    Notice = std::make_shared<NoticeInfo>();
    for (auto [name, text] : ownNotices)
        Notice->result.push_back({L10Mgr::GetText(name), "", WithLastingBlanks(L10Mgr::GetText(text)), 0});
    BulletinUICtrl::Show(BulletinModel::BulletinType::Buttletin_4);
}

void LaunchMgr::CloseNormalAnnouncementButtonClickHandler() {
    launchLog.I("关闭普通公告界面，下一步");
    LoginPreparation();
}

// ---- packages ----

// Developers choose in the debug menu whose packages they want; the first choice is those of this version.
void LaunchMgr::CheckResourceForUpdates() {
    SetProgress(LaunchProgress::CheckResourceForUpdates);
    LogStep(".校验资源更新");
    launchUI->ShowBackground();
    // A copy, because a choice in the debug menu may replace it below while VersionData stays as
    // the server sent it.
    std::string address = VersionData->version().resourceaddr();
    if (GameConfig::IsRelease()) {
        launchLog.I("当前包为release,版本控制中资源地址为:" + address + "检查热更");
        return ResUpdateMgr::CheckToUpdate(address);
    }
    launchLog.I("当前包为dev,需要按照调试菜单中选择的地址校验资源");
    const auto& servers = Asset_Server_List();
    // A negative choice becomes a huge number here and fails the comparison with the size. With
    // three servers, 2 takes the address of the third, while 0, -1 and 3 keep that of this
    // version.
    auto chosen = static_cast<size_t>(PlayerProfile::LoadAccountConfig().resourceServer);
    if (chosen > 0 && chosen < servers.size()) address = servers[chosen].server;
    // For a choice outside the list the log names entry 0, so the list must hold at least one
    // entry.
    launchLog.I("调试菜单中资源服务器为：" + servers[chosen < servers.size() ? chosen : 0].name +
                "；地址为:" + address);
    ResUpdateMgr::CheckToUpdate(address);
}

const std::vector<ServerPreset>& LaunchMgr::Asset_Server_List() { return ServerSettings::Get().assetServers; }

void LaunchMgr::CompareAssetBundleFinishedHandle(int64_t size) {
    // Sizes are in bytes: 0 and below mean that nothing is to be loaded, and the tables stay as
    // they are. From 1 on, the launch waits for the player's click, which leads to
    // StartDownloadAssetBundleHandler.
    if (size < 1) {
        launchLog.I("对比AssetBundle结束,不存在热更资源,进入下一步");
        return CheckTheDataVersion();
    }
    launchLog.I([&] { return Format("对比AssetBundle结束,需要热更{0}B资源,展示热更界面", size); });
    launchUI->ShowAssetUpdateView(size);
}

void LaunchMgr::StartDownloadAssetBundleHandler() {
    SetProgress(LaunchProgress::DownloadResource);
    LogStep(".开始下载AssetBundle");
    // The view comes before the download: should that end within the call, the background shown by
    // UpdateAssetBundleFinishHandle must not be covered by the download view again.
    launchUI->ShowAssetDownloadView();
    ResUpdateMgr::StartDownloadAssetBundles();
}

void LaunchMgr::UpdateAssetBundleFinishHandle(bool haveNewResource) {
    SetProgress(LaunchProgress::UpateResourceFinished);
    LogStep("热更环节结束");
    launchUI->ShowBackground();
    // Old packages have to go before ReloadTables, or the tables could be read from them once
    // more. The tables are reloaded in both cases, and before CheckTheDataVersion, which compares
    // the version of what is loaded.
    if (haveNewResource) {
        launchLog.I("热更结束,存在新资源，卸载相关资源");
        ForgetPackages();
    } else {
        launchLog.I("热更结束,不存在新资源。进入下一步");
    }
    ReloadTables();
    CheckTheDataVersion();
}

void LaunchMgr::ForgetPackages() {
    // ClearOldPackages needs this as well, when the app has another version than at its last
    // start.
    ResMgr::ReInitialize();
    SpriteAtlasMgr::Clear();
}

void LaunchMgr::ReloadTables() {
    TextTableMgr::ReloadAllTableData();
    TableDataMgr::ReloadAllTableData();
    L10Mgr::Reinitialize();
    GameMgr::InitializeSound();
}

void LaunchMgr::DownloadVersionErrorHandler(const std::string&) {
    // VersionData is still good, so the retry only repeats the comparison of packages.
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::updateFailedTitle), L10Mgr::GetText(Texts::updateFailed),
                                  L10Mgr::GetText(Texts::confirm), &LaunchMgr::CheckResourceForUpdates);
}

void LaunchMgr::DownloadAssetBundleErrorHandler() {
    // This retry goes further back than the one for a failed comparison: the server is asked about
    // the version again.
    ComUtil::ShowDialog_OneButton(L10Mgr::GetText(Texts::downloadFailedTitle), L10Mgr::GetText(Texts::downloadFailed),
                                  L10Mgr::GetText(Texts::retry), &LaunchMgr::RequestVersionControl);
}

// ---- tables ----

void LaunchMgr::CheckTheDataVersion() {
    SetProgress(LaunchProgress::CheckDataVersion);
    LogStep("检查数据版本");
    const std::string& wanted = VersionData->configversion().version();
    std::string own = std::to_string(TableDataMgr::GetTableDataVersion());
    // Compared as text, not as numbers: an own version of 12 matches "12" but not "012", and an
    // empty answer matches nothing.
    if (own == wanted) {
        launchLog.I("数据版本一致，下一步");
        return RequestNormalAnnouncement();
    }
    const std::string title = L10Mgr::GetText(Texts::dataVersionTitle),
                      text = L10Mgr::GetText(Texts::dataVersion, own, wanted);
    if (GameConfig::IsRelease()) {
        launchLog.I("数据版本不一致，release包，展示单按钮界面，强制玩家退出游戏");
        // The only way on is out: a release must not play with tables that the server doesn't
        // expect.
        ComUtil::ShowDialog_OneButton(title, text, L10Mgr::GetText(Texts::quitTitle), &Engine::App::Quit);
    } else {
        launchLog.I("数据版本不一致，dev包，展示双按钮界面，由玩家自主选择");
        // The actions stand in the order of their button texts: cancel quits, and playing on takes
        // the step that equal versions would have taken.
        ComUtil::ShowDialog_TwoButton(title, text, L10Mgr::GetText(Texts::cancel), L10Mgr::GetText(Texts::playOnAnyway),
                                      &Engine::App::Quit, &LaunchMgr::RequestNormalAnnouncement);
    }
}

}
