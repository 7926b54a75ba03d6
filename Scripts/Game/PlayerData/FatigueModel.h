#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/PlayerData/DailyModel.h"

#include <cstdint>

namespace gameNetworkData {
class FatigueData;
}
namespace OrbFramework {
struct Article;
}

namespace Game {

// Stamina, which chapters cost. Below its limit it comes back point by point, also while the game is closed; refills
// can lift it above.
class FatigueModel : public DailyModel {
public:
    void Initialize() override;
    void InitializeGameData() override;
    void InitializeDependentData() override;

    // Throws before the first login.
    static gameNetworkData::FatigueData& fatigueData();
    static inline int adMaxBuyCount = 0;  // refills for watching adverts
    static inline int MaxBuyCount = 0;    // refills to buy
    static inline int maxFatigue = 0;
    static inline int OutputTime = 0;  // seconds for a point
    static inline int timerId = 0;     // runs towards the next point

    static inline Engine::Event<> Event_NewDay;  // with new refills

    // After a change of the player's level or VIP level.
    static void ChangeTierdLimt();

    // From now on, or on towards the point that is due next. Nothing starts at or above the limit.
    static void CheckToStartTimerCount();
    static void StartTimerCount();
    static void StopTimerCount();

    static void ModifyFatigueValue(int64_t count);
    // Refills, which the caller has checked.
    static void Buy(const OrbFramework::Article& cost, const OrbFramework::Article& reward, int refills = 1);
    static void WatchAd(const OrbFramework::Article& reward);

protected:
    void ResetDay() override;
    void OnNewDay() override { Event_NewDay.Raise(); }

private:
    static void SupplementOfflineReward();
    static void RestoreDue();
    static void Restore(int64_t points);
    static void OnTimerEnd();
    static bool IsFull();
};

}
