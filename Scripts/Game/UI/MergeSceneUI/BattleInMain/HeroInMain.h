#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class SkeletonView;
}

namespace Game {

class MonsterInMain;

// A seated hero who strikes down what comes too close to the home scene's wall. Beside the hero's figure.
class HeroInMain : public Engine::Component {
public:
    // Who strikes already finishes that first.
    void StartAttack(MonsterInMain& monster);
    void ForgetTarget() { currentTarget = nullptr; }

private:
    void OnAttackCompleted();

    Engine::Ref<Engine::SkeletonView> skeletonGraphic;
    BOOST_DESCRIBE_CLASS(HeroInMain, (Engine::Component), (), (), (skeletonGraphic))
    Engine::Ref<MonsterInMain> currentTarget;
};

}
