#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <vector>

namespace gameNetworkData {
class DailyRewardData;
class DailyRewardItemData;
}

namespace Game {

// Gifts for the time that the player spends in the running game each day.
class OnlineRewardsModel : public OrbFramework::IModel {
public:
    using Item = gameNetworkData::DailyRewardItemData;

    void InitializeGameData() override;

    static const gameNetworkData::DailyRewardData& dailyRewardData();
    static RewardStatus Status(const Item& item);
    static const std::vector<OrbFramework::Article>& GetRewardItem(int tableId);
    static bool GetItemCanRecive(int tableId);
    // The first gift that can be taken, and the first that is still to be reached; none at the end of the day's list.
    static const Item* CanReciveOnlineReward();
    static const Item* HasRewardNotLock();
    // Until a gift is reached.
    static int64_t SecondsLeft(const Item& item);
    // All that can be taken.
    static void RequestReciveOnlineRewards();
    static inline Engine::Event<> Event_RequestOnlineRewardsDataSucceed;  // a claim, a gift is reached, a new day

private:
    static void InitDailyRewardData();
    static void StartResetTimer();
    static void OnTimerEnd();
    static void CountSecond();
    static inline int secondTimer = 0;
};

}
