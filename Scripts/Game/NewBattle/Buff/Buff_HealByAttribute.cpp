/*
 * Works out one amount from the caster's attributes when the buff is initialized, and applies it
 * times the layers at each firing. Effect is the step that a subclass replaces to do something
 * else with the amount.
 */
#include "Scripts/Game/NewBattle/Buff/Buff_HealByAttribute.h"

#include "OrbFramework/Util/EnumText.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

namespace Game {

REGISTER_POOLED(BuffBase, Buff_HealByAttribute)

Buff_HealByAttribute::Buff_HealByAttribute(const BuffArguments& arguments)
    : BuffBase(arguments), PARSED_TUPLES(ParsePairs()) {
    // Checked once in the constructor, so that the cast in Initialize meets known attributes only.
    for (auto [type, coefficient] : PARSED_TUPLES)
        if (!OrbFramework::IsEnumValue<EAttrResultType>(type))
            throw std::logic_error(
                OrbFramework::Format("Buff_HealByAttribute: 错误属性{0}   查阅buff表注释=>效果参数", type));
}

BuffBase* Buff_HealByAttribute::Initialize(const BuffArguments& arguments) {
    BuffBase::Initialize(arguments);
    // The instance is pooled and would otherwise add to the sum of its last use. Values 100 and 50
    // with coefficients 0.5 and 0.2 give 50 + 10 = 60.
    amount = 0;
    for (auto [type, coefficient] : PARSED_TUPLES)
        amount += CASTER_ATTRIBUTE.GetAttrValue(static_cast<EAttrResultType>(type)) * coefficient;
    return this;
}

std::optional<float> Buff_HealByAttribute::OnTriggerSuccess(const TriggerArgument&) {
    Effect(Layer);
    return {};
}

void Buff_HealByAttribute::Effect(int layer) {
    battleSystem->CombatUnitMgr->CauseHaal(*Parent, amount * static_cast<float>(layer));
}

}
