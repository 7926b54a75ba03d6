/*
 * Fades a dead monster out over durationOfCorpse, then recycles it.
 */
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

using Engine::Time;

namespace Game {

// Lies there, fades and leaves the battle.
class Status_MapMonster_Dead : public StatusOf<MapMonster> {
    void StatusEnter() override { Unit().deadTime = Time::Now(); }
    void StatusUpdate() override {
        auto elapsed = static_cast<float>(Time::Now() - Unit().deadTime);
        // Returns before the fade, so a duration of 0 never divides. With 2 seconds, alpha is .75
        // after .5.
        if (elapsed >= Unit().durationOfCorpse) return Units().RecycleUnit(Unit());
        Unit().SetAlpha(1 - elapsed / Unit().durationOfCorpse);
    }
};
REGISTER_STATUS(Status_MapMonster_Dead)

}
