/*
 * Works out which top-up gifts are reached, taken or still locked, by comparing the account's
 * recharge with the rows of the table. Nothing is cached: the status is derived on each call from
 * the recharge and from the ids of claimed rows in the game data. Taking a gift records its id,
 * grants the reward and tells the listeners.
 */
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeGiftModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(CumulativeRechargeGiftModel)

static bool IsReached(const AccumulateRechargeTableData* row) {
    // Paying exactly the needed sum is enough.
    return PlayerModel::AccountData().recharge() >= row->needCount;
}

std::vector<const AccumulateRechargeTableData*> CumulativeRechargeGiftModel::GetRechargeTableData(bool isToday) {
    constexpr int today = 1, total = 2;
    std::vector<const Row*> rows;
    // Keeps the order of the table, which MaxUnlockIndex relies on.
    for (const auto* row : TableDataMgr::GetAll<Row>())
        if (row->type == (isToday ? today : total)) rows.push_back(row);
    return rows;
}

RewardStatus CumulativeRechargeGiftModel::GetStatus(const Row& row) {
    // Comes first, so a claimed row is not offered again although its sum is still reached.
    if (Protocol::Contains(PlayerModel::GameData().claimedcumulativerechargegifts(), row.id))
        return RewardStatus::Claimed;
    return IsReached(&row) ? RewardStatus::Available : RewardStatus::Locked;
}

int CumulativeRechargeGiftModel::MaxUnlockIndex(bool isToday) {
    const auto rows = GetRechargeTableData(isToday);
    // Stops at the first row not reached, so the sums should rise. With needs of 10, 50 and 100
    // and 50 paid, it stops at index 2 and gives 1; with nothing paid it gives 0 - 1 = -1.
    return static_cast<int>(std::ranges::find_if_not(rows, &IsReached) - rows.begin()) - 1;
}

bool CumulativeRechargeGiftModel::HasAvailable(bool isToday) {
    return std::ranges::any_of(GetRechargeTableData(isToday),
                               [](const Row* row) { return GetStatus(*row) == RewardStatus::Available; });
}

void CumulativeRechargeGiftModel::TookGift(const Row& row) {
    if (GetStatus(row) != RewardStatus::Available) return;
    // Recorded before the event, so listeners that ask for the status already get Claimed.
    PlayerModel::GameData().add_claimedcumulativerechargegifts(row.id);
    Rewards::Grant(row.reward);
    OnGiftStatusChanged.Raise();
}

}
