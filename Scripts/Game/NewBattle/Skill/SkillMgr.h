#pragma once

#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <map>
#include <vector>

namespace Game {

class CombatUnitBase;
class HeroCombat;
class NewSkillBase;

// Gives units their skills, steps them in each frame and keeps them for the next unit.
class SkillMgr : public SubModuleMgr {
public:
    explicit SkillMgr(BattleSystemBase& battleSystem);
    ~SkillMgr() override;

    // A hero's skills depend on its level, a monster's stand in its row; a castle has none.
    void InitializeSkill(CombatUnitBase& unit);
    std::vector<int> GetHeroSkillByLevel(int tableId, int level) const;
    // Forgets and learns what the other level asks for.
    void LearnSkill4BattleField(HeroCombat& hero, int level);

    NewSkillBase& GetSkillInstance(int skillId, CombatUnitBase& caster);
    // For those who step it and give it back themselves.
    NewSkillBase& GetSkillInstanceUnUpdate(int skillId, CombatUnitBase& caster);
    void RemoveSkill(NewSkillBase& skill);  // with the next frame
    void RecycleSkill(NewSkillBase& skill);

    void Update() override;
    void Stop() override;

private:
    void LearnAllSkills(CombatUnitBase& unit, const std::vector<int>& skills);

    std::map<int, ReflectionPool<NewSkillBase>> skillPoolDic;  // by id
    std::vector<NewSkillBase*> skillUpdateList, removeSkillList;
};

}
