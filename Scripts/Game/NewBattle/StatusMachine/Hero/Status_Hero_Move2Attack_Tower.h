#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/Hero/HeroWalk.h"

namespace Game {

// Walks to its target, and looks for a nearer one on the way.
class Status_Hero_Move2Attack_Tower : public HeroWalk {
public:
    void StatusEnter() override;
    void StatusUpdate() override;

protected:
    virtual StatusType StatusWhenNoTarget() const { return StatusType::Move2Gate; }

private:
    float findTargetTimer = 0;  // seconds since the last search
};

}
