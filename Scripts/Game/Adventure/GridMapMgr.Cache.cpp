/*
 * Turns the resting board into JSON, hands it to the player profile and rebuilds the board from
 * it. RememberBoard takes a snapshot into board.cellsAtRest, SaveGridMapCacheData later stores
 * that text, and RestoreGridMap reads it back once IsWholeBoard has accepted the cells.
 */
#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "OrbFramework/Util/SavedRecords.h"
#include "Scripts/Game/Adventure/Board.h"

#include <set>

using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

void Board::RememberBoard() {
    std::vector<MapDataCache> cells;
    ForEachCell([&](Point point) {
        const MapGrid& grid = GridAt(point);
        const GridItem *land = grid.Land.Get(), *block = grid.Entity.Get();
        cells.push_back({point.x, point.y, land ? land->Data.Id : 0, block ? block->Data.Id : 0,
                         block ? static_cast<int>(block->Data.special) : 0, grid.Data.flag,
                         static_cast<int>(grid.Data.State)});
    });
    board.cellsAtRest = JsonHelper::Write(cells);
}

void GridMapMgr::SaveGridMapCacheData() {
    if (board.cellsAtRest.empty()) return;
    // The exchange empties the snapshot as it hands it over, so a second save without a new
    // RememberBoard returns early and writes nothing.
    PlayerProfile::SaveMapGridData(std::exchange(board.cellsAtRest, {}));
    PlayerProfile::SaveAll();
}

// Every cell once, and nothing in it that the board doesn't know.
static bool IsWholeBoard(const std::vector<MapDataCache>& cells) {
    std::set<std::pair<int, int>> places;
    for (const MapDataCache& cell : cells) {
        bool isSound = CheckPosAvailable({cell.x, cell.y}) && cell.entityId <= GridMapMgr::maxCubeId &&
                       (cell.entityId < 1 || cell.entityId >= GridMapMgr::minCubeId) && cell.special >= 0 &&
                       cell.special <= static_cast<int>(TSpecialBlock::Last);
        if (!isSound || !places.emplace(cell.x, cell.y).second) return false;
    }
    // Cells off the board and repeats have been refused above, so an equal count proves that no
    // cell is missing.
    return places.size() == size_t{BlockCountX * BlockCountY};
}

bool Board::RestoreGridMap() {
    std::string text = PlayerProfile::LoadMapGridData();
    if (text.empty()) return false;
    auto cells = JsonHelper::Read<std::vector<MapDataCache>>(text);
    // The check comes before the first cell is written, so a false return leaves the board as it
    // was.
    if (!cells || !IsWholeBoard(*cells)) {
        Debug::LogError("the saved board is broken, a fresh one takes its place");
        return false;
    }
    for (const MapDataCache& cell : *cells) {
        Point point(cell.x, cell.y);
        GridAt(point) = {{point, static_cast<MapGridState>(cell.state), cell.flag}, {}, {}};
        if (cell.landId > 0) CreateLand(point);
        if (cell.entityId < 1) continue;
        GridItem& block = CreateEntityWithoutRun(point, cell.entityId);
        // CreateEntityWithoutRun isn't given the special kind, so it is set here, before the
        // sprite is refreshed.
        block.Data.special = static_cast<TSpecialBlock>(cell.special);
        block.RefreshBlockSprite(cell.flag);
    }
    return true;
}

}
