#pragma once

#include "Engine/Scene/Component.h"

#include <cstdint>
#include <string_view>
#include <vector>

namespace Engine {

// The components that one kind of step reaches, by step order and then in order of creation.
class StepList {
public:
    StepList(uint8_t hook, void (Component::*callback)(), std::string_view name)
        : hook(hook), callback(callback), name(name) {}

    void Add(Component& component);
    void Remove(Component& component);
    // Calls all that are active. Those added meanwhile wait for the next run.
    void Run();

private:
    struct Entry {
        int order;
        uint64_t serial;
        Component* component;  // none once it is gone
        bool operator<(const Entry& other) const {
            return order != other.order ? order < other.order : serial < other.serial;
        }
    };
    void Merge();

    uint8_t hook;
    void (Component::*callback)();
    std::string_view name;
    std::vector<Entry> entries;
    std::vector<Entry> added;
    bool hasGaps = false;
};

}
