#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/Status_MapMonster_Attack_Chapter.h"

namespace Game {

// With the last hero the floor is lost.
class Status_MapMonster_Attack_Tower : public Status_MapMonster_Attack_Chapter {
    void WhenNoTarget() override { Unit().BattleSystem->BattleResult(false); }
};
REGISTER_STATUS(Status_MapMonster_Attack_Tower)

}
