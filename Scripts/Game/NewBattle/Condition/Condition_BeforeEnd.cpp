#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"

namespace Game {

// Its own container ends: a buff whose time is over, not one that is taken away.
class Condition_BeforeEnd : public ConditionBase {
public:
    using ConditionBase::ConditionBase;

protected:
    void SwitchOn() override {
        hooked = PARENT.Event_BeforeEnd.Add([this](IConditionContainer& container) { Trigger(&container); });
    }
    void SwitchOff() override { PARENT.Event_BeforeEnd.Remove(hooked); }

private:
    Engine::EventToken hooked;
};
REGISTER_POOLED(ConditionBase, Condition_BeforeEnd)

}
