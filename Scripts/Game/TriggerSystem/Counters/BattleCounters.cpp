/*
 * Adds one to a task's count for each fallen monster that passes the filter, listening to two
 * battle modes at once.
 */
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

namespace Game {

namespace {

// Monsters that have fallen, in chapters and in the tower: those of the given rank, or all.
class KillSubtypeOfMonsterCounter : public IntParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // The filter is copied at binding, so SetParams has to come first. With 2 only monsters of
        // objectSubType 2 count; 0, which also stands for a missing parameter, lets all pass.
        auto count = [&counted, subtype = FirstParam()](const MapMonster& monster) {
            if (subtype == 0 || monster.monsterTableData->objectSubType == subtype) counted.ModifyCount(1);
        };
        for (GameModel model : {GameModel::Chapter, GameModel::Tower})
            GameModelMgr::SystemOf(model).CombatUnitMgr->Event_OnMonsterDead.Add(&counted, count);
    }
};
REGISTER_CLASS(Counters, KillSubtypeOfMonsterCounter)

}

}
