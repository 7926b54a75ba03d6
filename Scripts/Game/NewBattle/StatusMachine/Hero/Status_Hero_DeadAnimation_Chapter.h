#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// Falls, and can't be touched any more.
class Status_Hero_DeadAnimation_Chapter : public StatusOf<HeroCombat> {
public:
    void StatusEnter() override;
};

}
