#pragma once

namespace Game {

// The tower that the player climbs.
class TowerModel {
public:
    // The floor to fight for.
    static inline int CurrentTower = 0;
};

}
