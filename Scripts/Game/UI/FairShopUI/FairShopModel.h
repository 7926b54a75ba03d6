#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace OrbFramework {
struct FairShopTableData;
}
namespace gameNetworkData {
class FairShopData;
class FairShopGoodsData;
}

namespace Game {

// The market: a few slots of goods, drawn anew every half hour, or at once for a price.
class FairShopModel : public OrbFramework::IModel {
public:
    using Slot = gameNetworkData::FairShopGoodsData;

    void InitializeGameData() override;

    static const gameNetworkData::FairShopData& shopData();
    static const OrbFramework::FairShopTableData& Row(const Slot& slot);
    static bool IsSoldOut(const Slot& slot);
    // Buys what a slot showed when the player decided, for its price or the advert that was watched. Nothing is taken
    // when the slot holds other goods by now.
    static void RequestBuyItem(const Slot& shown);
    static inline Engine::Event<> Event_BuyItemSucceed;

    static int refreshPrice();  // banknotes
    // New goods in all slots. The caller has checked the price.
    static void RefreshtFairShopData(int costValue);
    static inline Engine::Event<> Event_RefrshtFairShopGoodsDataSucceed;

private:
    static void CreateShopItems();
    static void StartTimerCountDown();
    static Slot* FindOnSale(const Slot& shown);
};

}
