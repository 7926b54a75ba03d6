#pragma once

#include "Engine/Core/Object.h"

#include <vector>

namespace OrbFramework {

// Keeps a count that a counter moves.
class IBeCounted : public Engine::Object {
public:
    virtual void ModifyCount(int offset) = 0;
    virtual void SetCount(int value) = 0;
};

// Watches one activity of the game and reports how much of it there is. Tables and templates name counters;
// TriggerSystem binds them.
class ICounter {
public:
    virtual ~ICounter() = default;
    // The whole numbers of the table's row; once, before it is bound.
    virtual void SetParams(const std::vector<int>& param) = 0;
    // Reports for as long as `beCounted` lives, perhaps already during the call.
    virtual void BindCounter(IBeCounted& beCounted) = 0;
};

}
