/*
 * Hands skills to units, steps them and takes them back. The ids come from a hero's level or a
 * monster's row, and GetSkillInstance draws an object from the pool for that id and puts it on the
 * update list. RemoveSkill merely marks a skill; the next Update recycles it before the others are
 * stepped.
 */
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"

#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/Skill/SkillType.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/Util/RowOf.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

// Constructor and destructor are defined here because the pools own skills through unique_ptr,
// which needs the complete NewSkillBase.
SkillMgr::SkillMgr(BattleSystemBase& battleSystem) : SubModuleMgr(battleSystem) {}
SkillMgr::~SkillMgr() = default;

// ---- who knows what ----

void SkillMgr::InitializeSkill(CombatUnitBase& unit) {
    if (dynamic_cast<HeroCombat*>(&unit)) LearnAllSkills(unit, GetHeroSkillByLevel(unit.TableId, unit.LV));
    if (auto* monster = dynamic_cast<MapMonster*>(&unit)) LearnAllSkills(unit, monster->monsterTableData->monsterSkill);
}

void SkillMgr::LearnAllSkills(CombatUnitBase& unit, const std::vector<int>& skills) {
    for (int id : skills) unit.LearnSkill(GetSkillInstance(id, unit));
}

// The first step of a skill unlocks it, each further one raises it by a level.
std::vector<int> SkillMgr::GetHeroSkillByLevel(int tableId, int level) const {
    // Rows up to the level are counted per skill, with the row id as the level. If they name 1, 1
    // and 2, the first skill is its base form raised once through targetSkill, the second is its
    // base form, and the normal attack follows.
    int steps[2] = {};
    for (const HeroGrowUpTableData* row : TableDataMgr::GetAll<HeroGrowUpTableData>()) {
        if (row->id > level || row->skillUpgrade == 0) continue;
        if (row->skillUpgrade != 1 && row->skillUpgrade != 2)
            throw std::logic_error(Format("仅支持两个技能 当前参数{0}", row->skillUpgrade));
        steps[row->skillUpgrade - 1]++;
    }
    const auto& hero = RowOf<HeroTableData>(tableId);
    std::vector<int> skills;
    for (size_t i = 0; i < std::size(steps); i++) {
        if (steps[i] == 0) continue;
        int skill = hero.skillType.at(i);
        for (int step = 1; step < steps[i]; step++) skill = RowOf<SkillTableData>(skill).targetSkill;
        skills.push_back(skill);
    }
    skills.push_back(hero.attackId);
    return skills;
}

void SkillMgr::LearnSkill4BattleField(HeroCombat& hero, int level) {
    std::vector<int> wanted = GetHeroSkillByLevel(hero.TableId, level);
    // Loops over a copy, so the hero's own map may lose entries meanwhile.
    for (auto [id, skill] : std::map(hero.skills))
        if (std::ranges::find(wanted, id) == wanted.end()) hero.ForgetSkill(*skill);
    // Skills that stay aren't learned again, which would restart their cool-down.
    std::erase_if(wanted, [&](int id) { return hero.skills.contains(id); });
    LearnAllSkills(hero, wanted);
}

// ---- objects ----

NewSkillBase& SkillMgr::GetSkillInstance(int skillId, CombatUnitBase& caster) {
    NewSkillBase& skill = GetSkillInstanceUnUpdate(skillId, caster);
    skillUpdateList.push_back(&skill);
    return skill;
}

NewSkillBase& SkillMgr::GetSkillInstanceUnUpdate(int skillId, CombatUnitBase& caster) {
    const auto& row = RowOf<SkillTableData>(skillId);
    // The first use of an id creates its pool, with the class chosen by scriptId; an unknown class
    // throws. Later calls find the pool and build nothing.
    auto& pool = skillPoolDic.try_emplace(skillId, static_cast<SkillType>(row.scriptId), "Skill").first->second;
    return *pool.GetInstance({{&BattleSystem(), &row}, &caster});
}

void SkillMgr::RemoveSkill(NewSkillBase& skill) {
    // UnInit stops the skill at once, though it stays listed until the next Update. The check for
    // duplicates keeps it from going back to the pool twice.
    skill.progress = SkillProgress::UnInit;
    if (std::ranges::find(removeSkillList, &skill) == removeSkillList.end()) removeSkillList.push_back(&skill);
}

void SkillMgr::RecycleSkill(NewSkillBase& skill) {
    skill.OnRecycle();
    skillPoolDic.at(skill.ID).RecycleInstance(&skill);
    std::erase(skillUpdateList, &skill);
}

// Skills that are learned meanwhile have their turn in the same frame.
void SkillMgr::Update() {
    for (NewSkillBase* skill : std::exchange(removeSkillList, {})) RecycleSkill(*skill);
    // Runs by index because learning a skill appends to the list and could invalidate iterators.
    // Recycling inside this loop would shift the list and pass over a skill, hence the delayed
    // removal.
    for (size_t i = 0; i < skillUpdateList.size(); i++) skillUpdateList[i]->Update();
}

void SkillMgr::Stop() {
    // Listed skills are recycled below in any case; a removal left waiting would return them a
    // second time. The copy is needed because RecycleSkill erases from the list.
    removeSkillList.clear();
    for (NewSkillBase* skill : std::vector(skillUpdateList)) RecycleSkill(*skill);
}

}
