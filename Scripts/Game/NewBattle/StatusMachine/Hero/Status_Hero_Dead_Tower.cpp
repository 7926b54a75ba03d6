#include "Scripts/Game/NewBattle/StatusMachine/StatusOf.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

#include <algorithm>

namespace Game {

// Lies there until the floor is over. That it is also when no guard is left who could find nobody to attack.
class Status_Hero_Dead_Tower : public StatusOf<HeroCombat> {
    void StatusUpdate() override {
        const auto& heroes = Units().Heroes();
        if (std::ranges::any_of(heroes, [this](auto* hero) { return Units().IsUnitOptional(hero->OnlyId); })) return;
        bool isOneThrough =
            std::ranges::any_of(heroes, [this](auto* hero) { return !Units().TryGetCombatUnit(hero->OnlyId); });
        Unit().BattleSystem->BattleResult(isOneThrough);
    }
};
REGISTER_STATUS(Status_Hero_Dead_Tower)

}
