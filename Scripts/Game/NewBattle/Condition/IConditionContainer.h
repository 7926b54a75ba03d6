#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/NewBattle/Condition/ConditionBase.h"
#include "Scripts/Game/NewBattle/Condition/ConditionType.h"

#include <map>
#include <memory>
#include <vector>

namespace Game {

class BattleSystemBase;

// What fires when all its conditions are met: a skill or a buff.
class IConditionContainer {
public:
    virtual ~IConditionContainer() = default;

    Engine::Event<IConditionContainer&> Event_OnTrigger, Event_BeforeUpdate, Event_BeforeEnd;
    std::map<ConditionType, std::unique_ptr<ConditionBase>> Conditions;  // made once, they serve every use

    virtual BattleSystemBase* BattleSystem() const = 0;
    // The unit that it belongs to.
    virtual CombatUnitBase* Container() const = 0;

    TriggerResult OnTrigger(const TriggerArgument& argument = {});
    bool IsFiring() const { return isFiring; }

protected:
    // From the row of a skill, which knows but one kind: a time interval.
    void SetCondtions(const std::vector<int>& types, const std::vector<float>& paras);
    // Throws for a kind that doesn't exist, or is there already.
    void AddCondition(ConditionType type, std::vector<float> paras);

    virtual bool TriggerLimitation() const { return false; }  // true: not now
    virtual std::optional<float> OnTriggerSuccess(const TriggerArgument& argument) = 0;
    virtual void OnTriggerFailed() {}

private:
    bool WillTrigger();
    bool isFiring = false;
};

}
