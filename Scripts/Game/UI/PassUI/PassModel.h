#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/UI/PassUI/PassRewards.h"

namespace Game {

// The growth pass: gifts for the stamina that the player has spent in all.
class PassModel : public OrbFramework::IModel {
public:
    void Initialize() override;

    static int64_t ExpendedVitality();
    // The row of the Purchase table that opens a column, and the way back. Both throw for what isn't sold.
    static int GetPurchaseId(PassPurchaseType column);
    static PassPurchaseType GetPassPurchaseType(int purchaseId);
    static void Purchase(PassPurchaseType column);
    static bool IsTypePurchased(PassPurchaseType column);
    static RewardStatus GetRewardStatus(int passId, PassPurchaseType column);
    // All that can be taken.
    static void Claim();

    static inline Engine::Event<> OnPassPurchaseStatusChanged;
    static inline Engine::Event<> OnPassRewardStatusChanged;

private:
    static void OpenColumn(int purchaseId);
    static void OnStaminaChanged(int64_t oldValue, int64_t newValue);
};

}
