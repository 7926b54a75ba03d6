#pragma once

#include "OrbFramework/Module/ObjectPool/SceneObjectPool.h"
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr.h"

namespace Game {

// The small effects of a chapter: also the heroes' seats, and the light in which the fallen come back.
class MiscellaneousMgr_Chapter : public MiscellaneousMgr {
public:
    explicit MiscellaneousMgr_Chapter(BattleSystemBase& battleSystem);
    void AddReviveEffect(HeroCombat& hero);
    void Start() override;
    void Update() override;
    void Stop() override;

private:
    struct ReviveEffect {
        Engine::Ref<Engine::SceneObject> effect;
        float seconds;  // left
    };
    OrbFramework::SceneObjectPool heroSeatPool, heroReviveEffectPool;
    std::vector<ReviveEffect> reviveEffects;
};

}
