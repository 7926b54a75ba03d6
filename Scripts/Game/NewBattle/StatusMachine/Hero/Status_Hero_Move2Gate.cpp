#include "Scripts/Game/NewBattle/StatusMachine/Hero/HeroWalk.h"

#include <algorithm>

using Engine::Vector2;

namespace Game {

// Leaves the floor through its gate. The last one to do so has won it.
class Status_Hero_Move2Gate : public HeroWalk {
    static constexpr Vector2 GATE_POS{0, 22};
    static constexpr float gateRadius = .75f;
    static constexpr float threshold = 1.5f;  // before it: there heroes grow small, and are gone behind the moon

    void StatusUpdate() override {
        const float way = (Vector2(Unit().Pos()) - GATE_POS).Length() - gateRadius;
        if (way > 0) {
            Unit().TryMove2PosBySpeed(GATE_POS);
            if (way < threshold) Unit().scaleCoefficient = Unit().curScaleCoefficient = way / threshold;
            return;
        }
        BattleSystemBase& battle = *Unit().BattleSystem;  // the hero forgets it
        bool isLast = std::ranges::count_if(Units().Heroes(), [this](const HeroCombat* hero) {
                          return Units().IsUnitOptional(hero->OnlyId);
                      }) == 1;
        StatusQuit();
        Units().RecycleUnit(Unit());
        if (isLast) battle.BattleResult(true);
    }
};
REGISTER_STATUS(Status_Hero_Move2Gate)

}
