#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/Adventure/Toolbox/Map/MapBoundary.h"

namespace Game {

// The map of an adventure, with its middle at the origin.
class AdventureMap : public Engine::Component {
public:
    void Init();
    const MapBoundary& Boundary() const { return mapBoundaryInfo; }
    // It goes with the battle.
    void OnLeaveBattleSceneHandler();

private:
    int mapWidth = 0, mapHeight = 0;  // in units
    MapBoundaryMode mapType = MapBoundaryMode::None;
    BOOST_DESCRIBE_CLASS(AdventureMap, (Engine::Component), (), (), (mapWidth, mapHeight, mapType))
    MapBoundary mapBoundaryInfo;
};

}
