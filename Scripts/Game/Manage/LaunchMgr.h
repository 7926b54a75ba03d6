#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Ref.h"

#include <boost/describe/enum.hpp>
#include <functional>
#include <memory>
#include <string>
#include <utility>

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
// chain of callbacks; every tear-down of the game begins it again.
class LaunchMgr {
public:
    // Once, in the scene "Loading", which it leaves.
    static void Initialize();

    // ---- the steps, in their order ----
    static void VerifyLocalResources();
    static void LoginPreparation();
    // Asks the web service to let the player in, then fills the loading bar and enters the home scene.
    static void Login(std::function<void()> onRefused);
    // The player's records from the disk, and the models' data from them.
    static void CreateLoginData();

    static inline Engine::Event<LaunchProgress> Event_OnLaunchProgressChanged;
    static LaunchProgress CurrentProgress() { return currentProgress; }

    // The records that are played with: read by the models, saved by GameMgr. None until a launch has loaded them.
    static inline std::shared_ptr<gameNetwork::GetLoginDataResponse> LoginData;
    // What the server says of this version; none unless it was asked.
    static inline std::shared_ptr<gameNetworkData::GetVersionControlResponse> VersionData;

    // Deletes all packages that were downloaded.
    static void ClearLocalAssetbundle();

private:
    static void RequestVersionControl();
    static void AskForNetwork(void (*retry)());
    static void CheckLogin();
    static void FillLoadingBar();
    static void SetProgress(LaunchProgress progress);
    static std::function<void(bool)> OnlyAnswer(std::function<void(bool)> onAnswer);

    static void UpdateVersionHandler();
    static void LoginButtonClickHandler(gameNetworkData::PlatformType platform);

    static constexpr int SaveTimeInterval = 30;  // seconds
    static inline LaunchProgress currentProgress{};
    static inline Engine::Ref<LaunchUICtrl> launchUI;
    static inline int lastQuestion = 0;
};

}
