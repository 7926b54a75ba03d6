#pragma once

#include "Engine/Animation/Tween.h"

#include <optional>

namespace Engine {
class SkeletonView;
}

namespace Game {

class CombatUnitBase;

// More ways for a unit to move and to shine.
class CombatUnitExpand {
public:
    // One step without swaying; true when it ends at the goal. By its own speed when no length is given.
    static bool Move2PosBySpeed(CombatUnitBase& unit, Engine::Vector3 target, float deltaTime,
                                std::optional<float> step = {});
    // Its figure gets lighter or darker for a moment: from 0, as it is drawn, to 100, which is white.
    static Engine::Tween PlaySpritedAnimation(CombatUnitBase& unit, Engine::SkeletonView& renderer, int start, int end);
};

}
