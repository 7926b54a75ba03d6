#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>
#include <string>
#include <vector>

namespace OrbFramework {

// A step of an activity, in the order of the file. Nothing reads conditionMagicAttr yet.
struct ActivityRewardTableData : TableDataBase {
    int activityId = 0;  // 1 sign-in, 2 online time, 8 forge
    std::string conditionMagicAttr;
    std::string conditionMagicAttrParam;  // forge: the count that the step needs
    std::vector<Article> reward;
    int onlineTime = 0;  // seconds
};
BOOST_DESCRIBE_STRUCT(ActivityRewardTableData, (TableDataBase),
                      (activityId, conditionMagicAttr, conditionMagicAttrParam, reward, onlineTime))

// Activities. Read by nothing yet.
struct ActivityTableData : TableDataBase {
    std::string className;
    int openLevel = 0;
    int activeType = 0;
    int initTimeType = 0;
    std::string initTimeTypeParam;
    int showTime = 0;
    int startTime = 0;
    int endTime = 0;
    int closeTime = 0;
};
BOOST_DESCRIBE_STRUCT(ActivityTableData, (TableDataBase),
                      (className, openLevel, activeType, initTimeType, initTimeTypeParam, showTime, startTime, endTime,
                       closeTime))

// Ranks of the arena. Read by nothing yet.
struct ArenaTableData : TableDataBase {
    int rank = 0;
    int score = 0;
    std::optional<Range> botHeroLevelRange;
    std::optional<Range> botEquipLevelRange;
    int name = 0;
};
BOOST_DESCRIBE_STRUCT(ArenaTableData, (TableDataBase), (rank, score, botHeroLevelRange, botEquipLevelRange, name))

// Rewards of the arena's ranking. Read by nothing yet.
struct ArenaRankRewardTableData : TableDataBase {
    std::optional<Range> rankingRange;
    std::vector<Article> rankingReward;
};
BOOST_DESCRIBE_STRUCT(ArenaRankRewardTableData, (TableDataBase), (rankingRange, rankingReward))

// Bonuses of alliances. Read by nothing yet.
struct AllianceAdditionTableData : TableDataBase {
    std::string conditionMagicAttr;
    std::string conditionMagicAttrParam;
    std::string additionMagicAttr;
    std::string additionMagicAttrParam;
};
BOOST_DESCRIBE_STRUCT(AllianceAdditionTableData, (TableDataBase),
                      (conditionMagicAttr, conditionMagicAttrParam, additionMagicAttr, additionMagicAttrParam))

// Levels of alliances. Read by nothing yet.
struct AllianceLevelTableData : TableDataBase {
    int needExp = 0;
    int memberLimit = 0;
    std::string activateMagicAttr;
    std::string activateMagicAttrParam;
};
BOOST_DESCRIBE_STRUCT(AllianceLevelTableData, (TableDataBase),
                      (needExp, memberLimit, activateMagicAttr, activateMagicAttrParam))

// Positions in alliances. Read by nothing yet.
struct AlliancePositionTableData : TableDataBase {
    std::string permission;
    int positionText = 0;
};
BOOST_DESCRIBE_STRUCT(AlliancePositionTableData, (TableDataBase), (permission, positionText))

// Ranks of alliances. Read by nothing yet.
struct AllianceRankTableData : TableDataBase {
    int rank = 0;
    int score = 0;
    int name = 0;
};
BOOST_DESCRIBE_STRUCT(AllianceRankTableData, (TableDataBase), (rank, score, name))

// Rewards of the alliances' ranking. Read by nothing yet.
struct AllianceRankRewardTableData : TableDataBase {
    int rankingType = 0;
    std::optional<Range> rankingRange;
    std::vector<Article> rankingReward;
};
BOOST_DESCRIBE_STRUCT(AllianceRankRewardTableData, (TableDataBase), (rankingType, rankingRange, rankingReward))

// Goods of the alliances' shop. Read by nothing yet.
struct AllianceShopTableData : TableDataBase {
    int allianceLevel = 0;
    std::optional<Article> goods;
    int refreshGroup = 0;
    int weight = 0;
    bool adBuy = false;
    std::string consumeMagicAttr;
    std::string consumeMagicAttrParam;
    int buyLimit = 0;
    int consumeType = 0;
    int price = 0;
    float discount = 0;
    int nameText = 0;
    int describeText = 0;
    int discountText = 0;
};
BOOST_DESCRIBE_STRUCT(AllianceShopTableData, (TableDataBase),
                      (allianceLevel, goods, refreshGroup, weight, adBuy, consumeMagicAttr, consumeMagicAttrParam,
                       buyLimit, consumeType, price, discount, nameText, describeText, discountText))

// Rewards of rankings. Read by nothing yet.
struct RankingTableData : TableDataBase {
    int multiplyParam = 0;
    std::vector<Article> reward;
};
BOOST_DESCRIBE_STRUCT(RankingTableData, (TableDataBase), (multiplyParam, reward))

// Definitions of ranking lists. Read by nothing yet.
struct RankingListTableData : TableDataBase {
    int rank = 0;
    std::string cacheKey;
    std::string beanName;
    std::string refreshTime;
    std::string refreshTimePars;
    std::string refreshBefore;
    std::string refreshBeforePars;
    std::string refreshAfter;
    std::string refreshAfterPars;
    int playerLimit = 0;
};
BOOST_DESCRIBE_STRUCT(RankingListTableData, (TableDataBase),
                      (rank, cacheKey, beanName, refreshTime, refreshTimePars, refreshBefore, refreshBeforePars,
                       refreshAfter, refreshAfterPars, playerLimit))

}
