#pragma once

#include "Engine/Core/Ref.h"
#include "Scripts/Game/Adventure/GridItem.h"

namespace Game {

// The rules' side of a cell. Its land piece and block carry their own data.
struct MapGridData {
    Game::Point point;
    MapGridState State = MapGridState::UnlockAndCured;  // a locked one takes no block and stops falls
    int flag = 0;                                       // GridFlag bits
};

struct MapGrid {
    MapGridData Data;
    Engine::Ref<GridItem> Land;
    Engine::Ref<GridItem> Entity;  // the block
};

}
