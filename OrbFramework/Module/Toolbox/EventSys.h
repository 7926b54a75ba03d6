#pragma once

#include <algorithm>
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <stop_token>
#include <type_traits>
#include <vector>

namespace Orb_Event {

// Messages by the values of enumerations, with arguments of any kind. Values of the same number are the same message,
// whatever their enumeration. For new code, Engine::Event is the better choice: it knows the kinds of its arguments.
class EventSys {
public:
    using Tuple = std::vector<std::any>;
    // Whoever holds the same pointer holds the same handler.
    using Handler = std::shared_ptr<const std::function<void(const Tuple&)>>;

    virtual ~EventSys() = default;
    // The same handler counts once; it leaves when a stop of the token is requested.
    template <class Enum>
    requires std::is_enum_v<Enum>
    void RegisterHandler(Enum eventName, Handler action, std::stop_token cancellationToken = {}) {
        RegisterHandler(static_cast<int>(eventName), std::move(action), std::move(cancellationToken));
    }
    template <class Enum>
    requires std::is_enum_v<Enum>
    void UnRegisterHandler(Enum eventName, const Handler& action) {
        UnRegisterHandler(static_cast<int>(eventName), action);
    }
    template <class Enum>
    requires std::is_enum_v<Enum>
    void UnRegisterHandler(Enum eventName) { UnRegisterHandler(static_cast<int>(eventName)); }
    template <class Enum>
    requires std::is_enum_v<Enum>
    void Notify(Enum eventName, const Tuple& tuple) { Notify(static_cast<int>(eventName), tuple); }
    virtual void UnRegisterAllHandler() { handlers.clear(); }
    // The very same one; another that does the same doesn't count.
    static bool HasContainsActions(const std::vector<Handler>& delegates, const Handler& action) {
        return std::find(delegates.begin(), delegates.end(), action) != delegates.end();
    }

protected:
    virtual void RegisterHandler(int eventName, Handler action, std::stop_token cancellationToken);
    virtual void UnRegisterHandler(int eventName, const Handler& action);
    virtual void UnRegisterHandler(int eventName) { handlers.erase(eventName); }
    virtual void Notify(int eventName, const Tuple& tuple);

private:
    using Cancellation = std::stop_callback<std::function<void()>>;
    struct Entry {
        Handler action;
        std::vector<std::shared_ptr<Cancellation>> cancellations;
    };
    std::map<int, std::vector<Entry>> handlers;
};

}
