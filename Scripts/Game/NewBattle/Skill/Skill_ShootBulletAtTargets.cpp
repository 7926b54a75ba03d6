/*
 * Varies the bullet waves of its base class: bullets appear on enemies instead of flying out from
 * the caster. The base's UpdateEffect keeps the timing and calls RefreshWave and Shoot, which are
 * replaced here.
 */
#include "Engine/Run/Random.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/Skill_ShootBullets.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

namespace Game {

// Drops its bullets right on its targets, which each wave chooses anew and hits once.
class Skill_ShootBulletAtTargets : public Skill_ShootBullets {
public:
    using Skill_ShootBullets::Skill_ShootBullets;

protected:
    void RefreshWave() override {
        Skill_ShootBullets::RefreshWave();
        // The getter appends through AddTargets, so what the last wave left over must go first.
        curReleaseTarget.clear();
        TARGET_GETTER(*this);
    }

    // All of a wave in the same step.
    void Shoot() override {
        // Counted even when nobody is left; otherwise the loop in UpdateEffect would not end.
        shooting.currentWaveSerialNumber++;
        if (!CheckIfAnyValidTarget()) return;
        int index = Engine::Random::Range(0, static_cast<int>(curReleaseTarget.size()));
        auto chosen = curReleaseTarget.begin() + index;
        CombatUnitBase& target = battleSystem->CombatUnitMgr->GetCombatUnit(*chosen);
        // Taking the target out keeps it from being drawn twice: with 3 bullets and 2 targets, the
        // third finds nobody.
        curReleaseTarget.erase(chosen);
        NewBulletBase& bullet = TakeBullet();
        bullet.Target = &target;
        bullet.Obj->transform.SetPosition(target.Pos());
        bullet.Init();
        bullet.SetDirection({1, 0});
    }
};
REGISTER_POOLED(NewSkillBase, Skill_ShootBulletAtTargets)

}
