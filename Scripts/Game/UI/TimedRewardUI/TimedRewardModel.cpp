/*
 * Derives the state of each timed gift from the local hour and the ids claimed today, which lie in
 * the player's data. No state is stored: each question works it out anew. When something changes,
 * TellStates sets an alarm for the next hour that matters and raises the event with all states;
 * the alarm calls TellStates again, so the chain goes on until nothing more changes that day. A
 * new day clears the claims and starts it afresh.
 */
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardModel.h"

#include "Engine/Run/Clock.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/Alarm.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(TimedRewardModel)

static Alarm nextChange;

void TimedRewardModel::ResetDay() { PlayerModel::GameData().clear_claimedtimedrewards(); }

// ---- the hours ----

// By the clock that begins the day: the device's may still show the evening before.
static Engine::LocalTime LocalNow() { return Engine::Clock::ToLocal(TimerMgr::TimestampMillisecond()); }

static TimedRewardState State(const FixedTimeRewardTableData& row) {
    const int hour = LocalNow().hour;
    // Asked before the hours, so a claimed gift stays Claimed after its time instead of turning
    // Expired.
    if (Protocol::Contains(PlayerModel::GameData().claimedtimedrewards(), row.id)) return TimedRewardState::Claimed;
    if (hour < row.startTime) return TimedRewardState::Locked;
    // The whole hour of endTime still counts: with 11 to 13 the gift is there at 13:59 and Expired
    // at 14:00.
    return hour > row.endTime ? TimedRewardState::Expired : TimedRewardState::Available;
}

TimedRewardState TimedRewardModel::GetTimedRewardState(int id) {
    const auto* row = TableDataMgr::GetSingle<FixedTimeRewardTableData>(id);
    return row ? State(*row) : TimedRewardState::Locked;
}

std::vector<TimedRewardState> TimedRewardModel::GetTimedRewardStates() {
    std::vector<TimedRewardState> states;
    for (const auto* row : TableDataMgr::GetAll<FixedTimeRewardTableData>()) states.push_back(State(*row));
    return states;
}

bool TimedRewardModel::IsAnyTimedRewardAvailable() {
    return std::ranges::count(GetTimedRewardStates(), TimedRewardState::Available) > 0;
}

void TimedRewardModel::TellStates() {
    StartRefreshStateChangeTimer();
    OnTimeRewardsStateChanged.Raise(GetTimedRewardStates());
}

// To the next full hour that opens or ends one; midnight has its own way.
void TimedRewardModel::StartRefreshStateChangeTimer() {
    constexpr int midnight = 24, hour = 3600;
    int next = midnight;
    for (const auto* row : TableDataMgr::GetAll<FixedTimeRewardTableData>()) {
        // Only Locked and Available gifts can still change by the clock; the earliest such hour
        // wins.
        if (State(*row) == TimedRewardState::Locked) next = std::min(next, row->startTime);
        if (State(*row) == TimedRewardState::Available) next = std::min(next, row->endTime + 1);
    }
    // Also when a gift lasts through hour 23: OnNewDay tells the states then.
    if (next >= midnight) return;
    const Engine::LocalTime local = LocalNow();
    const int64_t now = TimerMgr::TimestampSecond();
    // At 11:20:15 with next = 14 this adds 3 * 3600 - 1200 - 15 = 9585 seconds, which is 14:00:00.
    const int64_t time = now + (next - local.hour) * hour - local.minute * 60 - local.second;
    // The clocks may be put forward or back until then.
    const int shift = Engine::Clock::ZoneOffsetSeconds(time) - Engine::Clock::ZoneOffsetSeconds(now);
    // If the clocks go forward an hour before then, the offset grows by 3600 and the alarm must
    // come 3600 seconds sooner.
    nextChange.Set(time - shift, &TellStates);
}

// ---- claiming ----

void TimedRewardModel::ClaimTimedReward(int id) {
    // Keeps a second claim from paying again; an unknown id reads as Locked and ends here too, so
    // the row below exists.
    if (GetTimedRewardState(id) != TimedRewardState::Available) return;
    // Noted before the grant, so whatever asks for the state during it already finds the gift
    // claimed.
    PlayerModel::GameData().add_claimedtimedrewards(id);
    Rewards::Grant(RowOf<FixedTimeRewardTableData>(id).reward);
    TellStates();
}

}
