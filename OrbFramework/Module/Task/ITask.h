#pragma once

#include "OrbFramework/Module/TriggerSystem/ICounter.h"
#include "OrbFramework/Module/TriggerSystem/ITrigger.h"
#include "OrbFramework/Util/OrderedMap.h"

#include <memory>

namespace OrbFramework {

// What unlocks a task and what measures it.
struct ITaskDefinition {
    virtual ~ITaskDefinition() = default;
    std::vector<std::shared_ptr<ITrigger>> UnlockTriggers;
    std::vector<std::shared_ptr<ICounter>> Counters;
};

// A task that was unlocked.
struct ITask {
    virtual ~ITask() = default;
    // Its counts stand still.
    virtual bool LockCounter() const = 0;
    OrderedMap<const ICounter*, int> CountDict;  // in the order of the definition's counters
};

}
