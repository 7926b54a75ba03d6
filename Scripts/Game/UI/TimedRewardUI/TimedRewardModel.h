#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/PlayerData/DailyModel.h"

#include <vector>

namespace Game {

// Locked before its hours, Expired after them.
enum class TimedRewardState { Locked = 0, Expired = 1, Available = 2, Claimed = 3 };

// Small gifts that are there at certain hours of the player's day, each once a day.
class TimedRewardModel : public DailyModel {
public:
    static TimedRewardState GetTimedRewardState(int id);
    // Of all, in the table's order.
    static std::vector<TimedRewardState> GetTimedRewardStates();
    static bool IsAnyTimedRewardAvailable();
    // Does nothing for one that can't be taken.
    static void ClaimTimedReward(int id);
    static inline Engine::Event<const std::vector<TimedRewardState>&> OnTimeRewardsStateChanged;

protected:
    void ResetDay() override;
    void OnNewDay() override { TellStates(); }

private:
    static void TellStates();
    static void StartRefreshStateChangeTimer();
};

}
