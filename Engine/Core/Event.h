#pragma once

#include "Engine/Core/Object.h"

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

namespace Engine {

// Removes one handler from the event that gave it.
struct EventToken {
    uint64_t id = 0;
};

struct NoLock {
    void lock() {}
    void unlock() {}
};

// Handlers run in the order of subscription. A raise walks the list as it was when the raise began, so adding and
// removing inside a raise is safe. A handler added with an owner never outlives it. Main thread only; transports use
// LockedEvent.
//     Event_LevelUp.Add(this, &HeroView::OnLevelUp);   leaves with this view, or by Event_LevelUp.Remove(this)
//     Event_LevelUp.Add(&TaskModel::OnLevelUp);        a static function: leaves by Remove(&TaskModel::OnLevelUp)
//     auto token = Event_LevelUp.Add([](int level) {...});
template <class Lock, class Result, class... Args>
class BasicEvent {
public:
    using Handler = std::function<Result(Args...)>;

    EventToken Add(Handler handler) { return Insert({}, nullptr, std::move(handler)); }
    template <class Function>
    requires std::is_pointer_v<Function> EventToken Add(Function function) {
        return Insert({}, reinterpret_cast<const void*>(function), function);
    }
    EventToken Add(const Object* owner, Handler handler) { return Insert(owner->Id(), owner, std::move(handler)); }
    template <class Owner, class Class, class... Params>
    requires std::is_base_of_v<Class, Owner> EventToken Add(Owner* owner, Result (Class::*method)(Params...)) {
        return Insert(owner->Id(), static_cast<const Object*>(owner),
                      [owner, method](Args... args) { return (owner->*method)(std::forward<Args>(args)...); });
    }

    // The same for a method that doesn't care what the event tells.
    template <class Owner, class Class>
    requires(std::is_base_of_v<Class, Owner> && sizeof...(Args) > 0) EventToken
        Add(Owner* owner, Result (Class::*method)()) {
        return Insert(owner->Id(), static_cast<const Object*>(owner),
                      [owner, method](const auto&...) { return (owner->*method)(); });
    }

    void Remove(EventToken token) {
        RemoveIf([token](const Entry& entry) { return entry.token == token.id; });
    }
    // Removes all handlers of this owner.
    void Remove(const Object* owner) {
        RemoveIf([owner](const Entry& entry) { return entry.key == owner; });
    }
    void Remove(Result (*function)(Args...)) {
        RemoveIf([key = reinterpret_cast<const void*>(function)](const Entry& entry) { return entry.key == key; });
    }
    void Clear() {
        std::scoped_lock guard(lock);
        entries = nullptr;
    }
    bool Empty() const { return !Snapshot(); }

    // With a result, gives the last subscriber's.
    Result Raise(Args... args) const {
        auto list = Snapshot();
        if constexpr (std::is_void_v<Result>) {
            if (!list) return;
            for (const Entry& entry : *list)
                if (entry.IsAlive()) entry.handler(args...);
        } else {
            Result result{};
            if (!list) return result;
            for (const Entry& entry : *list)
                if (entry.IsAlive()) result = entry.handler(args...);
            return result;
        }
    }

private:
    struct Entry {
        uint64_t token;
        ObjectId owner;
        const void* key;
        Handler handler;
        bool IsAlive() const { return owner == ObjectId{} || Object::Find(owner); }
    };
    using List = std::vector<Entry>;

    std::shared_ptr<const List> Snapshot() const {
        std::scoped_lock guard(lock);
        return entries;
    }

    EventToken Insert(ObjectId owner, const void* key, Handler handler) {
        static std::atomic<uint64_t> lastToken = 0;
        uint64_t token = ++lastToken;
        std::scoped_lock guard(lock);
        auto list = Copy([](const Entry& entry) { return entry.IsAlive(); });
        list->push_back({token, owner, key, std::move(handler)});
        entries = std::move(list);
        return {token};
    }

    template <class Test>
    void RemoveIf(Test test) {
        std::scoped_lock guard(lock);
        auto list = Copy([&](const Entry& entry) { return !test(entry); });
        entries = list->empty() ? nullptr : std::move(list);
    }

    template <class Keep>
    std::shared_ptr<List> Copy(Keep keep) const {
        auto list = std::make_shared<List>();
        if (!entries) return list;
        list->reserve(entries->size() + 1);
        for (const Entry& entry : *entries)
            if (keep(entry)) list->push_back(entry);
        return list;
    }

    mutable Lock lock;
    std::shared_ptr<const List> entries;
};

template <class... Args>
using Event = BasicEvent<NoLock, void, Args...>;

// An event that asks: Raise gives the last subscriber's answer, or an empty one.
template <class Result, class... Args>
using Question = BasicEvent<NoLock, Result, Args...>;

// For what other threads raise or subscribe to. Its owners, if any, must outlive the raising thread.
template <class... Args>
using LockedEvent = BasicEvent<std::mutex, void, Args...>;

}
