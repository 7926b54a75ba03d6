#pragma once

#include "Scripts/Game/Adventure/BoardTypes.h"
#include "Scripts/Game/Adventure/Point.h"

namespace Game {

// What a land piece or a block is, apart from its looks.
struct GridItemGameData {
    Game::Point Point;  // where it was created; stays when the block moves
    BlockState CurState = BlockState::Normal;
    TBlockColor color = TBlockColor::EColor_None;
    TSpecialBlock special = TSpecialBlock::ESpecial_Normal;
    int Id = 0;
    MapObjectTypeEnum MapObjectType = MapObjectTypeEnum::None;

    void Initializer(int id, MapObjectTypeEnum type) {
        Id = id;
        MapObjectType = type;
        color = static_cast<TBlockColor>(id);
    }
    void SetPoint(int x, int y) { Point.Set(x, y); }
    bool IsSpecial() const { return special != TSpecialBlock::ESpecial_Normal; }
    bool IsLine() const {
        return special == TSpecialBlock::ESpecial_EatLineDir0 || special == TSpecialBlock::ESpecial_EatLineDir1 ||
               special == TSpecialBlock::ESpecial_EatLineDir2;
    }
};

}
