/*
 * Builds triggers and counters from a name, by looking up the class registered under that name
 * plus the family. The two public methods differ only in interface and family; Make does the
 * lookup, hands over the parameters and logs a miss.
 */
#include "Scripts/Game/Util/TriggerSystemUtil.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Util/Format.h"

using namespace OrbFramework;

namespace Game {

// The family is one word for both the class names and the log: "Trigger" or "Counter".
template <class Interface>
static std::shared_ptr<Interface> Make(std::string_view family, std::string_view name, const std::vector<int>& param) {
    // The name must come without its family: "MatchCounter" would look for "MatchCounterCounter".
    std::shared_ptr<Interface> made = Engine::Classes<Interface>::Make(Format("{0}{1}", name, family));
    // The parameters are set before anybody else gets the object.
    if (made)
        made->SetParams(param);
    else
        Engine::Log::ContentError("Tables", Format("{0} Game.TriggerSystem.{0}s.{1}{0} not found", family, name));
    return made;
}

std::shared_ptr<ITrigger> TriggerSystemUtil::GetTriggerByTableConfig(std::string_view triggerName,
                                                                     const std::vector<int>& param) {
    return Make<ITrigger>("Trigger", triggerName, param);
}

std::shared_ptr<ICounter> TriggerSystemUtil::GetCounterByTableConfig(std::string_view triggerName,
                                                                     const std::vector<int>& param) {
    return Make<ICounter>("Counter", triggerName, param);
}

}
