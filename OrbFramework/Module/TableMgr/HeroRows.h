#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>
#include <string>
#include <vector>

namespace OrbFramework {

// An attribute of heroes and gear; its id is an EAttrType. Nothing reads min and max yet.
struct AttributeTableData : TableDataBase {
    int divisor = 0;       // the hunt list divides a bonus by it
    bool display = false;  // listed in the totals even at 0
    float min = 0;
    float max = 0;
    int textID = 0;      // name
    int describeID = 0;  // description
};
BOOST_DESCRIBE_STRUCT(AttributeTableData, (TableDataBase), (divisor, display, min, max, textID, describeID))

// A hero; ids run from 5001 to 5999. Nothing reads piecesId, handbookType, attackForward, bodyRadius, resurrectionTime,
// tagIcon and putIn yet.
struct HeroTableData : TableDataBase {
    std::string name;
    int quality = 0;  // from 2
    int sect = 0;     // class
    int piecesId = 0;
    int handbookType = 0;
    std::vector<int> skillType;                      // first levels of its two skills
    std::vector<AttributeValue> attributeParameter;  // factors on the attributes of its level
    double attackForward = 0;
    double bodyRadius = 0;
    double resurrectionTime = 0;
    int attackId = 0;  // skill of the normal attack
    float attackDistance = 0;
    std::vector<int> heroTags;
    int nameText = 0;
    int describeText = 0;
    int qualityText = 0;
    std::vector<int> tagText;  // parallel to heroTags
    std::vector<std::string> tagIcon;
    std::vector<int> soundEffectList;  // one of them greets on the hero screen
    bool putIn = false;
};
BOOST_DESCRIBE_STRUCT(HeroTableData, (TableDataBase),
                      (name, quality, sect, piecesId, handbookType, skillType, attributeParameter, attackForward,
                       bodyRadius, resurrectionTime, attackId, attackDistance, heroTags, nameText, describeText,
                       qualityText, tagText, tagIcon, soundEffectList, putIn))

// A level that all heroes share; the last row is the highest level.
struct HeroGrowUpTableData : TableDataBase {
    int upgradePiecesCost = 0;                // to the next level; 0: pieces can't raise it
    std::optional<Article> upgradeOtherCost;  // second cost to the next level
    std::vector<AttributeValue> attribute;
    int skillUpgrade = 0;                                // 1 or 2: that skill gains a level
    std::optional<AttributeValue> upgradeAdditionValue;  // flat bonus at this level
    bool isSectAddition = false;                         // shown as a bonus of the hero's class
    int upgradeDescribe = 0;                             // text id
};
BOOST_DESCRIBE_STRUCT(HeroGrowUpTableData, (TableDataBase),
                      (upgradePiecesCost, upgradeOtherCost, attribute, skillUpgrade, upgradeAdditionValue,
                       isSectAddition, upgradeDescribe))

// A table from which a recruitment board is built; its lists hold one entry per column. Nothing reads lotteryWeight
// yet.
struct LotteryTableData : TableDataBase {
    int weight = 0;                     // chance among the tables
    int weightAddition = 0;             // added when a hero of high quality is due
    std::vector<int> freshCombination;  // special outputs
    std::vector<int> lotteryWeight;
    std::vector<Range> piecesNum;
    std::vector<int> purchasePointReward;  // score for drawing the column
};
BOOST_DESCRIBE_STRUCT(LotteryTableData, (TableDataBase),
                      (weight, weightAddition, freshCombination, lotteryWeight, piecesNum, purchasePointReward))

// The player's first recruitment boards, one row each, in the order of the file.
struct FixedLotteryTableData : TableDataBase {
    bool isSpecialOutput = false;   // freshCombination names special outputs, not heroes
    std::vector<int> lotteryOrder;  // the columns in the order of the draws
    std::vector<int> freshCombination;
    std::vector<Range> piecesNum;
    std::vector<int> purchasePointReward;  // score for drawing the column
};
BOOST_DESCRIBE_STRUCT(FixedLotteryTableData, (TableDataBase),
                      (isSpecialOutput, lotteryOrder, freshCombination, piecesNum, purchasePointReward))

// A stage of the hero pack, found by its id and type. Nothing reads showIndex yet.
struct DrawFundTableData : TableDataBase {
    int type = 0;       // draw type of the pack
    int stageNeed = 0;  // recruitments
    std::vector<Article> freeRewards;
    std::vector<Article> paidRewardsLevel1;
    int showIndex = 0;
    int heroDisplay = 0;  // hero that the pack shows
};
BOOST_DESCRIBE_STRUCT(DrawFundTableData, (TableDataBase),
                      (type, stageNeed, freeRewards, paidRewardsLevel1, showIndex, heroDisplay))

// A training room, in which a seated hero makes pieces of itself. Nothing reads outputCount yet.
struct SecretRoomTableData : TableDataBase {
    int outputTime = 0;   // seconds per piece
    int outputLimit = 0;  // pieces that fill it
    int outputCount = 0;
    int unlockConsumeType = 0;  // resource
    int unlockConsume = 0;
};
BOOST_DESCRIBE_STRUCT(SecretRoomTableData, (TableDataBase),
                      (outputTime, outputLimit, outputCount, unlockConsumeType, unlockConsume))

}
