#include "OrbFramework/Module/Toolbox/EventSys.h"

namespace Orb_Event {

void EventSys::RegisterHandler(int eventName, Handler action, std::stop_token cancellationToken) {
    if (!action || cancellationToken.stop_requested()) return UnRegisterHandler(eventName, action);
    auto& list = handlers[eventName];
    auto entry = std::find_if(list.begin(), list.end(), [&](const Entry& known) { return known.action == action; });
    if (entry == list.end()) entry = list.insert(entry, Entry{action, {}});
    if (!cancellationToken.stop_possible()) return;
    entry->cancellations.push_back(std::make_shared<Cancellation>(
        std::move(cancellationToken), [this, eventName, action] { UnRegisterHandler(eventName, action); }));
}

void EventSys::UnRegisterHandler(int eventName, const Handler& action) {
    auto found = handlers.find(eventName);
    if (found == handlers.end()) return;
    std::vector<Entry> removed;  // lives until the end: this may run inside one of its cancellations
    auto& list = found->second;
    auto entry = std::find_if(list.begin(), list.end(), [&](const Entry& known) { return known.action == action; });
    if (entry == list.end()) return;
    removed.push_back(std::move(*entry));
    list.erase(entry);
    if (list.empty()) handlers.erase(found);
}

void EventSys::Notify(int eventName, const Tuple& tuple) {
    auto found = handlers.find(eventName);
    if (found == handlers.end()) return;
    std::vector<Handler> actions;  // as they are now: a handler may change the list
    for (const Entry& entry : found->second) actions.push_back(entry.action);
    for (const Handler& action : actions) (*action)(tuple);
}

}
