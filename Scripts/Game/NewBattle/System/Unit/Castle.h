/*
 * Declares the castle as a unit whose life others can follow through an event, which its own
 * versions of damage and heal raise.
 */
#pragma once

#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

namespace Game {

// The wall that a chapter's heroes defend.
class Castle : public CombatUnitBase {
public:
    // One blueprint serves every id, so the argument is ignored.
    static std::string BlueprintOf(int) { return "Castle"; }

    // Listeners last for one life: OnRecycle drops them.
    Engine::Event<float, float> Event_OnHealthChange;  // hp and most hp

    float ApplyDamage(Hit& hit, CombatUnitBase* assailant) override;
    std::optional<float> ApplyHeal(float treatmentAmount) override;
    void OnDead(CombatUnitBase* killer) override;
    void OnRecycle() override;
    void ReturnToPool() override;

protected:
    Engine::Vector2 WhereHit(const CombatUnitBase* assailant) const override;

private:
    BOOST_DESCRIBE_CLASS(Castle, (CombatUnitBase), (), (), ())
};

}
