#pragma once

#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"

namespace Game {

// Base of the counters without parameters.
class NoneParamsCounter : public OrbFramework::ICounter {
public:
    void SetParams(const std::vector<int>&) override {}

protected:
    using IBeCounted = OrbFramework::IBeCounted;

    // One attribute of the player, as an event among others.
    struct AttributeChange {
        int type;
        template <class Listener>
        void Add(const Engine::Object* owner, Listener listener) const {
            PlayerModel::AddTypeOfPlayerAttributeChangedListener(type, owner, listener);
        }
    };

    // For what the game can be asked at any time: reports the value now and at each of the events.
    template <class Value, class... Events>
    static void Follow(IBeCounted& counted, Value value, Events&&... events) {
        auto refresh = [&counted, value](const auto&...) { counted.SetCount(static_cast<int>(value())); };
        refresh();
        (events.Add(&counted, refresh), ...);
    }
    // For what only happens: one more at each event.
    template <class Event>
    static void CountEach(IBeCounted& counted, Event& event) {
        event.Add(&counted, [&counted](const auto&...) { counted.ModifyCount(1); });
    }
    // What runs out one day: who still waits for more then has all there is. Asks now and at each of the events.
    template <class Question, class... Events>
    static void EndWhen(IBeCounted& counted, Question isOver, Events&&... events) {
        constexpr int all = 1'000'000'000;
        auto check = [&counted, isOver](const auto&...) {
            if (isOver()) counted.SetCount(all);
        };
        check();
        (events.Add(&counted, check), ...);
    }
};

// Base of the counters with whole numbers as parameters.
class IntParamsCounter : public NoneParamsCounter {
public:
    void SetParams(const std::vector<int>& param) override { INTParams = param; }

protected:
    std::vector<int> INTParams;
    // What the first one selects; 0 when it is left out.
    int FirstParam() const { return INTParams.empty() ? 0 : INTParams.front(); }
};

}
