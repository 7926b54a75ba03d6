#include "Engine/Core/Log.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

using Engine::Log;

namespace Game {

// Casts buffs on the unit that its condition hands over: whom the host has hit, or who has hit it. Parameters: the
// buffs.
class Buff_GainBuff4TriggerTarget : public BuffBase {
public:
    explicit Buff_GainBuff4TriggerTarget(const BuffArguments& arguments)
        : BuffBase(arguments), buffs(ParseNumbers<int>()) {}

protected:
    std::optional<float> OnTriggerSuccess(const TriggerArgument& argument) override {
        if (CombatUnitBase* target = TargetOf(argument))
            for (int buff : buffs) CastBuff(buff, *target);
        return {};
    }

private:
    static CombatUnitBase* TargetOf(const TriggerArgument& argument) {
        if (auto* damage = std::get_if<float>(&argument))
            Log::Error(OrbFramework::Format("无法将{0}转换为IbuffContainer", *damage));
        else if (std::holds_alternative<IConditionContainer*>(argument))
            Log::Error("无法将IConditionContainer转换为IbuffContainer");
        else if (auto* unit = std::get_if<CombatUnitBase*>(&argument))
            return *unit;  // none when it has left the battle since it shot
        else
            Log::Error("条件触发时没有传入目标 无法添加buff");
        return nullptr;
    }

    const std::vector<int> buffs;
};
REGISTER_POOLED(BuffBase, Buff_GainBuff4TriggerTarget)

}
