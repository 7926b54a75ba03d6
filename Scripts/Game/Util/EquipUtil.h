#pragma once

#include "Scripts/Game/Util/EAttrType.h"

namespace gameNetworkData {
class EquipItemData;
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
    // Turns the bonus of the slot's last strengthening level into that of the new one.
    static void UpdateEquipAttribute(EquipItemData& piece, int level);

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
