/*
 * Builds the queue of waves for one level out of the wave table, and works out what a monster has
 * from its own row and that of its level. Config empties the queue first, so another call replaces
 * the waves instead of adding to them.
 */
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr_Chapter.h"

#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/Util/RowOf.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

void MonsterWaveMgr_Chapter::Config(int level) {
    WAVES.clear();
    for (const WaveTableData* row : TableDataMgr::GetAll<WaveTableData>()) {
        if (row->level != level) continue;
        // The time between monsters is required, while waveGapTime may be missing and is passed on
        // as it is.
        if (!row->refreshGapTime) throw std::logic_error(Format("wave {0} has no refreshGapTime", row->id));
        WaveData wave{row->wave, row->monsterLevel, row->refreshGapTime, row->waveGapTime, {}, 0};
        for (size_t i = 0; i < row->monsterId.size(); i++)
            if (!wave.monsterCount.emplace(row->monsterId[i], row->monsterCount.at(i)).second)
                throw std::logic_error(Format("wave {0} names monster {1} twice", row->id, row->monsterId[i]));
        WAVES.push_back(std::move(wave));
    }
    if (WAVES.empty()) throw std::logic_error(Format("当前关卡{0}没有波数", level));
    // Waves come in the order of their numbers, and rows that share a number keep the table's
    // order.
    std::stable_sort(WAVES.begin(), WAVES.end(), [](auto& a, auto& b) { return a.wave < b.wave; });
}

MonsterWaveMgr::Attributes MonsterWaveMgr_Chapter::GetAttrs(int id, int level) const {
    return Multiply(RowOf<MonsterTableData>(id).attribute, RowOf<MonsterLevelTableData>(level).attribute);
}

}
