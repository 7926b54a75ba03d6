#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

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
    // None while nothing in the top view shows this item: nothing flies to where it isn't seen to land.
    static Engine::SceneObject* Find(int itemId) {
        const auto& places = targets[itemId];
        const auto seen = std::find_if(places.rbegin(), places.rend(), &IsSeen);
        return seen == places.rend() ? nullptr : seen->object.Get();
    }
    // Another view may have opened meanwhile.
    static void TellLanded(int itemId, bool isFull) {
        for (const Target& place : std::vector(targets[itemId]))
            if (place.object && place.object->IsActive() && place.onLanded) place.onLanded(isFull);
    }

private:
    struct Target {
        Engine::Ref<Engine::SceneObject> object;
        Reaction onLanded;
    };
    static bool IsSeen(const Target& place) {
        if (!place.object || !place.object->IsActive()) return false;
        const auto* view = place.object->GetInParents<OrbFramework::UIBase>();
        return !view || view == OrbFramework::UIMgr::CurrentUI();
    }
    static inline std::map<int, std::vector<Target>> targets;
};

}
