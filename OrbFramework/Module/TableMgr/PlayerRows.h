#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <optional>
#include <string>
#include <vector>

namespace OrbFramework {

// A level of the player; rows stand in the order of the levels.
struct RoleLevelTableData : TableDataBase {
    int needExp = 0;                            // from this level to the next
    std::optional<Range> equipmentOutputLevel;  // levels of new gear
    int maxStrength = 0;                        // added to the VIP level's tiredLimit
    int strengthRestoreGapTime = 0;             // seconds per point of fatigue restored
    std::vector<Article> reward;                // for rising from this level
    int wallBlood = 0;                          // hit points of the castle wall
    std::vector<int> unlockFeature;             // features that open at this level
};
BOOST_DESCRIBE_STRUCT(RoleLevelTableData, (TableDataBase),
                      (needExp, equipmentOutputLevel, maxStrength, strengthRestoreGapTime, reward, wallBlood,
                       unlockFeature))

// A VIP level.
struct VipTableData : TableDataBase {
    int needPurchase = 0;  // recharge from this level to the next
    std::vector<Article> dailyGiftReward;
    std::optional<Article> vipGiftPrice;
    std::vector<Article> vipGiftReward;
    int addTeammate = 0;
    int tiredBuyLimit = 0;                // refills of fatigue that can be bought
    int tiredLimit = 0;                   // added to the level's maxStrength
    int battleOutEnergyGiftBuyLimit = 0;  // added to the chapter's daily gifts
    std::vector<int> vipAddition;         // kinds of bonus
    std::vector<int> vipAdditionValue;    // parallel to vipAddition
    std::vector<int> vipAdditionText;     // parallel to vipAddition
};
BOOST_DESCRIBE_STRUCT(VipTableData, (TableDataBase),
                      (needPurchase, dailyGiftReward, vipGiftPrice, vipGiftReward, addTeammate, tiredBuyLimit,
                       tiredLimit, battleOutEnergyGiftBuyLimit, vipAddition, vipAdditionValue, vipAdditionText))

// A talent step; ids run from 1 in the order of unlocking.
struct TalentTableData : TableDataBase {
    int playerLevel = 0;
    int bigTalentIndex = 0;
    int playerLevelShow = 0;
    std::vector<AttributeValue> normalTalentAddition;
    std::optional<Article> normalConsume;
    std::optional<AttributeValue> greatTalentAddition;  // none: the step has no great talent
    std::string greatTalentSpecialAddition;
    std::optional<Article> greatConsume;
    int normalTalentAdditionText = 0;
    int greatTalentAdditionText = 0;
    std::string normalTalentIcon;
    std::string greatTalentIcon;
};
BOOST_DESCRIBE_STRUCT(TalentTableData, (TableDataBase),
                      (playerLevel, bigTalentIndex, playerLevelShow, normalTalentAddition, normalConsume,
                       greatTalentAddition, greatTalentSpecialAddition, greatConsume, normalTalentAdditionText,
                       greatTalentAdditionText, normalTalentIcon, greatTalentIcon))

// A task: what unlocks it, what counts its steps, and its reward. Nothing reads nameText yet.
struct TaskDefinitionTableData : TableDataBase {
    std::string unlockTrigger;  // name of the trigger that unlocks it
    std::vector<int> triggerParams;
    std::string counterType;  // name of the counter that measures it
    std::vector<int> counterParams;
    int stepCount = 0;
    std::vector<Article> reward;
    int nameText = 0;
    int describeText = 0;
    int textValue = 0;  // fills the description; 0: nothing to fill
    std::string taskIcon;
};
BOOST_DESCRIBE_STRUCT(TaskDefinitionTableData, (TableDataBase),
                      (unlockTrigger, triggerParams, counterType, counterParams, stepCount, reward, nameText,
                       describeText, textValue, taskIcon))

// A step of the tutorial. Nothing reads lastStepId yet.
struct TutorialTableData : TableDataBase {
    int section = 0;
    int correctId = 0;  // step to go on with after a restart; -1: the section counts as done
    int nextStepId = 0;
    int nextSectionId = 0;
    int nextStepUnlockType = 0;  // kind of the condition for the next step
    std::string nextStepUnlockCondition;
    float delayComplete = 0;  // seconds
    int lastStepId = 0;
    std::string uiName;      // view that the guide attaches to
    std::string uiAttachTo;  // element of that view
    int title = 0;           // text id
    int describe = 0;        // text id
    int button = 0;          // text id
    int sound = 0;
    std::string avatar;
    std::string extraData;
    int GameAnlysisId = 0;        // event when it is done
    int GameAnlysisIdUnlock = 0;  // event when it unlocks
};
BOOST_DESCRIBE_STRUCT(TutorialTableData, (TableDataBase),
                      (section, correctId, nextStepId, nextSectionId, nextStepUnlockType, nextStepUnlockCondition,
                       delayComplete, lastStepId, uiName, uiAttachTo, title, describe, button, sound, avatar, extraData,
                       GameAnlysisId, GameAnlysisIdUnlock))

// Names of the features. Read by nothing yet.
struct FeatureUnlockTableData : TableDataBase {
    std::string name;
};
BOOST_DESCRIBE_STRUCT(FeatureUnlockTableData, (TableDataBase), (name))

}
