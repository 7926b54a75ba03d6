#pragma once

#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"

namespace Game {

// Shoots waves of bullets, each a fan around its direction.
class Skill_ShootBullets : public NewSkillBase {
public:
    using NewSkillBase::NewSkillBase;

    void UpdateSkillReleaseSpatialInfo() override;
    bool StartEffect() override;
    bool UpdateEffect() override;

protected:
    // Of one cast; renewed when its effect starts.
    struct Shooting {
        int bulletWaveCount = 1;          // waves to come
        int currentWaveSerialNumber = 0;  // of the next bullet in its wave
        double lastWaveTime = -1e9;       // the first wave is due at once
        double lastBulletTime = -1e9;
    } shooting;

    virtual void RefreshWave();
    virtual void Shoot();

private:
    Engine::Vector2 DirectionOf(int bullet) const;
};

}
