#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"

namespace Game {

// With the castle the chapter is lost.
class Status_Castle_DeadAnimation : public StatusOf<Castle> {
    void StatusEnter() override { Unit().BattleSystem->BattleResult(false); }
};
REGISTER_STATUS(Status_Castle_DeadAnimation)

}
