#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/PlayerData/DailyModel.h"

#include <functional>

namespace Game {

// Adverts that the player watches for a reward. The month card skips them; the second choice of a day leads to an offer
// that does, and from there to the advert.
//     AdsModel::UserChoseToWatchAd([] { FatigueModel::WatchAd(reward); });
class AdsModel : public DailyModel {
public:
    // The reward may never come: wait for nothing.
    static void UserChoseToWatchAd(std::function<void()> reward);
    // The phone says that the advert was watched.
    static void AdsRewardCallback();

    // Lost battles that adverts have made up for today, and how many more they may.
    static inline int battleLoseRecoverCount = 0;
    static int BattleLoseRecoverRemainCount();
    static bool CanRecoverBattleLoseItem() { return BattleLoseRecoverRemainCount() > 0; }

    // Before the second advert of a day.
    static inline Engine::Event<> Event_MonthCardOffered;
    // Whoever has closed the offer gets what he had asked for.
    static void GoOnAfterOffer();

    void InitializeGameData() override;

protected:
    void ResetDay() override;

private:
    static void PlayAd(std::function<void()> reward);

    static inline std::function<void()> adsCallback;  // of the advert that plays
    static inline std::function<void()> afterOffer;   // waits for the offer to be closed
};

}
