#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <string>
#include <vector>

namespace OrbFramework {

// One level of a skill; the next level has the next id. Nothing reads name, level, maxLevel, isInitiative and
// damageFormula yet.
struct SkillTableData : TableDataBase {
    int objectType = 0;  // kind by which buffs select skills
    std::string name;
    int level = 0;
    int maxLevel = 0;
    int targetSkill = 0;  // the next level
    int unlockHeroLevel = 0;
    int priority = 0;  // higher ones are tried first
    float cd = 0;      // seconds
    bool isNormalAttack = false;
    bool isInitiative = false;
    int skillClassify = 0;  // 1 or 2: gauge on the health bar
    int bulletId = 0;
    int bulletPerWave = 0;
    int bulletWaveCount = 0;  // below 1 counts as 1
    float waveInterval = 0;
    float bulletInterval = 0;
    float bulletScatterRange = 0;   // degrees of random spread
    float bulletGapAngle = 0;       // degrees between neighbours
    float bulletGenerateRange = 0;  // radius around the target
    int skillTriggerStage = 0;      // bits of StatusType in which it may start; 0: any living state
    std::string skillAnimName;
    std::string bindBoneName;                // where the effect sits
    int effectName = 0;                      // id of a VFX row
    std::string windupAnimation;             // played before skillAnimName
    float skillForward = 0;                  // seconds until it takes effect
    int targetRule = 0;                      // how targets are found
    int scriptId = 0;                        // SkillType
    int rangeParam = 0;                      // search radius
    int targetCount = 0;                     // at most
    float continueTime = 0;                  // seconds; 0: as long as the animation
    int warningBlueprintId = 0;              // marker on the ground; 0: none
    std::vector<int> skillConditions;        // kinds of trigger conditions
    std::vector<float> skillConditionParas;  // consumed in the order of the conditions
    float damageScale = 0;                   // times the caster's attack
    std::string damageFormula;
    std::vector<int> buffs;               // cast on the targets
    std::vector<int> selfBuffs;           // cast on the caster
    int skillName = 0;                    // text id
    int skillDescribe = 0;                // text id
    int skillUpgradeDescribe = 0;         // text id
    float skillUpgradeDescribeValue = 0;  // a fraction
    std::string windupSound;              // SDEnum, name or number
    std::string releaseSound;             // SDEnum, name or number
};
BOOST_DESCRIBE_STRUCT(SkillTableData, (TableDataBase),
                      (objectType, name, level, maxLevel, targetSkill, unlockHeroLevel, priority, cd, isNormalAttack,
                       isInitiative, skillClassify, bulletId, bulletPerWave, bulletWaveCount, waveInterval,
                       bulletInterval, bulletScatterRange, bulletGapAngle, bulletGenerateRange, skillTriggerStage,
                       skillAnimName, bindBoneName, effectName, windupAnimation, skillForward, targetRule, scriptId,
                       rangeParam, targetCount, continueTime, warningBlueprintId, skillConditions, skillConditionParas,
                       damageScale, damageFormula, buffs, selfBuffs, skillName, skillDescribe, skillUpgradeDescribe,
                       skillUpgradeDescribeValue, windupSound, releaseSound))

// A timed or triggered effect on a unit. Nothing reads name, bulletId, skillConditions and isLoop yet.
struct BuffTableData : TableDataBase {
    std::string name;
    int maxLayers = 0;
    int objectType = 0;   // kind by which buffs are selected
    int overlayType = 0;  // cast again: 1 restarts, 2 adds a layer, 3 adds one and ends at maxLayers
    std::vector<int> triggerConditions;
    std::string triggerConditionParams;  // "[...],[...]": numbers for each condition
    int triggerMaxCount = 0;             // below 1: no limit
    std::string scriptId;                // BuffType, name or number
    std::string effectParam;             // read by the behaviour
    float durationTime = 0;              // seconds; below 0: until it is removed
    int bulletId = 0;
    int learnSkill = 0;
    std::vector<int> skillConditions;
    int effectName = 0;        // id of a VFX row
    std::string bindBoneName;  // where the effect sits
    bool effectFlip = false;   // turns with the unit
    float scaleCoefficient = 0;
    bool isLoop = false;
    std::string animationLastName;  // added to the unit's animation names
};
BOOST_DESCRIBE_STRUCT(BuffTableData, (TableDataBase),
                      (name, maxLayers, objectType, overlayType, triggerConditions, triggerConditionParams,
                       triggerMaxCount, scriptId, effectParam, durationTime, bulletId, learnSkill, skillConditions,
                       effectName, bindBoneName, effectFlip, scaleCoefficient, isLoop, animationLastName))

// What skills fire. Nothing reads startScale, scaleChange and spawnMonster yet.
struct BulletTableData : TableDataBase {
    float damageScale = 0;  // times the caster's attack
    int bulletType = 0;     // BulletType
    double lifeTime = 0;    // seconds
    int blueprintId = 0;
    double damageInterval = 0;         // seconds
    int intervalType = 0;              // 0: a hit timer for each unit, 1: one for all
    int penetrateCount = 0;            // units it passes through
    std::string bulletCollisionLayer;  // mask of binary digits
    float speed = 0;
    bool destoryOnMove = false;
    float maxSpiralRadius = 0;
    float spiralCircleCount = 0;       // turns until maxSpiralRadius
    float rotSpeed = 0;                // degrees a second along the spiral
    float rotationSpeed = 0;           // degrees a second about itself
    std::vector<int> buffOnCollision;  // cast on units it hits
    std::string initSound;
    std::string hitSound;
    int deadBullet = 0;  // released where it dies
    int deadBulletCount = 0;
    int separateAngle = 0;  // degrees between released bullets
    float attract = 0;      // pull on the units it touches
    float startScale = 0;
    float scaleChange = 0;
    float attractTimeGap = 0;  // seconds between two pulls
    int spawnMonster = 0;
};
BOOST_DESCRIBE_STRUCT(BulletTableData, (TableDataBase),
                      (damageScale, bulletType, lifeTime, blueprintId, damageInterval, intervalType, penetrateCount,
                       bulletCollisionLayer, speed, destoryOnMove, maxSpiralRadius, spiralCircleCount, rotSpeed,
                       rotationSpeed, buffOnCollision, initSound, hitSound, deadBullet, deadBulletCount, separateAngle,
                       attract, startScale, scaleChange, attractTimeGap, spawnMonster))

// A visual effect.
struct VFXTableData : TableDataBase {
    std::string blueprintName;  // its template
    bool isLoop = false;
    float durationTime = 0;  // seconds
};
BOOST_DESCRIBE_STRUCT(VFXTableData, (TableDataBase), (blueprintName, isLoop, durationTime))

// A monster. Nothing reads name, attackForward and bodyRadius yet.
struct MonsterTableData : TableDataBase {
    static constexpr int common = 1, elite = 2, boss = 3;  // values of objectSubType

