/*
 * Calls one kind of step on its components in a fixed order while callbacks add and remove others.
 * Add sets newcomers aside and Remove only blanks an entry; Merge applies both at the start of
 * Run, before the loop begins.
 */
#include "Engine/Scene/StepList.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/ComponentType.h"

#include <algorithm>

namespace Engine {

void StepList::Add(Component& component) {
    // The bit in listedIn keeps a component from being listed twice.
    if (component.listedIn & hook || !(component.type->hooks & hook)) return;
    component.listedIn |= hook;
    added.push_back({component.type->stepOrder, component.serial, &component});
}

void StepList::Remove(Component& component) {
    if (!(component.listedIn & hook)) return;
    component.listedIn &= static_cast<uint8_t>(~hook);
    Entry key{component.type->stepOrder, component.serial, nullptr};
    // Serials are unique and entries is sorted, so a binary search finds it. One not merged yet is
    // still in added.
    auto found = std::lower_bound(entries.begin(), entries.end(), key);
    if (found == entries.end() || found->serial != component.serial)
        found =
            std::find_if(added.begin(), added.end(), [&](const Entry& entry) { return entry.component == &component; });
    found->component = nullptr;
    hasGaps = true;
}

void StepList::Merge() {
    if (added.empty() && !hasGaps) return;
    auto isGap = [](const Entry& entry) { return !entry.component; };
    std::erase_if(entries, isGap);
    std::erase_if(added, isGap);
    // Only the newcomers need sorting: at equal order, 3 merged into 1 and 4 gives 1, 3, 4.
    std::sort(added.begin(), added.end());
    auto middle = static_cast<ptrdiff_t>(entries.size());
    entries.insert(entries.end(), added.begin(), added.end());
    std::inplace_merge(entries.begin(), entries.begin() + middle, entries.end());
    added.clear();
    hasGaps = false;
}

void StepList::Run() {
    Merge();
    // A callback may empty any entry, but the list itself stays as it is until the next run.
    for (const Entry& entry : entries) {
        Component* component = entry.component;
        if (component && component->isRunning && component->isStarted) Guarded(name, [&] { (component->*callback)(); });
    }
}

}
