#pragma once

namespace Game {

// A cell as the search that jumps over empty stretches sees it.
struct JPSPoint {
    int X = 0, Y = 0;
    bool used = false;
    float spentCost = 0, currentCost = 0, expectedCost = 0;

    JPSPoint(int x, int y) : X(x), Y(y) {}
};

}
