#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

namespace OrbFramework {
struct BonusPointShopTableData;
}
namespace gameNetworkData {
class BonusPointShopGroupData;
class BonusShopItemData;
}

namespace Game {

// Sells goods for the points that recruiting heroes yields. Its two groups of offers are each drawn anew after a time
// of their own.
class ScoreShopModel : public OrbFramework::IModel {
public:
    using Group = gameNetworkData::BonusPointShopGroupData;
    using Offer = gameNetworkData::BonusShopItemData;

    void InitializeGameData() override;

    // 1 or 2.
    static const Group& GroupData(int group);
    static const OrbFramework::BonusPointShopTableData& Row(const Offer& offer);
    static int LeftCount(const Offer& offer);
    // Buys what was offered when the player decided. Nothing is taken when that is gone.
    static void RequestBuyItem(const Offer& shown);

    static inline Engine::Event<int> Event_RefreshScoreShopList;  // the group
    static inline Engine::Event<> Event_BuyItemSucceed;

private:
    static void CreateBonusPointShopGroupData(int group);
    static void StartTimerCount(int group);
};

}
