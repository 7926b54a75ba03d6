#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// In the tower a hero never rests.
class Status_Hero_Idle_Tower : public StatusOf<HeroCombat> {
    void StatusEnter() override { Unit().SwitchStatus(StatusType::Move2Attack); }
};
REGISTER_STATUS(Status_Hero_Idle_Tower)

}
