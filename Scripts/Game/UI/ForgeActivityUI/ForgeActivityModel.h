#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <cstdint>
#include <map>
#include <vector>

namespace OrbFramework {
struct ActivityRewardTableData;
}

namespace Game {

// A festival of the game server: rewards, grade after grade, for the chests that were opened, and packs for money. The
// server keeps the count and grants all of it; without a connection nothing has been counted and nothing is for sale.
class ForgeActivityModel : public OrbFramework::IModel {
public:
    void Initialize() override;
    void InitializeGameData() override;

    static void RequestForgeActivityData();
    static inline Engine::Event<> Event_RequesForgeActivityDataSucceed, Event_NotOpen;
    static inline int curCount = 0;
    static inline int64_t endTime = 0;  // in milliseconds; the home screen shows the way until then

    // The first that wasn't claimed, or the last.
    static const OrbFramework::ActivityRewardTableData& CurrentGrade();
    // The count at which the current grade can be claimed.
    static float NeededCount();
    static bool IsAllClaimed();
    // Claims the current grade.
    static void RequestGetForgeActivityReward();
    static inline Engine::Event<> Event_RequesGetActivityRewardSucceed;

    static int GetLeftBuyCount(int purchaseId);
    // A pack that the server doesn't sell now is refused: nobody would deliver it.
    static void BuyGift(int purchaseId);
    static inline Engine::Event<> Event_BuySucceed;

private:
    static size_t CurrentIndex();
    static inline std::vector<bool> isClaimed;   // by grade
    static inline std::map<int, int> buyCounts;  // of the packs that are for sale
};

}
