#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/UI/PassUI/PassRewards.h"

#include <utility>

namespace OrbFramework {
struct LevelFundTableData;
}

namespace Game {

enum class LevelPassType { HeroPass = 1, DiamondPass = 2, EquipPass = 3 };
using LevelPassPurchaseType = PassPurchaseType;  // the columns of a track

// The level pass: gifts for the player's level, in three tracks whose paid columns are bought one by one.
class LevelPassModel : public OrbFramework::IModel {
public:
    void Initialize() override;

    // The row of the Purchase table that opens a column, and the way back. Both throw for what isn't sold.
    static int GetPurchaseId(LevelPassType track, LevelPassPurchaseType column);
    static std::pair<LevelPassType, LevelPassPurchaseType> GetTypeAndPurchaseType(int purchaseId);
    static void Purchase(LevelPassType track, LevelPassPurchaseType column);
    static bool IsTypePurchased(LevelPassType track, LevelPassPurchaseType column);

    static std::vector<const OrbFramework::LevelFundTableData*> GetTypeOfTableData(LevelPassType track);
    static RewardStatus GetRewardStatus(int id, LevelPassPurchaseType column);
    static std::vector<RewardStatus> GetTypeOfRewardStatus(LevelPassType track, LevelPassPurchaseType column);
    // All that can be taken on a track.
    static void Claim(LevelPassType track);
    static inline Engine::Event<LevelPassType> OnRewardStatusChanged;

private:
    static void OpenColumn(int purchaseId);
};

}
