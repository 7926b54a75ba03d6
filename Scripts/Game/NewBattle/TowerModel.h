#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <vector>

namespace OrbFramework {
struct TowerTableData;
}

namespace Game {

// The tower that the player climbs, floor by floor and never down.
class TowerModel : public OrbFramework::IModel {
public:
    static inline Engine::Event<> Event_TowerCountChange;

    static inline int CurrentTower = 0;  // the floor to fight for, from 1 on
    static inline std::vector<const OrbFramework::TowerTableData*> AllTowerTableData;

    // False above the last floor.
    static bool HasCurrentFloor();
    // Throws above the last floor.
    static const OrbFramework::TowerTableData& GetCurrentTowerTableData();
    // The floor is won.
    static void ModifyTowerCount();

    void InitializeGameData() override;
};

}
