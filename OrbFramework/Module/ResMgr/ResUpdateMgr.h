#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Run/Fiber.h"
#include "OrbFramework/Util/OrderedMap.h"

#include <filesystem>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Brings the downloaded packages up to date with a server: compares the local files with the server's list, says how
// much there is to load, and loads it when told to. ResMgr reads the result.
class ResUpdateMgr {
public:
    enum class Phase {
        None,
        CalculateLocalVersion,
        DownloadServerVersion,
        CompareVersion,
        DownloadAssetBundle,
        UpdateCompleted
    };
    struct UpdateFileInfo {
        std::string fileName;
        std::string fileHash;  // MD5 in lower-case hexadecimal digits
        int64_t fileSize = 0;
    };

    // The list of files can't be had, and why.
    static inline Engine::Event<const std::string&> Event_DownloadVersionError;
    static inline Engine::Event<> Event_DownloadVersionFinished;
    // How many bytes there are to load; 0: nothing has changed.
    static inline Engine::Event<int64_t> Event_CompareVersionFinished;
    static inline Engine::Event<> Event_DownloadAllAssetBundleFinished;
    // Whether there are other packages than before.
    static inline Engine::Event<bool> Event_UpdateAssetBundleFinished;
    // Some files failed each time.
    static inline Engine::Event<> Event_DownloadAssetBundleError;

    static void Initialize();
    // An empty address: there is no update any more, what was loaded goes.
    static void CheckToUpdate(const std::string& address);
    // After Event_CompareVersionFinished. Called again, it goes on with what is left.
    static void StartDownloadAssetBundles();
    static void ClearLocalAssetbundle();
    static void Clear();

    static Phase CurrentPhase() { return phase; }
    static int64_t TotalSize() { return totalSize; }
    static int64_t DownloadedSize() { return downloadedSize; }
    static float CurrentProgress();

private:
    using FileMap = OrderedMap<std::string, UpdateFileInfo>;

    static Engine::Fiber Check();
    static Engine::Fiber CalculateLocalFileVersion();
    static Engine::Fiber DownloadVersionFromServer();
    static Engine::Fiber CompareVersion();
    static Engine::Fiber DownloadAssetBundles();
    static Engine::Fiber DownloadFile(UpdateFileInfo file);
    static void UpdateAssetBundleFinished(bool haveNewResource);

    static FileMap ReadVersionFile(std::string_view text);
    static void Queue(const FileMap& server, const std::string& file);
    // What is wrong with a file that came; empty when it is in its place.
    static std::string Store(const UpdateFileInfo& file, const std::string& body);

    static inline Phase phase = Phase::None;
    static inline std::string platform = "Android";
    static inline std::string serverABDirectory;
    static inline std::string serverVersionInfo;
    static inline FileMap localVersion;
    static inline std::vector<UpdateFileInfo> willDownloadFiles;
    static inline std::vector<UpdateFileInfo> downloadedErrorFiles;
    static inline int64_t totalSize = 0;
    static inline int64_t downloadedSize = 0;
    static inline uint64_t running = 0;  // the fiber
};

}
