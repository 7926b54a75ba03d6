#pragma once

#include "OrbFramework/Module/TriggerSystem/TriggerSystem.h"

#include <cstdint>
#include <memory>
#include <string>

namespace OrbFramework {
struct RecommendGiftTableData;
struct RecommendGiftTypeTableData;
}

namespace Game {

class PriceButton;

// An offer of the moment: from its push until its time is up or it is sold out.
struct RecommendedGift {
    static constexpr int64_t never = -1;

    const OrbFramework::RecommendGiftTypeTableData& TypeTableData;
    const OrbFramework::RecommendGiftTableData& TableData;
    int64_t ExpirationTime = never;  // a Unix time in seconds
    int BuyCount = 0;                // not saved
    int ExpirationTimerId = 0;
    OrbFramework::TriggerSystem::Binding ShowTrigger = {};

    int LeftBuyCount() const;
    bool IsExpiring() const { return ExpirationTime != never; }
    // For money, not for goods.
    bool NeedPurchase() const;
    // Of the full price, from 0 to 1; 0 when there is none.
    double Discount() const;
    std::string Title() const;
    void ShowPrice(PriceButton& button) const;
};
using RecommendedGiftRef = std::shared_ptr<RecommendedGift>;

}
