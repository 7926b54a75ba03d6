/*
 * Turns the amount that its base class works out at Initialize into a hit on the host, by
 * overriding Effect alone; parameters, checks and firing stay those of the base class.
 */
#include "Scripts/Game/NewBattle/Buff/Buff_HealByAttribute.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

namespace Game {

// Hurts its host, by the numbers that its caster had.
class Buff_DamageByAttribute : public Buff_HealByAttribute {
public:
    using Buff_HealByAttribute::Buff_HealByAttribute;

protected:
    void Effect(int layer) override {
        // An amount of 30 at layer 2 makes a hit of 60.
        Hit hit{.sourceSkillId = sourceSkillId, .damage = amount * static_cast<float>(layer)};
        battleSystem->CombatUnitMgr->CauseDamage(Caster, CASTER_ATTRIBUTE, Parent->OnlyId, hit, false);
    }
};
REGISTER_POOLED(BuffBase, Buff_DamageByAttribute)

}
