#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/PlayerData/DailyModel.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <vector>

namespace OrbFramework {
struct PurchaseGiftTableData;
struct PurchaseTableData;
}

namespace Game {

// The first top-ups: each is bought once, and brings gifts on that day and the days after.
class PurchaseGiftModel : public DailyModel {
public:
    void Initialize() override;
    void InitializeGameData() override;

    // What is for sale, in the order in which the gifts name it.
    static std::vector<const OrbFramework::PurchaseTableData*> GetAllPurchaseTypes();
    static bool GetCanPurchase(int purchaseId);
    static bool CanPurchaseAny();
    static void Purchase(int purchaseId);

    static std::vector<const OrbFramework::PurchaseGiftTableData*> GetRewardData(int purchaseId);
    static RewardStatus GetRewardStatus(int purchaseGiftId);
    // Until a locked one opens.
    static int GetDaysLeft(const OrbFramework::PurchaseGiftTableData& gift);
    static std::vector<RewardStatus> GetPurchaseOfRewardStatus(int purchaseId);
    static void ClaimReward(int purchaseGiftId);
    // The purchase, and the status of its gifts.
    static inline Engine::Event<int, const std::vector<RewardStatus>&> OnRewardStatusChanged;

protected:
    void OnNewDay() override;

private:
    static void TellStatus(int purchaseId);
};

}
