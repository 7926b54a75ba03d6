#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Its host attacks the caster and nobody else. With any parameter it also drops a skill that winds up.
class Buff_Taunt : public BuffBase {
public:
    using BuffBase::BuffBase;

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        NewSkillBase* skill = Parent->ReleasingSkill;
        if (!DATA().effectParam.empty() && skill && skill->progress == SkillProgress::WindUp) skill->EndSkill(true);
        Parent->SetAttackTarget(Caster);
        Parent->taunt.push_back(this);
    }

protected:
    void Undo() override { std::erase(Parent->taunt, this); }
};
REGISTER_POOLED(BuffBase, Buff_Taunt)

}
