/*
 * Passes rewards to PlayerModel and then tells of them; an empty list does neither. Those granted
 * by the server are followed by saving the records.
 */
#include "Scripts/Game/PlayerData/Rewards.h"

#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Game {

void Rewards::Grant(const Articles& articles) {
    if (articles.empty()) return;
    PlayerModel::AddRewards(articles);
    Event_Granted.Raise(articles);
}

void Rewards::Grant(const gameNetworkData::GetRewardsSucceedData& granted) {
    Grant(ComUtil::GetRewardCommon(granted).rewardList);
    PurchaseMgr::SaveRecords();
}

}