    std::string name;
    int objectType = 0;
    int objectSubType = 0;
    int handbookType = 0;                   // number of its template; 0: the common one
    std::vector<AttributeValue> attribute;  // factors on its level's attributes
    double attackForward = 0;
    std::vector<float> randomOutputKillParam;  // factors on its level's drops
    int inGameExp = 0;                         // for the bonus cards
    double bodyRadius = 0;
    std::vector<int> monsterSkill;        // skills it knows
    float attackDistanceClient = 0;       // attack range
    double alertDistanceClient = 0;       // looks for targets this far
    double targetDistanceClient = 0;      // gives up a target farther than this
    std::vector<std::string> deathSound;  // one of them plays
};
BOOST_DESCRIBE_STRUCT(MonsterTableData, (TableDataBase),
                      (name, objectType, objectSubType, handbookType, attribute, attackForward, randomOutputKillParam,
                       inGameExp, bodyRadius, monsterSkill, attackDistanceClient, alertDistanceClient,
                       targetDistanceClient, deathSound))

// A level that all monsters share.
struct MonsterLevelTableData : TableDataBase {
    std::vector<AttributeValue> attribute;
    std::vector<int> randomOutputCountKill;       // rolls per kill, parallel to randomOutputKill
    std::vector<ItemRateFloat> randomOutputKill;  // drops
};
BOOST_DESCRIBE_STRUCT(MonsterLevelTableData, (TableDataBase), (attribute, randomOutputCountKill, randomOutputKill))

// A bonus card of the chapter battle. Nothing reads name and canDrawRepeatedly yet.
struct AdditionTableData : TableDataBase {
    std::string name;
    int quality = 0;  // from 3
    bool canDrawRepeatedly = false;
    int addition = 0;    // buff that it casts
    int targetType = 0;  // bits: 1 heroes, 2 monsters, 4 castle
    std::string icon;
    int skillName = 0;  // text id
    int describeText = 0;
};
BOOST_DESCRIBE_STRUCT(AdditionTableData, (TableDataBase),
                      (name, quality, canDrawRepeatedly, addition, targetType, icon, skillName, describeText))

// A step of the bar that offers bonus cards, in the order of the file.
struct AdditionRandomTableData : TableDataBase {
    int needExp = 0;
    std::vector<ItemRate> qualityRandomList;
};
BOOST_DESCRIBE_STRUCT(AdditionRandomTableData, (TableDataBase), (needExp, qualityRandomList))

// A formation of slots.
struct FormationTableData : TableDataBase {
    std::vector<float> pointLocation;  // x and y of each slot in turn
};
BOOST_DESCRIBE_STRUCT(FormationTableData, (TableDataBase), (pointLocation))

}
