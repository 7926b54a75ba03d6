#pragma once

#include "Scripts/Game/Util/EAttrType.h"

namespace Game {

// A bonus that is a share, as the player reads it: it raises its attribute, but makes a cooldown shorter.
inline float ShownPercent(EAttrType type, float share) {
    return share * (type == EAttrType::SkillCoolDown ? -100 : 100);
}

}
