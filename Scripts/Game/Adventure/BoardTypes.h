#pragma once

#include <boost/describe/enum.hpp>

namespace Game {

// The home board, in cells.
inline constexpr int BlockCountX = 8, BlockCountY = 5;

// A block's colour is its item id. The board holds the first five.
enum class TBlockColor {
    EColor_None = 0,
    EColor_Purple = 10001,
    EColor_Green = 10002,
    EColor_Blue = 10003,
    EColor_Yellow = 10004,
    EColor_Red = 10005,
    EColor_Orange = 10006,
    EColor_Cyan = 10007
};

// What a block does when it is fired. Saved by number.
enum class TSpecialBlock {
    ESpecial_Normal = 0,
    ESpecial_NormalPlus6 = 1,
    ESpecial_EatLineDir0 = 2,  // its column
    ESpecial_EatLineDir1 = 3,  // its row
    ESpecial_EatLineDir2 = 4,
    ESpecial_Bomb = 5,
    ESpecial_EatAColor = 6,
    Last = ESpecial_EatAColor
};

enum class BlockState {
    Normal = 0,
    Locked = 1,
    Moving = 2,     // falls
    MovingEnd = 3,  // has reached its cell; lands there or falls on
    Eating = 4
};

enum class MapGridState { UnlockAndCured = 0, Locked = 1 };

enum class MapObjectTypeEnum { None = 0, Land = 1, Entity = 2 };

enum class TDirection { EDir_Up = 0, EDir_Right = 1, EDir_Down = 2, Edir_Left = 3 };
inline constexpr TDirection allDirections[] = {TDirection::EDir_Up, TDirection::EDir_Right, TDirection::EDir_Down,
                                               TDirection::Edir_Left};

// Bits of a cell. The board itself sets GenerateCap and Birth.
enum GridFlag {
    GenerateCap = 1,
    Jelly = 2,
    JellyDouble = 4,
    Birth = 8,  // new blocks appear here
    NotGenerateCap = 16,
    Stone = 32,
    Cage = 64,
    Chocolate = 128,
    FruitExit = 256,
    Portal = 512,
    PortalStart = 1024,
    PortalEnd = 2048,
    MoveAble = 4096,
    Iron = 8192
};

enum class TGameFlow {
    EGameState_ResortAnim = 0,  // no swap is possible: a reshuffle is due
    EGameState_Playing = 1,
    EGameState_EffectTime = 2,  // a special effect runs; nothing falls
    EGameState_FinalEatAnim = 3,
    EGameState_EndEatingSpecial = 4,
    EGameState_End = 5,
    EGameState_UnStart = 6,
    EGameState_FTUE = 7
};

enum class TSpecialEffect {
    ENone = 0,
    EAllDir = 1,
    EAllDirBig = 2,  // three columns, then three rows
    EEatAColor = 3,
    EEatAllColor = 4,
    EBigBomb = 5,
    EEatAColorNDBomb = 6,  // a colour turns into bombs
    EResortEffect = 7,
    ERestartEffect = 8,
    EStartEffect = 9
};

}
