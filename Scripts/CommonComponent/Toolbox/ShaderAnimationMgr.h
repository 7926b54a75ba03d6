#pragma once

#include "Engine/Drawing/Material.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"

namespace Game {

// Materials of sprites that move in themselves.
class ShaderAnimationMgr {
public:
    static Engine::Material* Sprite_WaverMat() {
        return OrbFramework::ResMgr::Load<Engine::Material>("Sprite_WaverMat");
    }
};

}
