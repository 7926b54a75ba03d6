/*
 * Entering the state starts the castle's idle animation; it has no update or exit step.
 */
#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"

namespace Game {

class Status_Castle_Idle : public StatusOf<Castle> {
    void StatusEnter() override { Unit().PlayAnimation(Unit().AnimationName_Idle(), true); }
};
REGISTER_STATUS(Status_Castle_Idle)

}
