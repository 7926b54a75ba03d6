// The lists and maps of records, changed in place without ceremony.
//
//     Protocol::Attribute(game, gameNetworkData::Box) -= 5;                 // a missing attribute is added with 0
//     for (auto& [slot, item] : Protocol::Sorted(*equip.mutable_equips()))  // by ascending key
//     if (const auto* item = Protocol::Find(equip.equips(), slot))          // without adding it
//     if (Protocol::Contains(game.claimedpassrewards(), reward))            // an equal record, or an id among ids
//     Protocol::RemoveIf(*game.mutable_taskdata(), [&](const auto& task) { return task.taskdefinitionid() == id; });
#pragma once

#include "Protocol/Encoding.h"

#include <algorithm>
#include <cstdint>
#include <google/protobuf/map.h>
#include <google/protobuf/repeated_field.h>
#include <map>
#include <type_traits>

namespace Protocol {

// The player's amount of a currency or resource, by its VariableType.
template <class GameData>
int64_t& Attribute(GameData& game, int variableType) {
    return (*game.mutable_playerattributes())[variableType];
}

// Maps keep no order of their own. Entries may be added and changed during the walk, but not removed.
template <class Map>
auto Sorted(Map& map) {
    std::map<typename Map::key_type, decltype((map.begin()->second))> entries;  // with references to the values
    for (auto& [key, value] : map) entries.emplace(key, value);
    return entries;
}

template <class Key, class Value>
const Value* Find(const google::protobuf::Map<Key, Value>& map, const std::type_identity_t<Key>& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

template <class Key, class Value>
Value* Find(google::protobuf::Map<Key, Value>& map, const std::type_identity_t<Key>& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : &found->second;
}

template <class Value>
bool Contains(const google::protobuf::RepeatedField<Value>& list, std::type_identity_t<Value> value) {
    return std::ranges::find(list, value) != list.end();
}

template <class Value>
bool Contains(const google::protobuf::RepeatedPtrField<Value>& list, const std::type_identity_t<Value>& record) {
    return std::ranges::any_of(list, [&](const Value& element) { return Equals(element, record); });
}

// The elements that stay keep their order and their addresses.
template <class List, class Predicate>
void RemoveIf(List& list, Predicate isRemoved) {
    int kept = 0;
    for (int i = 0; i < list.size(); i++)
        if (!isRemoved(list.Get(i))) list.SwapElements(i, kept++);
    list.erase(list.begin() + kept, list.end());
}

}
