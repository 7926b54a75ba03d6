#pragma once

#include "Engine/Core/Math.h"

#include <cstdint>
#include <functional>
#include <string>

namespace Game {

// What one flying icon has to do. In the world's units, or in the tip canvas's for icons that fly on the screen.
struct TipFlyMessage {
    Engine::Vector3 startPos = {}, endPos = {};
    float initScale = .5f;
    int iconId = 0;           // the item whose icon flies
    std::string flyStr = {};  // without an item: the name of the sprite
    int64_t count = 0;        // how many fly together: many scatter wider
    bool IsBurstEffect = false;
    bool fake = false;  // there was no room for it
    std::function<void(const TipFlyMessage&)> callback = {};
};

}
