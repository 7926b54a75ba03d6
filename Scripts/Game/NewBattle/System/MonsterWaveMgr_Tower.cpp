/*
 * Sends a floor's guards through InitMonster at once and queues nothing in WAVES. Their attributes
 * come from the hero tables.
 */
#include "Scripts/Game/NewBattle/System/MonsterWaveMgr_Tower.h"

#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

void MonsterWaveMgr_Tower::Config(int level) {
    const auto& floor = RowOf<TowerTableData>(level);
    // Ids and levels belong together by index; at throws when there are fewer levels than ids.
    for (size_t i = 0; i < floor.enemyLineup.size(); i++)
        InitMonster(floor.enemyLineupLevel.at(i), floor.enemyLineup[i]);
}

// They are heroes' shadows, and as strong as those.
MonsterWaveMgr::Attributes MonsterWaveMgr_Tower::GetAttrs(int id, int level) const {
    return Multiply(RowOf<HeroTableData>(id).attributeParameter, RowOf<HeroGrowUpTableData>(level).attribute);
}

}
