/*
 * Picks a place for each bullet of the volley while the cast is being aimed, then spawns the
 * volley in one go when the effect starts. UpdateSkillReleaseSpatialInfo appends the places to
 * SkillReleaseSpatialInfo, and StartEffect turns each into a pooled bullet, so aiming has to come
 * first.
 */
#include "Engine/Run/Random.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

using namespace Engine;

namespace Game {

// Drops a volley: the first bullet on a target, the others around.
class Skill_ShootBulletsAroundTarget : public NewSkillBase {
public:
    using NewSkillBase::NewSkillBase;

    void UpdateSkillReleaseSpatialInfo() override {
        NewSkillBase::UpdateSkillReleaseSpatialInfo();
        for (int i = 0; i < DATA().bulletPerWave; i++) SkillReleaseSpatialInfo.push_back({ChoosePlace(i), {0, 1}});
    }

    bool StartEffect() override {
        NewSkillBase::StartEffect();
        // The targets may have gone since the places were chosen; then no bullet is taken from the
        // pool.
        if (!CheckIfAnyValidTarget()) return false;
        for (const SpatialInfo& place : SkillReleaseSpatialInfo) {
            NewBulletBase& bullet = TakeBullet();
            bullet.Target = battleSystem->CombatUnitMgr->TryGetCombatUnit(curReleaseTarget.front());
            bullet.SetDirection(place.Direction);
            bullet.Obj->transform.SetPosition(place.Position);
            bullet.Init();
        }
        return false;
    }

    // The cast is off, and tried again soon.
    void OnNoValidTarget() override {
        progress = SkillProgress::Cooling;
        EndSkill(false);
        OnNoTarget();
    }

private:
    // Draws one of the current targets anew for each bullet, so curReleaseTarget must not be
    // empty. Bullet 0 lands exactly on its target unless the caster heads the list; the others
    // land up to bulletGenerateRange away.
    Vector3 ChoosePlace(int bullet) const {
        int index = Random::Range(0, static_cast<int>(curReleaseTarget.size()));
        int target = curReleaseTarget.at(static_cast<size_t>(index));
        Vector3 place = battleSystem->CombatUnitMgr->GetCombatUnit(target).Pos();
        bool isExact = bullet == 0 && curReleaseTarget.front() != Caster->OnlyId;
        return isExact ? place : place + Vector3(Random::InsideUnitCircle() * DATA().bulletGenerateRange);
    }
};
REGISTER_POOLED(NewSkillBase, Skill_ShootBulletsAroundTarget)

}
