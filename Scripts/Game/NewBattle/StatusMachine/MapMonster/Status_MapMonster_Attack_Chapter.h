#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/MonsterHunt.h"

namespace Game {

// Stands near its target; the skills do the fighting.
class Status_MapMonster_Attack_Chapter : public MonsterHunt {
public:
    void StatusUpdate() override;

protected:
    virtual void WhenNoTarget() { Unit().SwitchStatus(StatusType::Idle); }
};

}
