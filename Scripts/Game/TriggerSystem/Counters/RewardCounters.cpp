/*
 * Counts rewards that wait outside of battle: offline gains, online rewards and sign-in days. Each
 * counter gives Follow a function that reads its model afresh and the one event of that model, so
 * no number is stored between events.
 */
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardModel.h"
#include "Scripts/Game/UI/OnlineRewardsUI/OnlineRewardsModel.h"
#include "Scripts/Game/UI/SevenDaySignInUI/SevenDaySignInModel.h"

#include <algorithm>

namespace Game {

namespace {

// All that the watch has gathered, whatever it is.
class OfflineRewardTimeCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted,
            [] {
                // Amounts of different rewards go into one sum, so 100 of one and 3 of another
                // give 103, and an empty list gives 0.
                int64_t sum = 0;
                for (const auto& reward : OfflineRewardModel::GetRewards(false)) sum += reward.count;
                return sum;
            },
            OfflineRewardModel::Event_RefreshReward);
    }
};
REGISTER_CLASS(Counters, OfflineRewardTimeCounter)

class OnlineRewardAvailableCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // The model returns a pointer, of which only the presence matters: null becomes 0 and a
        // reward becomes 1.
        Follow(
            counted, [] { return OnlineRewardsModel::CanReciveOnlineReward() != nullptr; },
            OnlineRewardsModel::Event_RequestOnlineRewardsDataSucceed);
    }
};
REGISTER_CLASS(Counters, OnlineRewardAvailableCounter)

// The days that wait to be taken.
class SevenDaySignInAvailableCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted, [] { return std::ranges::count(SevenDaySignInModel::StatusList(), RewardStatus::Available); },
            SevenDaySignInModel::OnStatusChange);
    }
};
REGISTER_CLASS(Counters, SevenDaySignInAvailableCounter)

}

}
