#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// Stands until StatusMachineMgr_Chapter sends it to a monster.
class Status_Hero_Idle_Chapter : public StatusOf<HeroCombat> {
    void StatusEnter() override { Unit().PlayAnimation(Unit().AnimationName_Idle(), true); }
};
REGISTER_STATUS(Status_Hero_Idle_Chapter)

}
