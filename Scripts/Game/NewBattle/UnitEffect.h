#pragma once

#include "Engine/Scene/SceneObject.h"

#include <memory>
#include <string_view>

namespace Game {

class CombatUnitBase;

// The visual effect of a skill or a buff, which stays with its unit.
class UnitEffect {
public:
    // By its row; 0: none. One that doesn't loop ends by itself.
    void Play(int vfxId, float playSpeed = 1);
    void Follow(const CombatUnitBase& unit, std::string_view bone, bool isMirrored) const;
    void Stop();
    void StopLoop();

private:
    // Empty once the effect is back in its pool.
    std::shared_ptr<Engine::Ref<Engine::SceneObject>> instance;
    bool isLoop = false;
};

}
