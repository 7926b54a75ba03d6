#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/PlayerData/DailyModel.h"

#include <vector>

namespace OrbFramework {
struct PurchaseTableData;
}

namespace Game {

// A hero and a seat for it, sold once. It is offered after the first lost battles of a day; who has it is offered the
// first top-ups instead.
class FirstGiftUIModel : public DailyModel {
public:
    // The seat comes with the hero: nobody grants it as an item.
    static constexpr OrbFramework::Article seat{601, 1};

    void Initialize() override;
    void InitializeGameData() override;

    static bool IsFirstGiftPurchased();
    static inline Engine::Event<> OnFirstGiftPurchased;
    static const OrbFramework::PurchaseTableData& PurchaseTableData();
    static void BuyFirstGift();
    // Whether a lost battle has made it due, once.
    static bool TakeOffer();
    // As the player is shown them.
    static std::vector<OrbFramework::Article> Awards();

protected:
    void ResetDay() override;

private:
    static void OnFail();
    static void GrantGift(const OrbFramework::PurchaseTableData& row);

    static inline bool isOfferDue = false;
};

}
