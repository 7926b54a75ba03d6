#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>
#include <string>
#include <vector>

namespace OrbFramework {

// An offer that is bought with money. Nothing reads name, typeName, productIcon, tag, discountProductId, limitBuyCount,
// price, discountPriceText and tagName yet.
struct PurchaseTableData : TableDataBase {
    std::string name;
    int type = 0;  // RechargeItemType
    std::string typeName;
    std::string productIcon;
    int tag = 0;
    std::vector<Article> reward;
    std::vector<Article> extraReward;  // on top at the first purchase
    double discount = 0;               // fraction of the full price that is paid
    int productId = 0;
    int discountProductId = 0;
    int limitBuyCount = 0;
    int price = 0;
    int vipExp = 0;  // added to the recharge total
    int priceText = 0;
    int discountPriceText = 0;
    int originalPriceText = 0;  // without the discount
    int productName = 0;
    int tagName = 0;
};
BOOST_DESCRIBE_STRUCT(PurchaseTableData, (TableDataBase),
                      (name, type, typeName, productIcon, tag, reward, extraReward, discount, productId,
                       discountProductId, limitBuyCount, price, vipExp, priceText, discountPriceText, originalPriceText,
                       productName, tagName))

// The store's product behind an offer. Nothing reads priceText and otherProductId yet.
struct ProductIdTableData : TableDataBase {
    int priceText = 0;
    double priceCN = 0;  // yuan
    double priceUS = 0;  // dollars
    std::string googlePlayProductId;
    std::string iOSProductId;
    std::vector<std::string> otherProductId;
};
BOOST_DESCRIBE_STRUCT(ProductIdTableData, (TableDataBase),
                      (priceText, priceCN, priceUS, googlePlayProductId, iOSProductId, otherProductId))

// A reward that opens some days after a purchase.
struct PurchaseGiftTableData : TableDataBase {
    int purchaseId = 0;
    int receiveDay = 0;  // days after the purchase
    std::vector<Article> reward;
    int dayText = 0;
};
BOOST_DESCRIBE_STRUCT(PurchaseGiftTableData, (TableDataBase), (purchaseId, receiveDay, reward, dayText))

// A category of recommended gifts.
struct RecommendGiftTypeTableData : TableDataBase {
    int loginShow = 0;        // shown at the start: 0 none, 1 a random one, 2 the first by priorty, 3 all
    std::string pushTrigger;  // name of the trigger that offers a gift
    std::string showTrigger;  // name of the trigger that shows it
    float pushInterval = 0;   // seconds at least between two offers
    int duration = 0;         // seconds; -1: for ever
    int giftNameText = 0;
};
BOOST_DESCRIBE_STRUCT(RecommendGiftTypeTableData, (TableDataBase),
                      (loginShow, pushTrigger, showTrigger, pushInterval, duration, giftNameText))

// A gift that is offered when its trigger fires. Nothing reads pageText yet.
struct RecommendGiftTableData : TableDataBase {
    int type = 0;     // RecommendGiftTypeTableData
    int priorty = 0;  // smallest first
    std::vector<int> pushTriggerParams;
    std::vector<int> showTriggerParams;
    int buyLimit = 0;
    int buyType = 0;  // 1: money, by purchaseId; 2: price
    int purchaseId = 0;
    std::vector<Article> price;  // only the first entry is paid
    std::vector<Article> giftReward;
    int pageText = 0;
    int nameText = 0;
};
BOOST_DESCRIBE_STRUCT(RecommendGiftTableData, (TableDataBase),
                      (type, priorty, pushTriggerParams, showTriggerParams, buyLimit, buyType, purchaseId, price,
                       giftReward, pageText, nameText))

// A step of the growth pass, by ascending consumeVitality. Nothing reads showIndex yet.
struct GrowthFundTableData : TableDataBase {
    int consumeVitality = 0;  // stamina spent
    std::vector<Article> freeRewards;
    std::vector<Article> paidRewardsLevel1;  // needs purchase 401
    std::vector<Article> paidRewardsLevel2;  // needs purchase 402
    int showIndex = 0;
};
BOOST_DESCRIBE_STRUCT(GrowthFundTableData, (TableDataBase),
                      (consumeVitality, freeRewards, paidRewardsLevel1, paidRewardsLevel2, showIndex))

// A step of a level pass, by ascending needLevel. Nothing reads showIndex yet.
struct LevelFundTableData : TableDataBase {
    int type = 0;  // LevelPassType
    int needLevel = 0;
    std::vector<Article> freeRewards;
    std::vector<Article> paidRewardsLevel1;
    std::vector<Article> paidRewardsLevel2;
    int showIndex = 0;
};
BOOST_DESCRIBE_STRUCT(LevelFundTableData, (TableDataBase),
                      (type, needLevel, freeRewards, paidRewardsLevel1, paidRewardsLevel2, showIndex))

// Goods that one slot of the fair shop can show. Nothing reads weight, discount and describeText yet.
struct FairShopTableData : TableDataBase {
    std::optional<Article> goods;  // an item or a special output
    int refreshGroup = 0;          // slot, 1 to 9
    int weight = 0;
    bool adBuy = false;  // for watching an advertisement
    int buyLimit = 0;
    std::optional<Article> price;
    float discount = 0;
    int nameText = 0;
    int describeText = 0;
    int discountText = 0;  // 0: no badge
};
BOOST_DESCRIBE_STRUCT(FairShopTableData, (TableDataBase),
                      (goods, refreshGroup, weight, adBuy, buyLimit, price, discount, nameText, describeText,
                       discountText))

// Goods of the score shop.
struct BonusPointShopTableData : TableDataBase {
    int refreshGroup = 0;          // 1 or 2
    std::optional<Article> goods;  // a special output
    int weight = 0;
    int buyLimit = 0;
    std::optional<Article> price;
};
BOOST_DESCRIBE_STRUCT(BonusPointShopTableData, (TableDataBase), (refreshGroup, goods, weight, buyLimit, price))

// A reward that can be claimed once a day between two hours.
struct FixedTimeRewardTableData : TableDataBase {
    int startTime = 0;  // first hour
    int endTime = 0;    // last hour, included
    std::vector<Article> reward;
};
BOOST_DESCRIBE_STRUCT(FixedTimeRewardTableData, (TableDataBase), (startTime, endTime, reward))

// A gift for what was recharged in all.
struct AccumulateRechargeTableData : TableDataBase {
    int type = 0;  // 1: today, 2: ever
    int needCount = 0;
    std::vector<Article> reward;
};
BOOST_DESCRIBE_STRUCT(AccumulateRechargeTableData, (TableDataBase), (type, needCount, reward))

// A threshold of the recharge lottery, the highest first.
struct AccumulateSpinningTableData : TableDataBase {
    int consume = 0;  // recharge total
};
BOOST_DESCRIBE_STRUCT(AccumulateSpinningTableData, (TableDataBase), (consume))

// A segment of the recharge lottery's wheel. Nothing reads weight yet.
struct AccumulateSpinningRewardsTableData : TableDataBase {
    int weight = 0;
    std::vector<Article> reward;
};
BOOST_DESCRIBE_STRUCT(AccumulateSpinningRewardsTableData, (TableDataBase), (weight, reward))

}
