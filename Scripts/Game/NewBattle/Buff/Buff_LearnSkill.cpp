#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Its host knows one more skill.
class Buff_LearnSkill : public BuffBase {
public:
    using BuffBase::BuffBase;

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        skill = &battleSystem->SkillMgr->GetSkillInstance(DATA().learnSkill, *Parent);
        Parent->LearnSkill(*skill);
    }

protected:
    // A skill that is used but once has left by itself, and may serve another unit by now.
    void Undo() override {
        auto known = Parent->skills.find(DATA().learnSkill);
        if (known != Parent->skills.end() && known->second == skill) Parent->ForgetSkill(*skill);
    }

private:
    NewSkillBase* skill = nullptr;
};
REGISTER_POOLED(BuffBase, Buff_LearnSkill)

}
