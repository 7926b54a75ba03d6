/*
 * Loops the idle animation and adds up the time of its updates until more than half a second has
 * passed, then switches to Move2Attack.
 */
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

namespace Game {

// Gives the heroes a moment to arrive.
class Status_MapMonster_Idle_Tower : public StatusOf<MapMonster> {
    void StatusEnter() override { Unit().PlayAnimation(Unit().AnimationName_Idle(), true); }
    void StatusUpdate() override {
        constexpr float moment = .5f;  // seconds
        timer += Engine::Time::Delta();
        if (timer > moment) Unit().SwitchStatus(StatusType::Move2Attack);
    }

    // StatusEnter doesn't reset it; the pool's renewal brings it back to 0.
    float timer = 0;
};
REGISTER_STATUS(Status_MapMonster_Idle_Tower)

}
