/*
 * Numbers the slots implicitly, UnKnow 0 to Shoes 12, so inserting one shifts those after it.
 */
#pragma once

namespace Game {

// The slots for equipment.
enum class EquipType {
    UnKnow,
    Weapons,
    Necklace,
    Rings,
    Gloves,
    Cape,
    Treasures,
    Helmet,
    ShoulderArmor,
    Breastplate,
    Belt,
    WristGuards,
    Shoes,
};

}
