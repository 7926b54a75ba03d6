#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>
#include <string>
#include <vector>

namespace OrbFramework {

// A slot for gear; its id is also an item id. Nothing reads name and needBoxLevel yet.
struct EquipmentTableData : TableDataBase {
    std::string name;
    int position = 0;        // 1 to 12: EquipType
    std::vector<int> param;  // factors on the level's attributes, parallel to them
    int positionText = 0;
    int needBoxLevel = 0;
};
BOOST_DESCRIBE_STRUCT(EquipmentTableData, (TableDataBase), (name, position, param, positionText, needBoxLevel))

// A level of gear. Nothing reads describeText and atlasName yet.
struct EquipmentLevelTableData : TableDataBase {
    std::vector<int> attribute;            // ids of the base attributes
    std::vector<Range> attributeValue;     // parallel to attribute
    std::vector<Article> breakdownOutput;  // what dismantling yields
    int entryLevel = 0;                    // level of its bonuses: EquipmentEntryTableData
    std::vector<int> nameText;             // one per slot
    std::vector<int> describeText;
    std::vector<int> iconText;  // one per slot: sprite names
    std::string atlasName;
};
BOOST_DESCRIBE_STRUCT(EquipmentLevelTableData, (TableDataBase),
                      (attribute, attributeValue, breakdownOutput, entryLevel, nameText, describeText, iconText,
                       atlasName))

// A quality of gear: EquipQuality. Nothing reads name yet.
struct EquipmentQualityTableData : TableDataBase {
    std::string name;
    float param = 0;                    // factor on all base attributes
    std::optional<Range> entryCount;    // number of bonuses
    std::vector<ItemRate> entryWeight;  // attributes of the bonuses
    int qualityText = 0;
};
BOOST_DESCRIBE_STRUCT(EquipmentQualityTableData, (TableDataBase), (name, param, entryCount, entryWeight, qualityText))

// The range of one bonus at one bonus level. Nothing reads name yet.
struct EquipmentEntryTableData : TableDataBase {
    std::string name;
    int level = 0;
    int attribute = 0;
    std::optional<Range> attributeValue;
};
BOOST_DESCRIBE_STRUCT(EquipmentEntryTableData, (TableDataBase), (name, level, attribute, attributeValue))

// A step of strengthening for one slot.
struct StrengthenTableData : TableDataBase {
    int level = 0;
    int position = 0;
    float percentAddition = 0;     // added to 1 as a factor on the piece's base attributes
    float successRate = 0;         // chance of the first attempt from this level
    float increaseRate = 0;        // added by every failed attempt
    std::vector<Article> consume;  // only the first entry is paid
};
BOOST_DESCRIBE_STRUCT(StrengthenTableData, (TableDataBase),
                      (level, position, percentAddition, successRate, increaseRate, consume))

// A level of the home board's chests.
struct TreasureOutputTableData : TableDataBase {
    std::optional<Article> upgradeConsume;
    std::vector<ItemRate> outputQuality;
    std::vector<ItemRate> outputPosition;
    std::vector<Article> upgradeReward;
};
BOOST_DESCRIBE_STRUCT(TreasureOutputTableData, (TableDataBase),
                      (upgradeConsume, outputQuality, outputPosition, upgradeReward))

// Gear that a chest gives without chance. Read by nothing yet.
struct FixedTreasureOutputTableData : TableDataBase {
    int quality = 0;
    int position = 0;
    int level = 0;
    std::vector<int> entryList;
};
BOOST_DESCRIBE_STRUCT(FixedTreasureOutputTableData, (TableDataBase), (quality, position, level, entryList))

}
