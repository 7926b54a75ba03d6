/*
 * Keeps the floors near the player's progress. InitializeGameData must have filled towerTableDatas
 * before a reply comes, as the floors are picked from there; the event is raised once the list is
 * complete. GetNextLevel works from selectTable alone.
 */
#include "Scripts/Game/NewBattle/BabelTowerModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/InteractiveData.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

#include <cstdlib>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(BabelTowerModel)

void BabelTowerModel::InitializeGameData() { towerTableDatas = TableDataMgr::GetAll<TowerTableData>(); }

void BabelTowerModel::OnOpenBabelTowerResponse(const InteractiveData& reply) {
    constexpr size_t floorsAtTheStart = 3;
    if (!reply.successful) return;
    TowerProgress = Protocol::Decode<gameNetwork::GetTowerProgresspResponse>(reply.responseBytes).progress();
    towerInfos.clear();
    for (size_t i = 0; i < towerTableDatas.size(); i++) {
        const TowerTableData& row = *towerTableDatas[i];
        // Below a progress of 3 the first three rows count, by their place; at 7 it is the rows
        // with the ids 6, 7 and 8.
        bool isNear = TowerProgress < 3 ? i < floorsAtTheStart : std::abs(row.id - TowerProgress) <= 1;
        if (isNear) towerInfos.push_back({row.reward, {}, TowerProgress, row.id, &row});
    }
    Event_OnOpenBabelTowerResponse.Raise();
}

int BabelTowerModel::GetNextLevel() {
    const auto* next = selectTable ? TableDataMgr::GetSingle<TowerTableData>(selectTable->id + 1) : nullptr;
    if (!next) return -1;
    // Moves only when there is a next row, so -1 leaves the selection alone.
    selectTable = next;
    return next->enterMap;
}

}
