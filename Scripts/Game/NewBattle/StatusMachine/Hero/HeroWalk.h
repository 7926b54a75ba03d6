#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// Base of the states in which a hero walks: it can be seen and heard.
class HeroWalk : public StatusOf<HeroCombat> {
public:
    void StatusEnter() override;
    void StatusQuit() override;

protected:
    // The one that it should attack now becomes its target; false when there is none.
    bool TakeNearestTarget();
};

}
