#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/MapMonster/MonsterHunt.h"

namespace Game {

// Walks to its target. It looks for another one when that is gone or too far away, and now and then.
class Status_MapMonster_Move2Attack_Chapter : public MonsterHunt {
public:
    void StatusEnter() override;
    void StatusUpdate() override;

protected:
    virtual void WhenNoTarget() { Unit().SwitchStatus(StatusType::Move); }

private:
    bool KeepsTarget() const;

    float findTargetTimer = 0;  // seconds since the last search
};

}
