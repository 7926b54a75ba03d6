/*
 * Triggers its container when the unit it belongs to raises Event_BeforeDead, and hands over that
 * same unit.
 */
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// The unit begins to die.
class Condition_BeforeDead : public ConditionBase {
public:
    using ConditionBase::ConditionBase;

protected:
    void SwitchOn() override {
        hooked = PARENT.Container()->Event_BeforeDead.Add([this] { Trigger(PARENT.Container()); });
    }
    void SwitchOff() override { PARENT.Container()->Event_BeforeDead.Remove(hooked); }

private:
    // Renewed with each SwitchOn, so that SwitchOff removes just this handler.
    Engine::EventToken hooked;
};
REGISTER_POOLED(ConditionBase, Condition_BeforeDead)

}
