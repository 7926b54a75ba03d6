/*
 * Puts a dead hero on its seat, half transparent, and refills its health as a countdown. When
 * REVIVE_TIME has passed, Revive undoes what dying changed and sends it off again.
 */
#include "Engine/Contacts/Collider.h"
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

using Engine::Time;

namespace Game {

// Waits on its seat, hardly to be seen, until it comes back to life.
class Status_Hero_Dead_Chapter : public StatusOf<HeroCombat> {
    static constexpr double REVIVE_TIME = 10;  // seconds

    void StatusEnter() override {
        Unit().deadTime = Time::Now();
        // The hero must have a SpawnPos here.
        Unit().UpdatePos(*Unit().SpawnPos);
        Unit().PlayAnimation(Unit().AnimationName_Idle(), true);
        Unit().SetAlpha(.35f);
    }
    void StatusUpdate() override {
        double elapsed = Time::Now() - Unit().deadTime;
        // Health shows the progress: after 4 of 10 seconds it is .4 of MaxHP.
        if (elapsed < REVIVE_TIME) return Unit().SetHP(static_cast<float>(elapsed / REVIVE_TIME) * Unit().MaxHP());
        Revive();
    }
    void Revive() {
        Unit().deadTime = -1;
        Unit().SetAlpha(1);
        Unit().costomCollider->SetEnabled(true);
        Unit().SetHP(Unit().MaxHP());
        GameModelMgr::Chapter().Effects->AddReviveEffect(Unit());
        // Stays last, as entering Move2Idle may at once switch on to Move2Attack.
        Unit().SwitchStatus(StatusType::Move2Idle);
    }
};
REGISTER_STATUS(Status_Hero_Dead_Chapter)

}
