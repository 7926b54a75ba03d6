/*
 * Gives the normal close-range attack its effect, which happens in one step at the release.
 * Targets that are gone drop out, the rest receive their buffs and then the damage. Nothing lasts,
 * so the skill goes straight on to its wind-down.
 */
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

namespace Game {

// Strikes all its targets at once, and leaves buffs on them.
class Skill_MeleeNormalAttack : public NewSkillBase {
public:
    using NewSkillBase::NewSkillBase;

    bool StartEffect() override {
        // Strike reads the attributes that this call freezes.
        NewSkillBase::StartEffect();
        if (!CheckIfAnyValidTarget()) return false;
        // All are struck at once, also when one of them strikes back and ends the cast.
        std::vector<int> targets = curReleaseTarget;
        for (int target : targets) CastBuffs(target);
        for (int target : targets) Strike(target);
        return false;
    }

private:
    void CastBuffs(int target) const {
        // The unit is looked up again for each buff, since an earlier one may have removed it.
        for (int buff : DATA().buffs)
            if (auto* unit = battleSystem->CombatUnitMgr->TryGetCombatUnit(target))
                battleSystem->BuffMgr->CastBuffToTarget(buff, Caster->OnlyId, *unit, Caster->Attribute, ID);
    }
    void Strike(int target) const {
        // A scale of 1.5 and an attack of 100 give 150; a result of 0 or less causes no hit.
        float damage = DATA().damageScale * CASTER_ATTRIBUTE.GetAttrValue(EAttrResultType::Attack);
        Hit hit{.sourceSkillId = ID, .isNormalAttack = DATA().isNormalAttack, .damage = damage};
        if (damage > 0) battleSystem->CombatUnitMgr->CauseDamage(Caster->OnlyId, CASTER_ATTRIBUTE, target, hit, true);
    }
};
REGISTER_POOLED(NewSkillBase, Skill_MeleeNormalAttack)

}
