#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Log.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Util/StepOrder.h"
#include "Scripts/Game/Manage/GameMgr/GameState.h"

#include <string>

namespace OrbFramework {
enum class DisconnectionType : int32_t;
struct InteractiveData;
}
namespace gameNetworkData {
class AccountData;
class GameData;
enum EquipmentType : int;
}

namespace Game {

// Why the running launch was started.
enum class LaunchTypeEnum { None = 0, NormalLogin = 1, ManualReconnection = 2, Logout = 3, RepairData = 4 };

// The backbone of the game: brings its services up, steps them in each frame, knows what the player does, saves the
// player's records, and takes the running game down to launch it anew. Its state is static and outlives every scene;
// the component on the object "Manager" gives it frames and the application's events. Its sources:
//     GameMgr.cpp           start, frames, the end of a launch, the server's time
//     GameMgr.State.cpp     what the player does
//     GameMgr.Save.cpp      the player's records on the disk
//     GameMgr.TearDown.cpp  taking the running game down
class GameMgr : public Engine::Component {
public:
    static constexpr int stepOrder = OrbFramework::StepOrder::gameManager;

    // ---- start ----
    static void StartLoading();
    // Purchases are saved with the player's records.
    static void KeepPurchases();
    static void StartTheMainScene();
    // The player's data stand: on to the home scene.
    static void LaunchCompleted();
    static inline LaunchTypeEnum LaunchType = LaunchTypeEnum::None;
    // Of the app, as of its last start; empty at the first.
    static const std::string& CurrentVersion() { return currentVersion; }
    static void ResetVersion(const std::string& version);

    // ---- what the player does ----
    // The state alone. SceneMgr::SwitchScene changes what is on screen, too.
    static void SwitchGameState(GameState value);
    static inline Engine::Event<GameState, GameState> OnGameStateLeave;  // the state left, the next
    static inline Engine::Event<GameState, GameState> OnGameStateEnter;  // the state before, the new one
    // Somebody plays, perhaps another than before: what screens keep of the player begins anew.
    static inline Engine::Event<> OnLoggedIn;
    static GameState CurrentState() { return currentState; }
    static GameState LastState() { return lastState; }
    // False until the first switch.
    static bool HaveLastState() { return hasLastState; }

    // ---- saving ----
    // Writes the records that have changed; true when all are on the disk. Then a save comes by itself after the
    // interval.
    static bool SaveData();
    static void StartSaveLoop(int interval);
    static void StopSaveLoop();
    // New ones for a player without files.
    static gameNetworkData::GameData LoadGameData(int userId);
    static gameNetworkData::AccountData LoadAccountData(int userId);

    // ---- taking the running game down; each ends in a new launch ----
    // After the connection is lost for good. With a rollback, what was not saved yet is given up.
    static void OnGameClientManualDisconnent(OrbFramework::DisconnectionType type, int code, bool rollback);
    static void OnGameClientManualReconnect();
    static void LogoutAccount();
    // Only after a launch has been completed.
    static void ReLoading();
    // Reads the save files anew.
    static void RepairData();

    // ---- the application ----
    // Sets the game's clock; milliseconds since 1970. It is set anew from the server's every five minutes.
    static void ResetTime(int64_t timestamp, int offset);
    static void TakeServerTime(OrbFramework::InteractiveData& reply);
    // The account's own database.
    static void InitializeKvStore();
    // A pad's screen measures seven inches or more.
    static gameNetworkData::EquipmentType GetEquipmentType();
    // The program ends and starts anew, a second from now.
    static void RestartTheGame();
    // Asks the player whether to leave the game.
    static void AskToQuit();
    // What the back key does: closes what lies on top, and at home or before the login asks whether to quit. Phones
    // that have a question of their own always ask it.
    static void GoBack();
    static void ClearAllLocalCache();
    // Reads the table of sounds, which an update may have changed.
    static void InitializeSound();

    void OnCreated() override;
    void OnStart() override;
    void OnFixedStep() override;
    void OnStep() override;
    void OnPaused(bool isPaused) override;
    void OnQuit() override { SaveData(); }
    void OnDestroyed() override { SaveData(); }

private:
    static std::string GetTableDataHandle(const std::string& name);
    static void EnterGame();
    static void LogCallback(const std::string& condition, const std::string& stackTrace, Engine::LogKind kind);

    static void AskToSaveAgain();
    static void SaveForTheLastTime();
    static void StopPlaying();
    static void ReturnToLogin();

    static inline std::string currentVersion;
    static inline int updateTimeTimer = 0;
    static inline bool AutoReconnect = false;
    static inline bool enterGameCalled = false;

    static inline GameState currentState = GameState::Login, lastState = GameState::Login;
    static inline bool hasLastState = false;

    static inline int _saveLoopTimer = 0;
    static inline int _saveLoopInterval = 0;  // seconds
    static inline bool _saveLoopEnabled = false;
    BOOST_DESCRIBE_CLASS(GameMgr, (Engine::Component), (), (), ())
};

}
