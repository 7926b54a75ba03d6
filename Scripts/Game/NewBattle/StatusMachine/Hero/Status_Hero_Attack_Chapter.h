#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// Stands near its target; the skills do the fighting.
class Status_Hero_Attack_Chapter : public StatusOf<HeroCombat> {
public:
    void StatusUpdate() override;

protected:
    virtual bool WillFindOtherTarget() const;
    virtual StatusType StatusWhenNoTarget() const { return StatusType::Move2Idle; }
};

}
