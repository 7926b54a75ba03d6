#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/SceneObject.h"

#include <algorithm>
#include <functional>
#include <map>
#include <vector>

namespace Game {

// Where the icons of gained resources fly. The bars and buttons say so themselves when they are created; of several,
// the newest that is on the screen counts:
//     RewardTargets::Set(101, imgCurrencyIcon->Owner(), [this](bool isFull) { ... });
class RewardTargets {
public:
    // Called for each icon that lands; isFull: there was no room for it.
    using Reaction = std::function<void(bool isFull)>;

    static void Set(int itemId, Engine::SceneObject& target, Reaction onLanded = {}) {
        auto& places = targets[itemId];
        std::erase_if(places, [&](const Target& place) { return !place.object || place.object == &target; });
        places.push_back({&target, std::move(onLanded)});
    }
    // None while nothing on the screen shows this item.
    static Engine::SceneObject* Find(int itemId) {
        const Target* seen = FindSeen(itemId);
        return seen ? seen->object.Get() : nullptr;
    }
    static void TellLanded(int itemId, bool isFull) {
        const Target* seen = FindSeen(itemId);
        if (seen && seen->onLanded) seen->onLanded(isFull);
    }

private:
    struct Target {
        Engine::Ref<Engine::SceneObject> object;
        Reaction onLanded;
    };
    static const Target* FindSeen(int itemId) {
        const auto& places = targets[itemId];
        auto seen = std::find_if(places.rbegin(), places.rend(),
                                 [](const Target& place) { return place.object && place.object->IsActive(); });
        return seen == places.rend() ? nullptr : &*seen;
    }
    static inline std::map<int, std::vector<Target>> targets;
};

}
