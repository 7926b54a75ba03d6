/*
 * Steers a tracking bullet from one hero to the next by giving it a new Target after each strike.
 * The base class raises Event_OnCollision once buffs and damage are dealt, and the handler here
 * picks at random among the optional heroes not yet visited. The flight ends when none is left, or
 * earlier when the base finds its hits spent.
 */
#include "OrbFramework/Util/RandomUtil.h"
#include "Scripts/Game/NewBattle/Bullet/Bullet_Tracking.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

namespace Game {

// Goes from hero to hero, to each once. What it does to them stands in its row.
class Bullet_HealChain : public Bullet_Tracking {
public:
    using Bullet_Tracking::Bullet_Tracking;

    NewBulletBase* Initialize(const BulletArguments& arguments) override {
        Bullet_Tracking::Initialize(arguments);
        // The base renews only the BulletFlight part, so this list would otherwise carry over from
        // the last flight.
        triggeredTargets.clear();
        // Added after the base call, which renews the event along with the flight.
        Event_OnCollision.Add([this] { Event_OnCollisionHandler(); });
        return this;
    }
    // Whom it touches already may be the next.
    void OnContactStay(CombatUnitBase& unit) override { AddPreCollisions(unit); }

private:
    void Event_OnCollisionHandler() {
        // Contacts were admitted with the old Target in mind; OnContactStay enters them again,
        // judged by the new one.
        preCollisions.clear();
        triggeredTargets.push_back(Target);
        std::vector<HeroCombat*> left;
        for (HeroCombat* hero : battleSystem->CombatUnitMgr->Heroes())
            if (battleSystem->CombatUnitMgr->IsUnitOptional(hero->OnlyId) && !WasTarget(hero)) left.push_back(hero);
        if (left.empty()) return OnDead();
        Target = OrbFramework::RandomUtil::OneOf(left);
    }
    bool WasTarget(const CombatUnitBase* unit) const {
        return std::ranges::find(triggeredTargets, unit) != triggeredTargets.end();
    }

    std::vector<const CombatUnitBase*> triggeredTargets;
};
REGISTER_POOLED(NewBulletBase, Bullet_HealChain)

}
