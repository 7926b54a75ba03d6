/*
 * Keeps the floor the player fights for, both in a static member and in the saved player data.
 * InitializeGameData has to run first, as it fills CurrentTower from the save; afterwards
 * ModifyTowerCount moves both on together.
 */
#include "Scripts/Game/NewBattle/TowerModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>
#include <stdexcept>

using OrbFramework::TableDataMgr;
using OrbFramework::TowerTableData;

namespace Game {

REGISTER_MODEL(TowerModel)

void TowerModel::InitializeGameData() {
    AllTowerTableData = TableDataMgr::GetAll<TowerTableData>();
    auto& game = PlayerModel::GameData();
    // A count of 0 means no floor is stored yet, so the climb begins at 1.
    if (game.towercount() == 0) game.set_towercount(1);
    CurrentTower = game.towercount();
}

// Null when the table has no row for the floor, which is how the end of the tower shows.
static const TowerTableData* Current() { return TableDataMgr::GetSingle<TowerTableData>(TowerModel::CurrentTower); }

bool TowerModel::HasCurrentFloor() { return Current() != nullptr; }

const TowerTableData& TowerModel::GetCurrentTowerTableData() {
    if (const auto* floor = Current()) return *floor;
    throw std::logic_error("TowerTableData is null");
}

void TowerModel::ModifyTowerCount() {
    // Raises the number before the event, so that listeners already read the new floor.
    PlayerModel::GameData().set_towercount(++CurrentTower);
    Event_TowerCountChange.Raise();
}

}
