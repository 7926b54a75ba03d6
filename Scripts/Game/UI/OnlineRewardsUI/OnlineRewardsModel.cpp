/*
 * Counts the seconds that the game runs each day and unlocks gifts as the count reaches the time
 * in their rows. The record holds the count, the gifts with their claim marks and the time of the
 * next reset. Loading cleans the record and resets it if the day is over, then starts an alarm for
 * the next day and a timer for the seconds. A gift's status is worked out from the record whenever
 * it is asked for, and one event tells the screen of changes.
 */
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/ActivityNewType.h"
#include "Scripts/Game/Util/Alarm.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/Game/Util/SavedTime.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(OnlineRewardsModel)

static Alarm nextDay;

static gameNetworkData::DailyRewardData& Record() { return *PlayerModel::GameData().mutable_dailyrewarddata(); }
const gameNetworkData::DailyRewardData& OnlineRewardsModel::dailyRewardData() { return Record(); }

static const ActivityRewardTableData& Row(const OnlineRewardsModel::Item& item) {
    return RowOf<ActivityRewardTableData>(item.tableid());
}

// The result points into the record's list, so it mustn't be kept past a change of the list, such
// as the reset for a new day. Null if nothing passes the test.
template <class Test>
static const OnlineRewardsModel::Item* First(Test test) {
    const auto& list = Record().list();
    const auto found = std::ranges::find_if(list, test);
    return found == list.end() ? nullptr : &*found;
}

// ---- the day ----

void OnlineRewardsModel::InitializeGameData() {
    // Gifts whose row has left the table go first, because the code below looks up the row of each
    // one that remains.
    Protocol::RemoveIf(*Record().mutable_list(), [](const Item& item) {
        return !TableDataMgr::GetSingle<ActivityRewardTableData>(item.tableid());
    });
    Record().set_nextrefreshtime(UnlessFarAhead(Record().nextrefreshtime(), TimerMgr::EndOfDayTimestampSecond()));
    if (TimerMgr::TimestampSecond() >= Record().nextrefreshtime()) InitDailyRewardData();
    StartResetTimer();
    CountSecond();
}

// Clear also drops the online time and the claim marks, so gifts not taken by the end of the day
// are lost.
void OnlineRewardsModel::InitDailyRewardData() {
    Record().Clear();
    Record().set_nextrefreshtime(TimerMgr::EndOfDayTimestampSecond());
    for (const auto* row : ActivityRewards(ActivityNewType::OnlineReward)) Record().add_list()->set_tableid(row->id);
}

void OnlineRewardsModel::StartResetTimer() { nextDay.Set(Record().nextrefreshtime(), &OnTimerEnd); }

void OnlineRewardsModel::OnTimerEnd() {
    InitDailyRewardData();
    StartResetTimer();
    Event_RequestOnlineRewardsDataSucceed.Raise();
}

// Timers that count seconds stand still in the background.
void OnlineRewardsModel::CountSecond() {
    // Each tick sets up the next one; stopping the kept timer first leaves no second count running
    // beside it.
    TimerMgr::Stop(secondTimer);
    secondTimer = TimerMgr::StartTimerWithTimeInterval(1, [](auto&&...) {
        Record().set_dailyonlinetime(Record().dailyonlinetime() + 1);
        CountSecond();
        // Tests for exactly 0, so a gift raises the event in one second and not in all that
        // follow. With an onlineTime of 300 that is the tick from 299 to 300; at 301 the rest is
        // -1. This needs the count to rise by ones.
        const bool isOneReached = First([](const Item& item) { return SecondsLeft(item) == 0; }) != nullptr;
        if (isOneReached) Event_RequestOnlineRewardsDataSucceed.Raise();
    });
}

// ---- the gifts ----

int64_t OnlineRewardsModel::SecondsLeft(const Item& item) { return Row(item).onlineTime - Record().dailyonlinetime(); }

// The claim mark goes before the time, so a claimed gift stays Claimed although its time is
// reached.
RewardStatus OnlineRewardsModel::Status(const Item& item) {
    if (item.status() != 0) return RewardStatus::Claimed;
    return SecondsLeft(item) > 0 ? RewardStatus::Locked : RewardStatus::Available;
}

const std::vector<Article>& OnlineRewardsModel::GetRewardItem(int tableId) {
    return RowOf<ActivityRewardTableData>(tableId).reward;
}

bool OnlineRewardsModel::GetItemCanRecive(int tableId) {
    const Item* item = First([&](const Item& entry) { return entry.tableid() == tableId; });
    return item && Status(*item) == RewardStatus::Available;
}

const OnlineRewardsModel::Item* OnlineRewardsModel::CanReciveOnlineReward() {
    return First([](const Item& item) { return Status(item) == RewardStatus::Available; });
}

// First in the order of the list, which is the soonest only if the rows come in rising onlineTime.
const OnlineRewardsModel::Item* OnlineRewardsModel::HasRewardNotLock() {
    return First([](const Item& item) { return SecondsLeft(item) > 0; });
}

void OnlineRewardsModel::RequestReciveOnlineRewards() {
    std::vector<Article> rewards;
    for (Item& item : *Record().mutable_list()) {
        if (Status(item) != RewardStatus::Available) continue;
        // Marked before anything is granted, so whatever asks for the status during the grant no
        // longer finds the gift available.
        item.set_status(1);
        rewards.insert(rewards.end(), Row(item).reward.begin(), Row(item).reward.end());
    }
    if (rewards.empty()) return;
    Rewards::Grant(rewards);
    Event_RequestOnlineRewardsDataSucceed.Raise();
}

}
