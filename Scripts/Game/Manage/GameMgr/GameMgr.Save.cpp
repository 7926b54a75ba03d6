#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Manage/GameMgr/SaveFile.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/DailyModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/PlayerUtil.h"
#include "Scripts/Game/Util/SavedTime.h"

#include <algorithm>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

static SaveFile gameFile("GameData"), accountFile("AccountData");
static bool isRefused = false;  // the disk takes nothing, and the player knows

// The time of the save belongs to the record, but is no change by itself. It doesn't go back with the clock: a day that
// has begun would begin again. Nor does it pass a midnight that the game hasn't noticed: that day would never begin.
template <class Record>
static bool SaveIfChanged(SaveFile& file, int userId, Record& record, std::string_view report) {
    if (!file.IsChanged(userId, record)) return true;
    const int64_t now = std::min(TimerMgr::TimestampSecond(), TimerMgr::EndOfDayTimestampSecond() - 1);
    record.set_lastsavetime(std::max(now, DailyModel::NotFarAhead(record.lastsavetime())));
    if (!file.Write(userId, record)) return false;
    isRefused = false;
    Debug::Log(report);
    return true;
}

// The account first: a new name is in it, its price in the game. Who is killed in between never pays for nothing.
static bool SaveRecords(gameNetwork::GetLoginDataResponse& records) {
    GridMapMgr::SaveGridMapCacheData();
    auto& account = *records.mutable_base();
    account.set_isnew(false);
    bool isSaved = SaveIfChanged(accountFile, account.userid(), account, "AccountData saved.");
    isSaved &= SaveIfChanged(gameFile, account.userid(), *records.mutable_game(), "GameData saved.");
    if (isSaved) PurchaseMgr::FinishSavedOrders();
    return isSaved;
}

// Also on the launch screen: the disk may have refused what an earlier player left.
bool GameMgr::SaveData() {
    if (_saveLoopEnabled) StartSaveLoop(_saveLoopInterval);
    bool isSaved = !LaunchMgr::LoginData || SaveRecords(*LaunchMgr::LoginData);
    isSaved = isSaved && accountFile.WriteRefused() && gameFile.WriteRefused();
    if (!isSaved) ThreadUtil::QueueActionToMainThread(&AskToSaveAgain);  // a game that ends needs no dialog
    return isSaved;
}

// From here on nothing new is saved until a launch has loaded the records again: what the models clear belongs to no
// save. Who plays then hasn't heard yet that the disk refuses.
void GameMgr::SaveForTheLastTime() {
    SaveData();
    LaunchMgr::LoginData = nullptr;
    isRefused = false;
}

// Once, however often the disk refuses: who closes the dialog plays on. Trying again that fails asks again.
void GameMgr::AskToSaveAgain() {
    if (std::exchange(isRefused, true)) return;
    ComUtil::ShowDialog_OneButton_CloseButton(L10Mgr::GetText(Texts::saveRefusedTitle),
                                              L10Mgr::GetText(Texts::saveRefused), L10Mgr::GetText(Texts::retry), [] {
                                                  isRefused = false;
                                                  Engine::Preferences::Flush();
                                                  SaveData();
                                              });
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
        account = PlayerUtil::CreateAccountData(userId);
    }
    // Who has no game yet is new, whatever this file says: a kill may have left one without the other.
    account.set_isnew(!gameFile.Exists(userId));
    // Saves go where the account says: a record without its id would never be found again.
    if (account.userid() == 0) account.set_userid(userId);
    // Offers count from these.
    const int64_t now = TimerMgr::TimestampSecond();
    account.set_registertime(UnlessFarAhead(account.registertime(), now));
    account.set_lastpurchasetime(UnlessFarAhead(account.lastpurchasetime(), now));
    return account;
}

}
