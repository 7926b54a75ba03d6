#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Manage/GameMgr/SaveFile.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/Util/PlayerUtil.h"

#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

static SaveFile gameFile("GameData"), accountFile("AccountData");

// The time of the save belongs to the record, but is no change by itself.
template <class Record>
static void SaveIfChanged(SaveFile& file, int userId, Record& record, std::string_view report) {
    if (!file.IsChanged(userId, record)) return;
    record.set_lastsavetime(TimerMgr::TimestampSecond());
    if (file.Write(userId, record)) Debug::Log(report);
}

void GameMgr::SaveData() {
    if (_saveLoopEnabled) StartSaveLoop(_saveLoopInterval);
    if (!LaunchMgr::LoginData) return;
    auto& account = *LaunchMgr::LoginData->mutable_base();
    SaveIfChanged(gameFile, account.userid(), *LaunchMgr::LoginData->mutable_game(), "GameData saved.");
    account.set_isnew(false);
    SaveIfChanged(accountFile, account.userid(), account, "AccountData saved.");
}

void GameMgr::StartSaveLoop(int interval) {
    StopSaveLoop();
    _saveLoopInterval = interval;
    _saveLoopTimer = TimerMgr::StartTimerWithTimeInterval(static_cast<float>(interval), [](auto&&...) { SaveData(); });
    _saveLoopEnabled = true;
}

void GameMgr::StopSaveLoop() {
    TimerMgr::Stop(_saveLoopTimer);
    _saveLoopEnabled = false;
}

gameNetworkData::GameData GameMgr::LoadGameData(int userId) {
    gameNetworkData::GameData game;
    if (gameFile.Load(userId, game)) return game;
    Debug::Log("No GameData file found, creating new GameData.");
    return PlayerUtil::CreateGameData();
}

gameNetworkData::AccountData GameMgr::LoadAccountData(int userId) {
    gameNetworkData::AccountData account;
    if (!accountFile.Load(userId, account)) {
        Debug::Log("No AccountData file found, creating new AccountData.");
        return PlayerUtil::CreateAccountData(userId);
    }
    // Saves go where the account says: a record without its id would never be found again.
    if (account.userid() == 0) account.set_userid(userId);
    return account;
}

}
