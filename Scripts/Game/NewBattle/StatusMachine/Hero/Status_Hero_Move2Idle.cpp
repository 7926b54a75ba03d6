#include "Scripts/Game/NewBattle/StatusMachine/Hero/HeroWalk.h"

namespace Game {

// Walks back to its seat, unless somebody is to be attacked, and waits there.
class Status_Hero_Move2Idle : public HeroWalk {
    void StatusEnter() override {
        if (TakeNearestTarget()) return Unit().SwitchStatus(StatusType::Move2Attack);
        HeroWalk::StatusEnter();
    }
    void StatusUpdate() override {
        constexpr float sameSpot = 1e-5f;
        auto seat = Unit().SpawnPos;
        if (seat && (*seat - Engine::Vector2(Unit().Pos())).Length() >= sameSpot)
            Unit().TryMove2PosBySpeed(*seat);
        else
            Unit().PlayAnimation(Unit().AnimationName_Idle(), true);
    }
};
REGISTER_STATUS(Status_Hero_Move2Idle)

}
