/*
 * Shoots waves of bullets in a fan from the caster. StartEffect sets up the counters, and
 * UpdateEffect starts a wave when its interval is over, shoots what is due and reports whether
 * more is to come. The state in shooting is shared with derived kinds, which can replace
 * RefreshWave and Shoot.
 */
#include "Scripts/Game/NewBattle/Skill/Skill_ShootBullets.h"

#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/Turned.h"

using namespace Engine;

namespace Game {

REGISTER_POOLED(NewSkillBase, Skill_ShootBullets)

// A place in the fan, which is centred on the skill's direction, and some scatter.
Vector2 Skill_ShootBullets::DirectionOf(int bullet) const {
    // Three bullets get the places -1, 0 and 1, four get -1.5 to 1.5. With a gap of 10 the three
    // fly at -10, 0 and 10 degrees, and a scatter range of 6 shifts each by up to 3.
    float place = static_cast<float>(bullet) - .5f * static_cast<float>(DATA().bulletPerWave - 1);
    float scatter = DATA().bulletScatterRange / 2;
    return Turned(skillReleaseDirection, place * DATA().bulletGapAngle + Random::Range(-scatter, scatter));
}

// The first wave, as its warnings show it.
void Skill_ShootBullets::UpdateSkillReleaseSpatialInfo() {
    NewSkillBase::UpdateSkillReleaseSpatialInfo();
    for (int i = 0; i < DATA().bulletPerWave; i++)
        SkillReleaseSpatialInfo.push_back({Caster->bulletRoot->transform.Position(), DirectionOf(i)});
}

bool Skill_ShootBullets::StartEffect() {
    NewSkillBase::StartEffect();
    // The bullet number starts at its end, so nothing is shot before RefreshWave opens the first
    // wave.
    shooting = {.bulletWaveCount = std::max(DATA().bulletWaveCount, 1),
                .currentWaveSerialNumber = DATA().bulletPerWave};
    return true;
}

bool Skill_ShootBullets::UpdateEffect() {
    if (Time::Now() - shooting.lastWaveTime >= DATA().waveInterval) RefreshWave();
    // An interval of 0 lets the whole wave out in one step.
    while (shooting.currentWaveSerialNumber < DATA().bulletPerWave &&
           Time::Now() - shooting.lastBulletTime >= DATA().bulletInterval)
        Shoot();
    // The wave count drops when a wave starts, so at 0 the last one may still have bullets to
    // shoot.
    return shooting.bulletWaveCount >= 1 || shooting.currentWaveSerialNumber < DATA().bulletPerWave;
}

// What the last wave hasn't shot by now stays unshot.
void Skill_ShootBullets::RefreshWave() {
    if (shooting.bulletWaveCount < 1) return;
    // Members that aren't named return to their defaults, so the new wave counts its bullets
    // afresh.
    shooting = {.bulletWaveCount = shooting.bulletWaveCount - 1, .lastWaveTime = Time::Now()};
}

void Skill_ShootBullets::Shoot() {
    shooting.lastBulletTime = Time::Now();
    int serialNumber = shooting.currentWaveSerialNumber++;
    // The count is already lowered by now: with 3 waves it is 2 during the first. That wave reuses
    // the stored directions, because drawing the scatter again would miss the warnings.
    bool isFirstWave = DATA().bulletWaveCount == shooting.bulletWaveCount + 1;
    NewBulletBase& bullet = TakeBullet();
    if (!curReleaseTarget.empty())
        bullet.Target = battleSystem->CombatUnitMgr->TryGetCombatUnit(curReleaseTarget.front());
    bullet.SetDirection(isFirstWave ? Vector2(SkillReleaseSpatialInfo[static_cast<size_t>(serialNumber)].Direction)
                                    : DirectionOf(serialNumber));
    bullet.WaveSerialNumber = serialNumber;
    bullet.Obj->transform.SetPosition(Caster->bulletRoot->transform.Position());
    bullet.Obj->transform.SetRight(bullet.Direction());
    bullet.Init();
}

}
