#pragma once

#include "Engine/Core/Object.h"

#include <vector>

namespace OrbFramework {

// Is told each time that a trigger fires.
class IBeTriggered : public Engine::Object {
public:
    virtual void Trigger() = 0;
};

// Watches one condition of the game and fires when it holds. Tables name triggers; TriggerSystem binds them.
class ITrigger {
public:
    virtual ~ITrigger() = default;
    // The whole numbers of the table's row; once, before it is bound.
    virtual void SetParams(const std::vector<int>& param) = 0;
    // Fires for as long as `beTriggered` lives, perhaps already during the call.
    virtual void BindTrigger(IBeTriggered& beTriggered) = 0;
};

}
