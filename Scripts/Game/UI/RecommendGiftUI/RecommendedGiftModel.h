#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

#include <vector>

namespace OrbFramework {
struct PurchaseTableData;
}

namespace Game {

// Gifts that events of the game push: a level reached, a new hero, a resource that runs low. Each row of the table is
// on offer once at a time, and each kind rests between two pushes.
class RecommendedGiftModel : public OrbFramework::IModel {
public:
    using Gift = RecommendedGiftRef;
    using GiftRow = OrbFramework::RecommendGiftTableData;
    using GiftType = OrbFramework::RecommendGiftTypeTableData;

    void Initialize() override;
    void InitializeGameData() override;

    // The current ones of a kind, the oldest first.
    static std::vector<Gift> GetRecommendedGifts(int giftType);
    // Kinds with something on offer.
    static std::vector<const GiftType*> AvailableRecommendGiftTypes();
    static inline Engine::Event<int> OnGiftsChanged;  // the kind

    static void PushGift(const GiftRow& row);
    static inline Engine::Event<const Gift&> OnPushGift;
    // Takes the price, or starts the purchase.
    static void Buy(Gift gift);

    // Pushed since the player last looked.
    static bool HasNewGifts();
    static void ViewGifts();
    static inline Engine::Event<> OnViewGifts;

    // What RecommendGiftInfoUI presents, the last one first. Gifts wait here until it opens.
    static inline std::vector<Gift> ShowedGifts;
    static void ShowGift(const Gift& gift);
    // Adds those that greet the player, once since the app was started. Whether any waits then.
    static bool ChooseAtLogin();
    // The current one that prolongs the month card; none when there is none.
    static Gift MonthCardGift();

private:
    static void LoadSavedData();
    static void BindPushTriggers();
    static Gift FindGift(int rowId);
    static Gift AddGift(const GiftRow& row, int64_t expirationTime);
    static void DeleteGift(const Gift& gift);
    static void UpdateSaveData();
    static void GrantPurchase(const OrbFramework::PurchaseTableData& offer);
    static void CountPurchase(const Gift& gift);

    static inline std::vector<Gift> gifts;
    static inline std::vector<OrbFramework::TriggerSystem::Binding> pushTriggers;
    static inline bool isLoginShown = false;
};

}
