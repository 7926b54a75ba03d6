#pragma once

#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

#include <algorithm>
#include <optional>

namespace Game {

// Waits for a hit by skills of some kinds, in one of its unit's events, and hands over the other unit. What comes from
// no skill, such as a bonus card, is of no kind. Parameters: the kinds.
template <auto event>
class ConditionOfHit : public ConditionBase {
public:
    explicit ConditionOfHit(const ConditionArguments& arguments) : ConditionBase(arguments) {
        for (float kind : arguments.paras) SKILL_TYPES.push_back(Engine::Saturate<int>(kind));
    }

protected:
    void SwitchOn() override {
        hooked = (PARENT.Container()->*event).Add([this](auto& hit, CombatUnitBase* other) {
            if (!IsListed(hit)) return;
            std::optional<float> answer = Trigger(ArgumentOf(hit, other)).answer;
            if constexpr (requires { hit.damage = 0; }) hit.damage = answer.value_or(hit.damage);
        });
    }
    void SwitchOff() override { (PARENT.Container()->*event).Remove(hooked); }

    virtual TriggerArgument ArgumentOf(const Hit&, CombatUnitBase* other) const { return other; }

private:
    bool IsListed(const Hit& hit) const {
        const auto* skill = OrbFramework::TableDataMgr::GetSingle<OrbFramework::SkillTableData>(hit.sourceSkillId);
        return skill && std::ranges::find(SKILL_TYPES, skill->objectType) != SKILL_TYPES.end();
    }

    std::vector<int> SKILL_TYPES;
    Engine::EventToken hooked;
};

}
