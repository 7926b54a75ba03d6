/*
 * Passes a monster that enters Idle straight on to Move within the same StatusEnter call, so no
 * idle animation is played.
 */
#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

namespace Game {

// A chapter's monster never rests.
class Status_MapMonster_Idle_Chapter : public StatusOf<MapMonster> {
    void StatusEnter() override { Unit().SwitchStatus(StatusType::Move); }
};
REGISTER_STATUS(Status_MapMonster_Idle_Chapter)

}
