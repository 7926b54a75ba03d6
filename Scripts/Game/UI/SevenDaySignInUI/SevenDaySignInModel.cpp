/*
 * Keeps one status for each sign-in day in the player's game data, where a day goes from Locked to
 * Available to Claimed. The daily reset opens the first day that is still locked, and taking an
 * open day marks it and grants its reward. Both changes raise OnStatusChange, after which a
 * listener reads StatusList again.
 */
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/ActivityNewType.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

namespace Game {

REGISTER_MODEL(SevenDaySignInModel)

static auto& Days() { return *PlayerModel::GameData().mutable_sevendaysigninbonusstatus(); }

static size_t DayCount() { return ActivityRewards(ActivityNewType::SevenSignIn).size(); }

// Missing days are added as Locked before the base class runs, so that UnlockNext finds them
// should the base call ResetDay.
void SevenDaySignInModel::InitializeGameData() {
    while (static_cast<size_t>(Days().size()) < DayCount()) Days().Add(static_cast<int>(RewardStatus::Locked));
    DailyModel::InitializeGameData();
}

void SevenDaySignInModel::UnlockNext() {
    const auto next = std::ranges::find(Days(), static_cast<int>(RewardStatus::Locked));
    if (next == Days().end()) return;
    *next = static_cast<int>(RewardStatus::Available);
    OnStatusChange.Raise();
}

std::vector<RewardStatus> SevenDaySignInModel::StatusList() {
    std::vector<RewardStatus> statuses;
    for (int status : Days()) statuses.push_back(static_cast<RewardStatus>(status));
    // Pads a short list with Locked and cuts a long one, so that each status has a reward at the
    // same index.
    statuses.resize(DayCount(), RewardStatus::Locked);
    return statuses;
}

const std::vector<OrbFramework::Article>& SevenDaySignInModel::Reward(size_t day) {
    return ActivityRewards(ActivityNewType::SevenSignIn).at(day)->reward;
}

void SevenDaySignInModel::ReceiveReward(size_t day) {
    if (StatusList().at(day) != RewardStatus::Available) return;
    // Marked before the grant, so that a second call for this day stops at the check above.
    Days().Set(static_cast<int>(day), static_cast<int>(RewardStatus::Claimed));
    Rewards::Grant(Reward(day));
    OnStatusChange.Raise();
}

}
