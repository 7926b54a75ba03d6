/*
 * Gathers items at the interval of the current level's row and hands them out on a claim. The
 * saved record holds the time of the last claim, the time of the next output and the items so far.
 * At the start, outputs that fell due while the game was closed are made up; after that an alarm
 * wakes the model for each next one. Both ways go through Produce, and a claim empties the record
 * and starts the times anew.
 */
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/Alarm.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/SavedTime.h"

#include <algorithm>
#include <gameNetworkData.pb.h>
#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(OfflineRewardModel)

static Alarm nextOutput;

// In place of the time of the last claim: an open game has gathered all it can.
constexpr int64_t full = -1;

static gameNetworkData::OfflineReward& Record() { return *PlayerModel::GameData().mutable_offlinereward(); }

void OfflineRewardModel::Initialize() {
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::chapterId,
                                                         [](auto&&...) { UpdateOutputDataTable(); });
}

// The row has to be found first, since Produce throws without one as soon as an output is due.
void OfflineRewardModel::InitializeDependentData() {
    UpdateOutputDataTable();
    CheckOfflineTime();
}

void OfflineRewardModel::UpdateOutputDataTable() {
    // Without a current level the former row stays in use.
    if (const auto* row = ChapterModel::CurrentLevel()) LevelTableData = row;
}

int OfflineRewardModel::MaxOfflineTime() { return LevelTableData ? LevelTableData->outputMaxTime : 24 * 3600; }

int64_t OfflineRewardModel::GatheringTime() {
    return Record().operatetime() == full ? MaxOfflineTime() : TimerMgr::TimestampSecond() - Record().operatetime();
}

// ---- gathering ----

void OfflineRewardModel::CheckOfflineTime() {
    auto& record = Record();
    const int64_t now = TimerMgr::TimestampSecond();
    // A full record gathers nothing more until ClaimRewards writes a real time again.
    if (record.operatetime() == full) return;
    const bool wasAhead = UnlessFarAhead(record.nextoutputtime(), now) != record.nextoutputtime();
    // A record that was never started, or whose next output UnlessFarAhead would move, begins its
    // times anew; the items in it stay.
    if (record.operatetime() == 0 || wasAhead) UpdateRecordTime();
    Produce(now);
    if (GatheringTime() < MaxOfflineTime()) StartTimerCount();
}

void OfflineRewardModel::UpdateRecordTime() {
    const int64_t now = TimerMgr::TimestampSecond();
    Record().set_operatetime(now);
    Record().set_nextoutputtime(now + (LevelTableData ? LevelTableData->outputTime : 60));
}

void OfflineRewardModel::StartTimerCount() { nextOutput.Set(Record().nextoutputtime(), &OnOutputTimeEnd); }

// Late after a stay in the background: what was due meanwhile comes now.
void OfflineRewardModel::OnOutputTimeEnd() {
    const int64_t now = TimerMgr::TimestampSecond(), end = Record().operatetime() + MaxOfflineTime();
    // Outputs count only before the end: one due exactly at the end is left out.
    const bool hasMore = Produce(std::min(now, end - 1));
    if (now < end)
        StartTimerCount();
    else
        Record().set_operatetime(full);
    // Raised after the times are set, so that listeners read the new state.
    if (hasMore) Event_RefreshReward.Raise();
}

// All that is due by then.
bool OfflineRewardModel::Produce(int64_t until) {
    constexpr int64_t longestAbsence = 366 * 24 * 3600;  // a clock that was wrong by decades isn't an absence
    const int64_t next = std::max(Record().nextoutputtime(), until - longestAbsence);
    if (until < next) return false;
    if (!LevelTableData) throw std::logic_error("LevelTableData is null");
    // The output at next itself is the + 1. With next 1000, interval 60 and until 1130, count is
    // 130 / 60 + 1 = 3, for 1000, 1060 and 1120, and the next is due at 1180. An interval of 0
    // gives one output instead of a division by zero.
    const int64_t interval = LevelTableData->outputTime, count = (interval > 0 ? (until - next) / interval : 0) + 1;
    for (int64_t i = 0; i < count; i++) CalculateReward();
    Record().set_nextoutputtime(next + count * interval);
    return true;
}

// An item drawn again adds to its count, as the record maps each item to one number.
void OfflineRewardModel::CalculateReward() {
    const int amount = TableDataMgr::GetRandomValue(LevelTableData->randomOutputCountA);
    (*Record().mutable_rewards())[TableDataMgr::CalculateOutput(LevelTableData->randomOutputA)] += amount;
}

// ---- claiming ----

std::vector<Article> OfflineRewardModel::GetRewards(bool isAd) {
    const int64_t rate = isAd ? ConstValue(1103) : 1;
    std::vector<Article> rewards;
    for (const auto& [id, count] : Protocol::Sorted(*Record().mutable_rewards())) rewards.push_back({id, count * rate});
    return rewards;
}

// The list is copied before the record is cleared. The next output is then due a whole interval
// after the claim, whatever part of the old one had passed.
void OfflineRewardModel::ClaimRewards(bool isAd) {
    const std::vector<Article> rewards = GetRewards(isAd);
    if (rewards.empty()) return;  // taken while an advert ran
    Record().clear_rewards();
    UpdateRecordTime();
    StartTimerCount();
    Rewards::Grant(rewards);
    Event_RefreshReward.Raise();
}

}
