#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Collider;
}

namespace Game {

class CombatUnitBase;
class NewBulletBase;

// Tells a bullet whom its object touches. Stands beside the trigger collider.
class BulletCollisionAdapter : public Engine::Component {
public:
    void Initialize(NewBulletBase& served) { bullet = &served; }
    void OnRecycle() { bullet = nullptr; }
    void OnCreated() override;

private:
    void Tell(void (NewBulletBase::*contact)(CombatUnitBase&), const Engine::Collider& other) const;
    BOOST_DESCRIBE_CLASS(BulletCollisionAdapter, (Engine::Component), (), (), ())
    NewBulletBase* bullet = nullptr;
};

}
