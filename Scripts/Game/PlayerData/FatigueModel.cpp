/*
 * Brings a player's stamina back over time and counts the refills of the day. The saved
 * nextrefreshtime, in seconds, says when the next point is due, and a single timer runs towards
 * it. When it ends, the points due are added, the due time moves on and the timer starts again
 * until the limit is reached. ChangeTierdLimt has to run first, as it sets the limit and the
 * seconds a point takes, on which the rest relies.
 */
#include "Scripts/Game/PlayerData/FatigueModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/BuySuppliesModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/ConstValue.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using gameNetworkData::FatigueValue;

namespace Game {

REGISTER_MODEL(FatigueModel)

static void LevelChanged(int, int) { FatigueModel::ChangeTierdLimt(); }

void FatigueModel::Initialize() {
    DailyModel::Initialize();
    PlayerModel::OnLevelChanged.Add(&LevelChanged);
    PayMallModel::OnVipLevelChanged.Add(&LevelChanged);
}

void FatigueModel::ResetDay() {
    fatigueData().set_boughtcount(0);
    fatigueData().set_watchadcount(0);
}

void FatigueModel::InitializeGameData() {
    DailyModel::InitializeGameData();
    // Static, so it would keep the last player's limit. With 0 the stamina counts as full, and no
    // timer starts before ChangeTierdLimt has found its rows.
    maxFatigue = 0;
    adMaxBuyCount = ConstValue(1205);
}

void FatigueModel::InitializeDependentData() {
    DailyModel::InitializeDependentData();
    ChangeTierdLimt();
    if (IsFull()) return;
    SupplementOfflineReward();
    StartTimerCount();
}

gameNetworkData::FatigueData& FatigueModel::fatigueData() { return *PlayerModel::GameData().mutable_fatiguedata(); }

bool FatigueModel::IsFull() { return PlayerModel::GetPlayerAttribute(FatigueValue) >= maxFatigue; }

void FatigueModel::ChangeTierdLimt() {
    const auto* vip = TableDataMgr::GetSingle<VipTableData>(PayMallModel::VipLevel());
    const auto* level = TableDataMgr::GetSingle<RoleLevelTableData>(PlayerModel::Level());
    if (!vip || !level) return;
    MaxBuyCount = vip->tiredBuyLimit;
    maxFatigue = vip->tiredLimit + level->maxStrength;
    // At least 1, because RestoreDue divides by it.
    OutputTime = std::max(1, level->strengthRestoreGapTime);
    PlayerModel::SetPlayerAttribute(gameNetworkData::tiredLimit, maxFatigue);
    if (IsFull() && TimerMgr::GetTimerStatus(timerId) != TimerStatus::Running) CheckToStartTimerCount();
}

// ---- points that come back ----

void FatigueModel::CheckToStartTimerCount() {
    fatigueData().set_nextrefreshtime(TimerMgr::TimestampSecond() + OutputTime);
    StartTimerCount();
}

void FatigueModel::StartTimerCount() {
    StopTimerCount();
    if (IsFull()) return;
    // A point that is due this very moment still needs an end ahead.
    const int64_t end = std::max(fatigueData().nextrefreshtime() * 1000, TimerMgr::TimestampMillisecond() + 1);
    timerId = TimerMgr::StartTimerWithMillisecondTimestamp(end, [](const std::any&) { OnTimerEnd(); });
}

void FatigueModel::StopTimerCount() { TimerMgr::Stop(timerId); }

void FatigueModel::OnTimerEnd() {
    // First the points, as this moves the due time on; StartTimerCount would otherwise aim at the
    // one that has just passed.
    RestoreDue();
    StartTimerCount();
}

// One point, and those of the time that passed since while the game was in the background or closed.
void FatigueModel::RestoreDue() {
    const int64_t due = fatigueData().nextrefreshtime();
    // With a point due at 1000, 300 seconds for each and the clock at 1650, this is 650 / 300 + 1
    // = 3 points, for 1000, 1300 and 1600. The next is then due at 1900, so the 50 seconds already
    // waited are kept.
    const int64_t points = (TimerMgr::TimestampSecond() - due) / OutputTime + 1;
    Restore(points);
    fatigueData().set_nextrefreshtime(due + points * OutputTime);
}

// Never beyond the limit, and never takes away what a refill has put above it.
void FatigueModel::Restore(int64_t points) {
    const int64_t value = PlayerModel::GetPlayerAttribute(FatigueValue);
    // With a limit of 100, a value of 98 and 3 points give 100, while 120 stays 120.
    PlayerModel::SetPlayerAttribute(FatigueValue, std::max(value, std::min<int64_t>(value + points, maxFatigue)));
}

void FatigueModel::SupplementOfflineReward() {
    const int64_t now = TimerMgr::TimestampSecond(), due = fatigueData().nextrefreshtime();
    // A later one was set while the clock was ahead.
    const int64_t latest = now + OutputTime;
    // 0 means that no time was saved yet; counted from there, the points would fill the stamina at
    // once.
    if (due == 0 || due > latest) return fatigueData().set_nextrefreshtime(latest);
    if (now > due) RestoreDue();
}

// ---- refills ----

void FatigueModel::ModifyFatigueValue(int64_t count) { PlayerModel::ModifyPlayerAttribute(FatigueValue, count); }

void FatigueModel::Buy(const Article& cost, const Article& reward, int refills) {
    BuySuppliesModel::BuySupplies(cost, {reward});
    fatigueData().set_boughtcount(fatigueData().boughtcount() + refills);
}

void FatigueModel::WatchAd(const Article& reward) {
    Rewards::Grant({reward});
    fatigueData().set_watchadcount(fatigueData().watchadcount() + 1);
}

}
