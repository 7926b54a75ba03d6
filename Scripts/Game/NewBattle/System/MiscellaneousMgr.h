#pragma once

#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <vector>

namespace Game {

class HeroCombat;

// Small effects that follow heroes, and who of them speaks.
class MiscellaneousMgr : public SubModuleMgr {
public:
    using SubModuleMgr::SubModuleMgr;

    // The light of a healing; each hero has one at a time.
    void AddHealEff(HeroCombat& hero);
    void RemoveHealEff(HeroCombat& hero);
    // One hero speaks at a time: others' words would cover it. False while somebody does.
    bool TakeTheWord(float seconds);
    void Update() override;
    void Stop() override;

private:
    struct HealEffect {
        HeroCombat* hero;
        Engine::Ref<Engine::SceneObject> effect;
        float seconds;  // left
    };
    void EndHealEffects(auto isOver);

    std::vector<HealEffect> healEffects;
    float speechSeconds = 0;  // left of what is being said
};

}
