#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <string>
#include <vector>

namespace OrbFramework {

// One named number that designers tune; the code addresses it by its id.
struct ConstValueTableData : TableDataBase {
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(ConstValueTableData, (TableDataBase), (value))

// A currency or another counted resource of the player; its id is a VariableType. Nothing reads variableName,
// canComplement and bagShow yet.
struct VariableTableData : TableDataBase {
    std::string variableName;
    int name = 0;      // text id
    int describe = 0;  // text id
    int quality = 0;
    bool canComplement = false;     // a shortage can be topped up
    int complementModCount = 0;     // units in one top-up
    int complementCostLingshi = 0;  // banknotes for one top-up
    bool bagShow = false;
};
BOOST_DESCRIBE_STRUCT(VariableTableData, (TableDataBase),
                      (variableName, name, describe, quality, canComplement, complementModCount, complementCostLingshi,
                       bagShow))

// What isn't gear: resources, map objects, heroes as items, plain items.
struct ItemTableData : TableDataBase {
    std::string name;
    int quality = 0;
    int mainType = 0;             // 1 and 5 resource, 2 map object, 3 hero, 4 item: where its icon comes from
    std::vector<int> sourceType;  // where it can be got: CommonHintSource
    int nameText = 0;
    int describeText = 0;
    std::string atlasName;  // empty, like imageName: the icon goes by mainType
    std::string imageName;
};
BOOST_DESCRIBE_STRUCT(ItemTableData, (TableDataBase),
                      (name, quality, mainType, sourceType, nameText, describeText, atlasName, imageName))

// Stands in reward and goods lists for an item that is drawn when the output is granted.
struct SpecialOutputTableData : TableDataBase {
    std::vector<ItemRate> weightOutput;
};
BOOST_DESCRIBE_STRUCT(SpecialOutputTableData, (TableDataBase), (weightOutput))

// A language that the player can choose.
struct LanguageTableData : TableDataBase {
    int nameID = 0;                       // text id of its name
    std::string name;                     // key of its texts in the text table
    std::vector<std::string> gamerLevel;  // parts of the device's language name that mean this language
};
BOOST_DESCRIBE_STRUCT(LanguageTableData, (TableDataBase), (nameID, name, gamerLevel))

// A sound, played by its id. Nothing reads type and is3DEffect yet.
struct SoundTableData : TableDataBase {
    std::string soundName;  // the clip
    std::string soundComment;
    bool loop = false;
    bool bgm = false;  // music, not an effect
    int maxCount = 0;  // how often it may be played
    int type = 0;
    bool is3DEffect = false;
};
BOOST_DESCRIBE_STRUCT(SoundTableData, (TableDataBase), (soundName, soundComment, loop, bgm, maxCount, type, is3DEffect))

// Parts for generated nicknames; the first row without a first name ends the first names.
struct RandomNameTableData : TableDataBase {
    int type = 0;
    std::string firstName;
    std::string lastName;
};
BOOST_DESCRIBE_STRUCT(RandomNameTableData, (TableDataBase), (type, firstName, lastName))

// An event for the analytics services. Nothing reads google and adjust yet.
struct GameAnlysisTableData : TableDataBase {
    int type = 0;            // bits of the services that receive it
    bool firstTime = false;  // once per account
    std::string pulseData;   // its name for the first service
    std::string facebook;    // its name for the second service
    std::string google;
    std::string adjust;
};
BOOST_DESCRIBE_STRUCT(GameAnlysisTableData, (TableDataBase), (type, firstTime, pulseData, facebook, google, adjust))

// Row 1 holds the version of all tables.
struct VersionTableData : TableDataBase {
    int version = 0;
};
BOOST_DESCRIBE_STRUCT(VersionTableData, (TableDataBase), (version))

// Tips by behaviour and object for a range of levels. Read by nothing yet.
struct TipTableData : TableDataBase {
    int behavior = 0;
    int objectTag = 0;
    int startLevel = 0;
    int endLevel = 0;
};
BOOST_DESCRIBE_STRUCT(TipTableData, (TableDataBase), (behavior, objectTag, startLevel, endLevel))

// Names of expressions. Read by nothing yet.
struct ExpressionNameTableData : TableDataBase {
    int nameText = 0;
};
BOOST_DESCRIBE_STRUCT(ExpressionNameTableData, (TableDataBase), (nameText))

}
