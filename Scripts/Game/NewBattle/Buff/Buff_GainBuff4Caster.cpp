/*
 * Turns each firing back on the unit that cast this buff: it looks the caster up by id and puts
 * the listed buffs on it. CastBuff works on behalf of the same caster, who is thus both source and
 * target.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

namespace Game {

// Casts buffs on its caster, while that one lives. Parameters: the buffs.
class Buff_GainBuff4Caster : public BuffBase {
public:
    explicit Buff_GainBuff4Caster(const BuffArguments& arguments) : BuffBase(arguments), buffs(ParseNumbers<int>()) {}

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override {
        const CombatUnitMgr& units = *battleSystem->CombatUnitMgr;
        // Must come before *Caster is read, as Caster is optional.
        if (!units.IsUnitOptional(Caster)) return {};
        for (int buff : buffs) CastBuff(buff, units.GetCombatUnit(*Caster));
        return {};
    }

private:
    const std::vector<int> buffs;
};
REGISTER_POOLED(BuffBase, Buff_GainBuff4Caster)

}
