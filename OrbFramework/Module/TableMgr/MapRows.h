#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>
#include <string>
#include <vector>

namespace OrbFramework {

// A chapter of the road. Nothing reads dailyGiftRewardBuyLimit yet.
struct ChapterTableData : TableDataBase {
    std::vector<int> conditions;               // hunting scores that unlock attrAddition
    std::vector<AttributeValue> attrAddition;  // parallel to conditions
    int nameText = 0;
    std::vector<Article> dailyGiftPrice;  // only the first entry is paid
    std::vector<Article> dailyGiftReward;
    int dailyGiftRewardBuyLimit = 0;
    int dailyGiftRewardAdBuyLimit = 0;
};
BOOST_DESCRIBE_STRUCT(ChapterTableData, (TableDataBase),
                      (conditions, attrAddition, nameText, dailyGiftPrice, dailyGiftReward, dailyGiftRewardBuyLimit,
                       dailyGiftRewardAdBuyLimit))

// A level of the chapter road, with what it yields while the player is away. Nothing reads hangupMonsterGapTime and
// hangupMonsterId yet.
struct LevelTableData : TableDataBase {
    int chapter = 0;
    std::optional<Article> enterConsume;
    std::vector<Article> completeReward;
    std::optional<Range> hangupMonsterGapTime;
    std::vector<int> hangupMonsterId;
    int outputTime = 0;                       // seconds per offline output
    int outputMaxTime = 0;                    // seconds after which nothing more is made
    std::optional<Range> randomOutputCountA;  // amount of one output
    std::vector<ItemRate> randomOutputA;      // item of one output
};
BOOST_DESCRIBE_STRUCT(LevelTableData, (TableDataBase),
                      (chapter, enterConsume, completeReward, hangupMonsterGapTime, hangupMonsterId, outputTime,
                       outputMaxTime, randomOutputCountA, randomOutputA))

// A wave of monsters in a level.
struct WaveTableData : TableDataBase {
    int level = 0;
    int wave = 0;
    int monsterLevel = 0;
    std::optional<Range> refreshGapTime;  // seconds between two monsters
    std::optional<Range> waveGapTime;     // seconds until the next wave
    std::vector<int> monsterId;
    std::vector<int> monsterCount;  // parallel to monsterId
};
BOOST_DESCRIBE_STRUCT(WaveTableData, (TableDataBase),
                      (level, wave, monsterLevel, refreshGapTime, waveGapTime, monsterId, monsterCount))

// A floor of the tower.
struct TowerTableData : TableDataBase {
    int enterMap = 0;
    std::vector<int> enemyLineup;  // heroes and monsters
    std::vector<Article> reward;
    std::vector<int> enemyLineupLevel;  // parallel to enemyLineup
};
BOOST_DESCRIBE_STRUCT(TowerTableData, (TableDataBase), (enterMap, enemyLineup, reward, enemyLineupLevel))

// An entry to an adventure, with what it asks of the player. Nothing reads mileage, killCommonMonsterCount,
// killCommonMonsterId, killMonsterCount, killMonsterId, killWoodCount, killWoodId, killStoneCount, killStoneId,
// enterMap, enterChallengeMap, randomOutputCountChallengeWin, randomOutputChallengeWin, activeReward, outputTime,
// outputMaxTime, randomOutputCountA, randomOutputA, conditionText and chapter yet.
struct TeleportTableData : TableDataBase {
    int mileage = 0;
    int killCommonMonsterCount = 0;
    std::vector<int> killCommonMonsterId;
    int killMonsterCount = 0;
    std::vector<int> killMonsterId;
    int killWoodCount = 0;
    std::vector<int> killWoodId;
    int killStoneCount = 0;
    std::vector<int> killStoneId;
    int enterMap = 0;
    int enterChallengeMap = 0;
    std::vector<int> randomOutputCountChallengeWin;
    std::vector<ItemRateFloat> randomOutputChallengeWin;
    std::vector<Article> activeReward;
    int outputTime = 0;
    int outputMaxTime = 0;
    std::vector<int> randomOutputCountA;
    std::vector<ItemRateFloat> randomOutputA;
    int bossShow = 0;  // monster
    int nameText = 0;
    std::vector<Article> conditionText;
    int chapter = 0;
};
BOOST_DESCRIBE_STRUCT(TeleportTableData, (TableDataBase),
                      (mileage, killCommonMonsterCount, killCommonMonsterId, killMonsterCount, killMonsterId,
                       killWoodCount, killWoodId, killStoneCount, killStoneId, enterMap, enterChallengeMap,
                       randomOutputCountChallengeWin, randomOutputChallengeWin, activeReward, outputTime, outputMaxTime,
                       randomOutputCountA, randomOutputA, bossShow, nameText, conditionText, chapter))

// A monster of the hunt list. Nothing reads handbook, handbookReward, objectType, isUnlock, nameText, describeText and
// typeName yet.
struct HandbookTableData : TableDataBase {
    int handbook = 0;
    int chapter = 0;
    int killScore = 0;  // for the chapter's hunting score
    std::vector<Article> handbookReward;
    int objectType = 0;
    int quality = 0;  // 4 elite, 5 boss
    int isUnlock = 0;
    int nameText = 0;
    int describeText = 0;
    std::string atlasName;
    std::string imageName;
    int typeName = 0;
    int monsterId = 0;
};
BOOST_DESCRIBE_STRUCT(HandbookTableData, (TableDataBase),
                      (handbook, chapter, killScore, handbookReward, objectType, quality, isUnlock, nameText,
                       describeText, atlasName, imageName, typeName, monsterId))

// Maps. Read by nothing yet.
struct MapTableData : TableDataBase {
    int resID = 0;
    std::string name;
    int special = 0;
    std::optional<Range> mileage;
    std::string mapClassName;
    int thread = 0;
    std::string mapIntoRules;
    std::string mapIntoRulesPars;
    std::string enterHandle;
    std::string enterHandlePars;
    std::string quitHandle;
    std::string quitHandlePars;
    std::vector<int> inPoints;
    std::string intoCostMagicAttr;
    std::string intoCostMagicAttrPars;
    int createType = 0;
    int functionNum = 0;
    int bolockCol = 0;
    int bolockRow = 0;
    int type = 0;
};
BOOST_DESCRIBE_STRUCT(MapTableData, (TableDataBase),
                      (resID, name, special, mileage, mapClassName, thread, mapIntoRules, mapIntoRulesPars, enterHandle,
                       enterHandlePars, quitHandle, quitHandlePars, inPoints, intoCostMagicAttr, intoCostMagicAttrPars,
                       createType, functionNum, bolockCol, bolockRow, type))

// How maps fill again. Read by nothing yet.
struct MapRefreshTableData : TableDataBase {
    int mapID = 0;
    int type = 0;
    std::vector<ItemRate> refreshResourceID;
    int refreshResourceLevel = 0;
    double refreshProbability = 0;
};
BOOST_DESCRIBE_STRUCT(MapRefreshTableData, (TableDataBase),
                      (mapID, type, refreshResourceID, refreshResourceLevel, refreshProbability))

// Pictures of map objects. Read by nothing yet.
struct MapResourceNameTableData : TableDataBase {
    int type = 0;
    int map = 0;
    std::string imageName;
    std::string baseImageName;
};
BOOST_DESCRIBE_STRUCT(MapResourceNameTableData, (TableDataBase), (type, map, imageName, baseImageName))

}
