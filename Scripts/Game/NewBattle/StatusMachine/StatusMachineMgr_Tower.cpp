/*
 * Picks the tower's pools by the unit's dynamic type, one list for heroes and one for monsters,
 * and throws with the unit's id for any other kind.
 */
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr_Tower.h"

#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

#include <stdexcept>

namespace Game {

StatusMachineMgr::Pools& StatusMachineMgr_Tower::GetStatusPool(const CombatUnitBase& unit) {
    if (dynamic_cast<const HeroCombat*>(&unit)) return heroStatus;
    if (dynamic_cast<const MapMonster*>(&unit)) return monsterStatus;
    throw std::logic_error(OrbFramework::Format("unit {0} has no states in the tower", unit.OnlyId));
}

}
