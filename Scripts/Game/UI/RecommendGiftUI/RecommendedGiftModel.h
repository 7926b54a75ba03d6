#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

#include <functional>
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
    // Asks first, where no store does. The action follows once it is bought, or the purchase runs.
    static void AskToBuy(const Gift& gift, const std::function<void()>& action = {});

    // Pushed since the player last looked.
    static bool HasNewGifts();
    static void ViewGifts();
    static inline Engine::Event<> OnViewGifts;

    // What RecommendGiftInfoUI presents, the last one first. Gifts wait here until it opens.
    static inline std::vector<Gift> ShowedGifts;
    static void ShowGift(const Gift& gift);

private:
    static void LoadSavedData();
    static void BindPushTriggers();
    static Gift FindGift(int rowId);
    static Gift AddGift(const GiftRow& row, int64_t expirationTime);
    static void DeleteGift(const Gift& gift);
    static void UpdateSaveData();
    static void LoginShow();
    static bool ShowMonthCardGift();
    static void GrantPurchase(const OrbFramework::PurchaseTableData& offer);
    static void CountPurchase(const Gift& gift);

    static inline std::vector<Gift> gifts;
    static inline std::vector<OrbFramework::TriggerSystem::Binding> pushTriggers;
    static inline bool isLoginShown = false;  // since the app was started
};

}
