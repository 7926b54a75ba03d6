#pragma once

#include <boost/describe.hpp>

namespace Game {

// A cell of the board as it is kept between two starts.
struct MapDataCache {
    int x = 0, y = 0;
    int landId = 0;    // 0: none
    int entityId = 0;  // the block's; 0: none
    int special = 0;   // TSpecialBlock
    int flag = 0;      // GridFlag bits
    int state = 0;     // MapGridState
};
BOOST_DESCRIBE_STRUCT(MapDataCache, (), (x, y, landId, entityId, special, flag, state))

}
