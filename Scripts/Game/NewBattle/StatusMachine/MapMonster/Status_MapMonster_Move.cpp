#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/MonsterHunt.h"

namespace Game {

// Walks down the field until it finds somebody.
class Status_MapMonster_Move : public MonsterHunt {
    static constexpr int MONSTER_SEARCH_FRAME_INTERVAL = 30;  // fixed steps before it looks around

    void StatusEnter() override {
        monsterSearchFrameInterval = 0;
        Unit().PlayAnimation(Unit().AnimationName_Move, true);
    }
    void StatusUpdate() override {
        if (monsterSearchFrameInterval++ > MONSTER_SEARCH_FRAME_INTERVAL && TakeNearestTarget())
            return Unit().SwitchStatus(StatusType::Move2Attack);
        StepDown();
    }

    int monsterSearchFrameInterval = 0;
};
REGISTER_STATUS(Status_MapMonster_Move)

}
