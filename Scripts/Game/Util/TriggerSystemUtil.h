#pragma once

#include "Engine/Core/Catalog.h"
#include "OrbFramework/Module/TriggerSystem/ICounter.h"
#include "OrbFramework/Module/TriggerSystem/ITrigger.h"

#include <string_view>

namespace Game {

// Each registers beside its definition: REGISTER_CLASS(Counters, MatchCounter)
using Triggers = Engine::Classes<OrbFramework::ITrigger>;
using Counters = Engine::Classes<OrbFramework::ICounter>;

// Makes the triggers and counters that tables and templates name: "Match" is the class MatchCounter.
class TriggerSystemUtil {
public:
    // None, with a line in the log, when no class has the name.
    static std::shared_ptr<OrbFramework::ITrigger> GetTriggerByTableConfig(std::string_view triggerName,
                                                                           const std::vector<int>& param);
    static std::shared_ptr<OrbFramework::ICounter> GetCounterByTableConfig(std::string_view triggerName,
                                                                           const std::vector<int>& param);
};

}
