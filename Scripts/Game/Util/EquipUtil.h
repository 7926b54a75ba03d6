#pragma once

#include "Scripts/Game/Util/EAttrType.h"

#include <cstdint>
#include <functional>

namespace gameNetworkData {
class EquipItemData;
}
namespace OrbFramework {
struct StrengthenTableData;
}

namespace Game {

// The rules of equipment: what a chest yields and how strong a piece is.
class EquipUtil {
public:
    using EquipItemData = gameNetworkData::EquipItemData;

    // Before anything else here, and before the power of a hero is computed.
    static void InitConstant();

    // A new piece by chance, from a chest of that level.
    static EquipItemData CreateEquip(int equipOutPutLevel, int playerLevel);
    static void UpdateEquipCombat(EquipItemData& piece);
    // Of the bonuses or of the base attributes; 0 for one that the piece hasn't.
    static float GetAttributeValue(const EquipItemData& piece, EAttrType type, bool isSource);
    static constexpr float normalAttackSpeed = 200;
    // At a speed so much above the normal one: 1 at that, towards 3 above it and towards -1 below.
    static float BlowsPerSecond(float speedAboveNormal);
    // What heroes and equipment have in common: a scale in ten-thousandths, base attributes, ratios, the attack speed
    // above the normal one, and what else adds to the factor.
    using AttributeOf = std::function<float(EAttrType)>;
    static int64_t CombatPower(int totalParam, const AttributeOf& base, const AttributeOf& ratio, float attackSpeed,
                               float addition);
    // None when there is no such level of strengthening.
    static const OrbFramework::StrengthenTableData* GetStrengthenRow(int slot, int level);
    // Turns the bonus of one strengthening level of its slot into that of another. A new piece comes from level 0.
    static void UpdateEquipAttribute(EquipItemData& piece, int fromLevel, int toLevel);
    // Raises what lies below the least that the tables give, with the bonus of the strengthening level.
    static void RaiseToLowest(EquipItemData& piece, int strengthenLevel);

    // Weights in the combat power of heroes and equipment.
    static inline int AtkParam = 0;
    static inline int HpParam = 0;
    static inline int DefenceParam = 0;
    static inline int EquipmentTotalParam = 0;  // scale in ten-thousandths
    static inline int AttackSpeedParam = 0;     // steepness in ten-thousandths
    static inline int MoveSpeedParam = 0;       // divisor

private:
    static void CreateAttribute(EquipItemData& piece);
    static void CreateEntryData(EquipItemData& piece);
};

}
