#include "Scripts/Game/NewBattle/Buff/BuffBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

#include <algorithm>

namespace Game {

// Ends the buffs of some kinds on its host, perhaps itself. Parameters: the kinds.
class Buff_EndBuffByType : public BuffBase {
public:
    explicit Buff_EndBuffByType(const BuffArguments& arguments)
        : BuffBase(arguments), PARSED_TYPES(ParseNumbers<int>()) {}

protected:
    // The end of one may end others.
    std::optional<float> OnTriggerSuccess(const TriggerArgument&) override {
        CombatUnitBase& host = *Parent;
        for (auto [id, buff] : std::map(host.Buffs)) {
            bool isListed = std::ranges::find(PARSED_TYPES, buff->DATA().objectType) != PARSED_TYPES.end();
            if (isListed && host.HasBuff(*buff)) host.EndBuff(*buff);
        }
        return {};
    }

private:
    const std::vector<int> PARSED_TYPES;
};
REGISTER_POOLED(BuffBase, Buff_EndBuffByType)

}
