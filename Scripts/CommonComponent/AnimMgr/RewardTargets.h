#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/SceneObject.h"

#include <functional>
#include <map>

namespace Game {

// Where the icons of gained resources fly. The bars and buttons say so themselves when they are created:
//     RewardTargets::Set(101, imgCurrencyIcon->Owner(), [this](bool isFull) { ... });
class RewardTargets {
public:
    // Called for each icon that lands; isFull: there was no room for it.
    using Reaction = std::function<void(bool isFull)>;

    // The last one counts.
    static void Set(int itemId, Engine::SceneObject& target, Reaction onLanded = {}) {
        targets[itemId] = {&target, std::move(onLanded)};
    }
    // None while nothing on the screen shows this item.
    static Engine::SceneObject* Find(int itemId) {
        auto found = targets.find(itemId);
        const bool isShown = found != targets.end() && found->second.object && found->second.object->IsActive();
        return isShown ? found->second.object.Get() : nullptr;
    }
    static void TellLanded(int itemId, bool isFull) {
        if (Find(itemId) && targets[itemId].onLanded) targets[itemId].onLanded(isFull);
    }

private:
    struct Target {
        Engine::Ref<Engine::SceneObject> object;
        Reaction onLanded;
    };
    static inline std::map<int, Target> targets;
};

}
