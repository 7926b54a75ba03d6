#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Stuns its host: it neither moves nor starts a skill, and the one that it casts is over.
class Buff_Vertigo : public BuffBase {
public:
    using BuffBase::BuffBase;

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        Parent->lockMove.push_back(this);
        Parent->lockSkillRelease.push_back(this);
        if (Parent->ReleasingSkill) Parent->ReleasingSkill->EndSkill(true);
        Parent->PlayStance();
    }

protected:
    void Undo() override {
        std::erase(Parent->lockMove, this);
        std::erase(Parent->lockSkillRelease, this);
        Parent->PlayStance();
    }
};
REGISTER_POOLED(BuffBase, Buff_Vertigo)

}
