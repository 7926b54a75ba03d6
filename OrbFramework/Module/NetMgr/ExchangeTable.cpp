/*
 * Keeps the waiting exchanges in a hash map behind one mutex. Find hands out shared ownership, so
 * an exchange stays alive for its holder even after Remove or Clear.
 */
#include "OrbFramework/Module/NetMgr/ExchangeTable.h"

#include "OrbFramework/Module/NetMgr/InteractiveData.h"

#include <algorithm>
#include <vector>

namespace OrbFramework {

bool ExchangeTable::Add(int64_t key, std::shared_ptr<InteractiveData> data) {
    std::scoped_lock guard(lock);
    return entries.try_emplace(key, std::move(data)).second;
}

std::shared_ptr<InteractiveData> ExchangeTable::Find(int64_t key) const {
    std::scoped_lock guard(lock);
    auto found = entries.find(key);
    return found == entries.end() ? nullptr : found->second;
}

bool ExchangeTable::ContainsCommand(int32_t sendCMD) const {
    std::scoped_lock guard(lock);
    // Walks the whole table, since commands aren't indexed, and reads each exchange, so no null
    // may be added.
    return std::any_of(entries.begin(), entries.end(),
                       [sendCMD](const auto& entry) { return entry.second->sendCMD == sendCMD; });
}

bool ExchangeTable::Remove(int64_t key) {
    std::shared_ptr<InteractiveData> removed;  // what its callback held goes outside the lock
    std::scoped_lock guard(lock);
    auto found = entries.find(key);
    if (found == entries.end()) return false;
    removed = std::move(found->second);
    entries.erase(found);
    return true;
}

void ExchangeTable::Clear() {
    // Declared before the guard, so it is destroyed after the unlock: a callback's captures may
    // call this table, whose mutex isn't recursive.
    std::vector<std::shared_ptr<InteractiveData>> removed;
    std::scoped_lock guard(lock);
    for (auto& [key, data] : entries) removed.push_back(std::move(data));
    entries.clear();
}

size_t ExchangeTable::Size() const {
    std::scoped_lock guard(lock);
    return entries.size();
}

}
