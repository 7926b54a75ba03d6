#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/PlayerData/DailyModel.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <string>
#include <vector>

namespace OrbFramework {
struct PurchaseTableData;
struct VipTableData;
}
namespace recharge {
enum RechargeItemType : int;
}

namespace Game {

// What is sold for money, and the VIP level that grows with all that was paid. Each level has a free gift a day and one
// that can be bought once.
class PayMallModel : public DailyModel {
public:
    void Initialize() override;
    void InitializeGameData() override;

    // ---- what is sold ----

    // The rows of one kind, in the table's order.
    static std::vector<const OrbFramework::PurchaseTableData*>
    GetTypeOfPurchaseTableData(recharge::RechargeItemType type);
    // The first purchase of a pack brings more.
    static bool IsFirstPurchase(int purchaseId);
    static inline Engine::Event<> OnPurchasedDiamondChanged;  // a pack was bought for the first time

    // ---- the VIP level ----

    static int VipLevel();
    static int CalculateVipLevel(int64_t recharge);
    // What has to be paid in all for a level.
    static int64_t GetRechargeAmountForLevel(int level);
    // Adds to all that the account has paid.
    static void ModifyRecharge(int amount);
    static inline Engine::Event<int, int> OnRechargeChanged;  // old, new; the VIP level is the new one already
    static inline Engine::Event<int, int> OnVipLevelChanged;  // old, new

    // A bonus of a VIP level, as screens show it.
    struct VipAttribute {
        std::string Attribute;  // "30" or "5%"
        int AttributeName = 0;  // a text id
    };
    static std::vector<VipAttribute> GetVipAttribute(int vipLevel);
    // Throws for a level without a row.
    static const OrbFramework::VipTableData& Row(int vipLevel);

    // ---- its gifts ----

    static bool HasVipFreeGift();
    static RewardStatus GetVipFreeGiftStatus(int vipLevel);
    static RewardStatus GetVipPayGiftStatus(int vipLevel);
    static void ClaimVipFreeGift();
    // Takes the price. Does nothing for who can't pay it.
    static void PurchaseVipPayGift(int vipLevel);
    static inline Engine::Event<int> OnVipGiftStatusChanged;  // the level

protected:
    void OnNewDay() override { OnVipGiftStatusChanged.Raise(VipLevel()); }

private:
    static void GrantDiamonds(const OrbFramework::PurchaseTableData& row);
};

}
