#pragma once

#include "Engine/Core/Ref.h"

#include <deque>
#include <unordered_map>
#include <vector>

namespace OrbFramework {

// Engine objects can be destroyed behind the pool's back; records can't.
template <class T>
using PoolHandle = std::conditional_t<std::is_base_of_v<Engine::Object, T>, Engine::Ref<T>, T*>;

// What every pool keeps: the idle instances, longest idle first, and those that are out.
template <class T>
class PoolLists {
public:
    // The instance that has been idle longest; none when there is none.
    T* TakeIdle() {
        while (!idle.empty()) {
            T* instance = Get(idle.front());
            idle.pop_front();
            if (instance) return instance;
        }
        return nullptr;
    }
    void MarkOut(T* instance) {
        places[instance] = out.size();
        out.push_back(instance);
    }
    // False when it isn't out: given back twice, or never handed out by this pool.
    bool MarkIdle(T* instance) {
        auto found = places.find(instance);
        if (found == places.end()) return false;
        places[out.back()] = found->second;  // the last one closes the gap
        out[found->second] = out.back();
        out.pop_back();
        places.erase(instance);
        idle.push_back(instance);
        return true;
    }
    void MarkAllIdle() {
        for (T* instance : Out()) idle.push_back(instance);
        out.clear();
        places.clear();
    }

    std::vector<T*> Out() const {
        std::vector<T*> living;
        for (const auto& handle : out)
            if (T* instance = Get(handle)) living.push_back(instance);
        return living;
    }
    size_t IdleCount() const { return idle.size(); }
    size_t OutCount() const { return out.size(); }

private:
    using Handle = PoolHandle<T>;
    static T* Get(T* record) { return record; }
    static T* Get(const Engine::Ref<T>& object) { return object.Get(); }

    std::deque<Handle> idle;
    std::vector<Handle> out;
    std::unordered_map<Handle, size_t> places;  // in `out`
};

}
