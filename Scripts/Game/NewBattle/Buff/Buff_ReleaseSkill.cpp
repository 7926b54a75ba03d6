#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// Lets a skill take effect beside all that its host does, up the field and for as long as the buff lasts.
class Buff_ReleaseSkill : public BuffBase {
public:
    using BuffBase::BuffBase;

    void OnBuffStart() override {
        BuffBase::OnBuffStart();
        skill = &battleSystem->SkillMgr->GetSkillInstanceUnUpdate(DATA().learnSkill, *Parent);
        Parent->preparedskills.Remove(skill);
        skill->skillReleaseDirection = {0, 1};
        skill->UpdateSkillReleaseSpatialInfo();
        skill->StartEffect();
    }
    void OnUpdate(float deltaTime) override {
        if (RemainTime) skill->UpdateEffect();
        BuffBase::OnUpdate(deltaTime);
    }
    void OnRecycle() override {
        if (skill) battleSystem->SkillMgr->RecycleSkill(*std::exchange(skill, nullptr));
        BuffBase::OnRecycle();
    }

protected:
    void Undo() override { skill->EndEffect(); }

private:
    NewSkillBase* skill = nullptr;  // lent while the buff is on
};
REGISTER_POOLED(BuffBase, Buff_ReleaseSkill)

}
