/*
 * Hands each pair's change to the host's skills of that kind when the buff starts, and the negated
 * change when it is recycled. An event covers skills learned in between. The way back stands in
 * OnRecycle and not in Undo, because Undo is skipped at a battle's end.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Skills of some kinds cool down at another speed, also those that its host learns meanwhile. Parameters: pairs of kind
// and change.
class Buff_ChangeCoolDown : public BuffBase {
public:
    explicit Buff_ChangeCoolDown(const BuffArguments& arguments) : BuffBase(arguments), PARSED_DIC(ParsePairs()) {}

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        skillLearned = Parent->Event_AfterLearnSkill.Add([this](NewSkillBase& skill) { Hasten(skill, 1); });
        for (auto& [id, skill] : Parent->skills) Hasten(*skill, 1);
    }
    void OnRecycle() override {
        // A buff that was merged or refused is recycled without a start: it has no subscription
        // and changed no skill.
        if (HasStarted()) {
            Parent->Event_AfterLearnSkill.Remove(skillLearned);
            for (auto& [id, skill] : Parent->skills) Hasten(*skill, -1);
        }
        BuffBase::OnRecycle();
    }

private:
    // With the pair 18 and 0.3, a skill of kind 18 gets 0.3 at the start and -0.3 at the end.
    void Hasten(NewSkillBase& skill, float times) const {
        for (auto [kind, change] : PARSED_DIC)
            if (kind == skill.DATA().objectType) skill.SetCooldownSpeed(times * change);
    }

    const std::vector<std::pair<int, float>> PARSED_DIC;
    Engine::EventToken skillLearned;
};
REGISTER_POOLED(BuffBase, Buff_ChangeCoolDown)

}
