#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace OrbFramework {

// Lets maps with text keys be asked with any text, without a copy.
struct TextHash {
    using is_transparent = void;
    size_t operator()(std::string_view text) const { return std::hash<std::string_view>{}(text); }
};

// A hash map that is walked in the order in which its keys came. Values may move when a key is added.
template <class Key, class Value>
class OrderedMap {
public:
    using Entry = std::pair<const Key, Value>;

    Value& operator[](const Key& key) {
        auto [found, isNew] = index.try_emplace(key, entries.size());
        if (isNew) entries.emplace_back(key, Value());
        return entries[found->second].second;
    }
    template <class K>
    Value* Find(const K& key) {
        auto found = index.find(key);
        return found == index.end() ? nullptr : &entries[found->second].second;
    }
    template <class K>
    const Value* Find(const K& key) const {
        return const_cast<OrderedMap*>(this)->Find(key);
    }
    template <class K>
    bool Contains(const K& key) const {
        return index.contains(key);
    }
    // Costs a walk over all that came later.
    bool Remove(const Key& key) {
        auto found = index.find(key);
        if (found == index.end()) return false;
        size_t place = found->second;
        index.erase(found);
        std::vector<Entry> rest;
        rest.reserve(entries.size() - 1);
        for (size_t i = 0; i < entries.size(); i++)
            if (i != place) rest.push_back(std::move(entries[i]));
        entries.swap(rest);
        for (size_t i = place; i < entries.size(); i++) index[entries[i].first] = i;
        return true;
    }
    void Clear() { entries.clear(), index.clear(); }

    size_t Size() const { return entries.size(); }
    bool Empty() const { return entries.empty(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }
    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }

private:
    using Hash = std::conditional_t<std::is_same_v<Key, std::string>, TextHash, std::hash<Key>>;
    std::vector<Entry> entries;
    std::unordered_map<Key, size_t, Hash, std::equal_to<>> index;
};

}
