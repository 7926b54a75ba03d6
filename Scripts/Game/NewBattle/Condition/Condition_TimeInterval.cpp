/*
 * Counts frame time while switched on and triggers its container once the interval is full. The
 * timer goes back to zero only when the container has fired, through AfterTrigger, so a refused
 * trigger is repeated in the next frame.
 */
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"

namespace Game {

// Comes again and again: after so many seconds, and perhaps at once. When its container can't fire, it tries again with
// every frame.
class Condition_TimeInterval : public ConditionBase {
public:
    explicit Condition_TimeInterval(const ConditionArguments& arguments)
        : ConditionBase(arguments), PER_INTERVAL(arguments.paras.at(0)),
          TRIGGER_ON_START(arguments.paras.size() > 1 && arguments.paras[1] > 0) {}

    void AfterTrigger() override {
        ConditionBase::AfterTrigger();
        // What ran over is dropped: at 2 seconds, firing at 2.1 puts the next one at 4.1 or later.
        timer = 0;
    }
    void OnRefresh() override {
        // A full timer fires with the next update; otherwise a new cast leaves the count running.
        if (TRIGGER_ON_START) timer = PER_INTERVAL;
    }

protected:
    void Renew() override { timer = TRIGGER_ON_START ? PER_INTERVAL : 0; }
    void SwitchOn() override {
        tick = PARENT.BattleSystem()->Event_OnUpdate.Add([this](float deltaTime) {
            timer += deltaTime;
            if (timer >= PER_INTERVAL) Trigger();
        });
    }
    void SwitchOff() override { PARENT.BattleSystem()->Event_OnUpdate.Remove(tick); }

private:
    const double PER_INTERVAL;  // seconds
    const bool TRIGGER_ON_START;
    double timer = 0;
    Engine::EventToken tick;
};
REGISTER_POOLED(ConditionBase, Condition_TimeInterval)

}
