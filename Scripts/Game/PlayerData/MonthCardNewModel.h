#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/PlayerData/DailyModel.h"

namespace OrbFramework {
struct Article;
struct PurchaseTableData;
}

namespace Game {

// The month card, bought with money: while it lasts it brings a gift a day, and rewarded adverts are skipped. Another
// gift a day is there for every player.
class MonthCardNewModel : public DailyModel {
public:
    void Initialize() override;
    void InitializeGameData() override;

    static bool InStatus();
    // A Unix time in seconds.
    static int64_t ExpirationTime();
    static int GetRemainingDays();
    static inline Engine::Event<int64_t> OnExpirationTimeChanged;

    static const OrbFramework::PurchaseTableData& PurchaseTableData();
    static void BuyMonthCard();
    // From its end, or from now when it has run out.
    static void IncreaseMonthlyCardTime(int days);

    static OrbFramework::Article CardGift();
    static bool CanTakeFreeGift();
    static bool CanTakeGift();
    // All that can be taken.
    static void TakeBothGift();
    static inline Engine::Event<bool> OnFreeGiftStatusChanged, OnGiftStatusChanged;  // whether it can be taken

protected:
    void OnNewDay() override;

private:
    static void GrantCard(const OrbFramework::PurchaseTableData& row);
};

}
