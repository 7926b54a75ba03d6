#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Core/Ref.h"
#include "OrbFramework/Util/Debug.h"

#include <boost/describe/enum.hpp>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace OrbFramework {
struct InteractiveData;
struct NoticeInfo;
struct ServerPreset;
}
namespace gameNetwork {
class GetLoginDataResponse;
}
namespace gameNetworkData {
class GetVersionControlResponse;
enum PlatformType : int;
}

namespace Game {

class LaunchUICtrl;

// The steps of a launch. Those between 3 and 10 update the game, those from 12 on belong to its server; a launch that
// needs neither goes 1, 2, 11.
enum class LaunchProgress {
    VerifyLocalResources = 1,
    RequestVersionController,
    ShowVersionController,
    ShowEmergencyAnnouncement,
    CheckResourceForUpdates,
    DownloadResource,
    UpateResourceFinished,
    CheckDataVersion,
    RequestNormalAnnouncement,
    ShowNormalAnnouncement,
    LoginPreparation,
    RegisterAccount,
    ConnectingGameServer,
    GenerateToken,
    RequestingLogin,
    RegenerateToken,
    CheckTheDevice,
    RequestTime,
    RequestFlow,
    SendLocallyMessage,
    RequestingGameData,
    LaunchCompleted
};
BOOST_DESCRIBE_ENUM(LaunchProgress, VerifyLocalResources, RequestVersionController, ShowVersionController,
                    ShowEmergencyAnnouncement, CheckResourceForUpdates, DownloadResource, UpateResourceFinished,
                    CheckDataVersion, RequestNormalAnnouncement, ShowNormalAnnouncement, LoginPreparation,
                    RegisterAccount, ConnectingGameServer, GenerateToken, RequestingLogin, RegenerateToken,
                    CheckTheDevice, RequestTime, RequestFlow, SendLocallyMessage, RequestingGameData, LaunchCompleted)

// Leads from the start of the main scene to the home scene: is this version still served, who plays, their records. A
// chain of callbacks; every tear-down of the game begins it again. Its sources:
//     LaunchMgr.cpp         the steps that every launch takes
//     LaunchMgr.Update.cpp  the steps that bring the game's resources up to date
//     LaunchMgr.Server.cpp  the steps that log in at the game server
class LaunchMgr {
public:
    // Once, in the scene "Loading", which it leaves.
    static void Initialize();

    // ---- the steps of every launch ----
    static void VerifyLocalResources();
    static void LoginPreparation();
    // Asks the web service to let the player in, then fills the loading bar and enters the home scene.
    static void Login(std::function<void()> onRefused);
    // The player's records from the disk, and the models' data from them.
    static void CreateLoginData();

    // ---- the steps of an update; they need VersionData ----
    static void ShowEmergencyAnnouncement();
    static void CheckResourceForUpdates();
    static void CheckTheDataVersion();
    static void RequestNormalAnnouncement();
    // The board; when it is closed, the launch goes on.
    static void ShowNormalAnnouncement();
    static void CloseNormalAnnouncementButtonClickHandler();
    static const std::vector<OrbFramework::ServerPreset>& Asset_Server_List();

    // ---- the steps at the game server ----
    static void ConnectGameServer();
    static void ReconnectGameServer();
    // The player may try again.
    static void ConnectGameServerFailed();
    // No server gives tokens or a flow, or takes what was left unsent: these only tell how far the launch is.
    static void GenerateToken();
    static void RegenerateToken();
    static void RequestFlow();
    static void SendCacheMessage();
    static void CompareDevice(bool isSameDevice);
    static void RequestTime();
    static void RequestGameData();
    // "host:8080"; an empty host and port 0, with an error line, when it isn't one.
    static std::pair<std::string, int> ParseURL(std::string_view url);

    static inline Engine::Event<LaunchProgress> Event_OnLaunchProgressChanged;
    static LaunchProgress CurrentProgress() { return currentProgress; }

    // The records that are played with: read by the models, saved by GameMgr. None until a launch has loaded them.
    static inline std::shared_ptr<gameNetwork::GetLoginDataResponse> LoginData;
    // What the server says of this version; none unless it was asked.
    static inline std::shared_ptr<gameNetworkData::GetVersionControlResponse> VersionData;
    // What the announcement board shows; none: nothing.
    static inline std::shared_ptr<OrbFramework::NoticeInfo> Notice;

private:
    static void ClearOldPackages();
    // What was loaded from packages is loaded anew.
    static void ForgetPackages();
    static void ReloadTables();
    static void RequestVersionControl();
    static void AskForNetwork(void (*retry)());
    static void CheckLogin();
    static void FillLoadingBar();
    static void EnterGame();
    static void HideBehindClouds(void (*enter)());
    static void TakeSavedData();
    static bool MayPlayNow();
    static void GameDisableTimeHandler();
    static void StartPlaying(std::shared_ptr<gameNetwork::GetLoginDataResponse> records);
    static void SetProgress(LaunchProgress progress);
    // With the number of the step that runs.
    static void LogStep(std::string_view text);
    static std::function<void(bool)> OnlyAnswer(std::function<void(bool)> onAnswer);

    static void UpdateVersionHandler();
    static void NotUpdateVersionHandler();
    static void LoginButtonClickHandler(gameNetworkData::PlatformType platform);
    static void CompareAssetBundleFinishedHandle(int64_t size);
    static void StartDownloadAssetBundleHandler();
    static void UpdateAssetBundleFinishHandle(bool haveNewResource);
    static void DownloadVersionErrorHandler(const std::string& error);
    static void DownloadAssetBundleErrorHandler();
    static void ConnectGameServerSuccessful();
    static void SendCacheMessageCompleted();
    static void ResponseGameData(OrbFramework::InteractiveData& reply);

    static inline const OrbFramework::Debug launchLog{"LaunchMgr"};
    static constexpr int SaveTimeInterval = 30;  // seconds
    static inline LaunchProgress currentProgress{};
    static inline Engine::Ref<LaunchUICtrl> launchUI;
    static inline int lastQuestion = 0;
    static inline Engine::Tween loadingBar;
};

}
