#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace OrbFramework {
struct LevelTableData;
}

namespace Game {

// What the watch gathers: the level that the player has reached yields an item at a steady beat, also while the game is
// closed, until the player comes for it. A game that stays open stops after a day.
class OfflineRewardModel : public OrbFramework::IModel {
public:
    void Initialize() override;
    void InitializeDependentData() override;

    // What has been gathered; more of it for an advert.
    static std::vector<OrbFramework::Article> GetRewards(bool isAd);
    // Gives and shows it, and begins anew.
    static void ClaimRewards(bool isAd);
    static inline Engine::Event<> Event_RefreshReward;

    // Since the last claim, and the most that counts while the game is open. In seconds.
    static int64_t GatheringTime();
    static int MaxOfflineTime();

private:
    static void UpdateOutputDataTable();
    static void CheckOfflineTime();
    static void UpdateRecordTime();
    static void StartTimerCount();
    static void OnOutputTimeEnd();
    static bool Produce(int64_t until);
    static void CalculateReward();

    static inline const OrbFramework::LevelTableData* LevelTableData = nullptr;
};

}
