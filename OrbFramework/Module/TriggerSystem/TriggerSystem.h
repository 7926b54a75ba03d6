#pragma once

#include "OrbFramework/Module/TriggerSystem/ICounter.h"
#include "OrbFramework/Module/TriggerSystem/ITrigger.h"

#include <functional>
#include <memory>
#include <type_traits>

namespace OrbFramework {

// Joins triggers and counters to what they are about: the observer gets the subject each time one of them stirs, also
// when a count stays the same.
//     offers = TriggerSystem::BindTrigger(giftId, {trigger}, [](int id) { Offer(id); });
class TriggerSystem {
public:
    // Lasts for as long as somebody holds it.
    using Binding = std::vector<std::unique_ptr<Engine::Object>>;

    template <class T>
    using TriggerObserver = std::function<void(const T& subject)>;
    template <class T>
    using CountObserver = std::function<void(const T& subject, ICounter& counter, int count)>;

    template <class T>
    [[nodiscard]] static Binding BindTrigger(const T& subject, const std::vector<std::shared_ptr<ITrigger>>& triggers,
                                             const std::type_identity_t<TriggerObserver<T>>& triggerObserver) {
        Binding binding;
        for (const auto& trigger : triggers) {
            auto proxy = std::make_unique<BeTriggeredProxy<T>>(subject, triggerObserver);
            trigger->BindTrigger(*proxy);
            binding.push_back(std::move(proxy));
        }
        return binding;
    }

    // Counts begin at the recovered values, or at 0.
    template <class T>
    [[nodiscard]] static Binding BindCounter(const T& subject, const std::vector<std::shared_ptr<ICounter>>& counters,
                                             const std::type_identity_t<CountObserver<T>>& countObserver,
                                             const std::vector<int>& recoverValues = {}) {
        Binding binding;
        for (size_t i = 0; i < counters.size(); i++) {
            const int count = i < recoverValues.size() ? recoverValues[i] : 0;
            auto proxy = std::make_unique<BeCountedProxy<T>>(subject, count, counters[i], countObserver);
            counters[i]->BindCounter(*proxy);
            binding.push_back(std::move(proxy));
        }
        return binding;
    }

private:
    template <class T>
    class BeTriggeredProxy : public IBeTriggered {
    public:
        BeTriggeredProxy(T subject, TriggerObserver<T> observer)
            : _subject(std::move(subject)), _triggerObserver(std::move(observer)) {}
        void Trigger() override { _triggerObserver(_subject); }

    private:
        const T _subject;
        const TriggerObserver<T> _triggerObserver;
    };

    template <class T>
    class BeCountedProxy : public IBeCounted {
    public:
        BeCountedProxy(T subject, int count, std::shared_ptr<ICounter> counter, CountObserver<T> observer)
            : _subject(std::move(subject)), _count(count), _counter(std::move(counter)),
              _countObserver(std::move(observer)) {}
        void ModifyCount(int offset) override { SetCount(_count + offset); }
        void SetCount(int value) override {
            _count = value;
            _countObserver(_subject, *_counter, value);
        }

    private:
        const T _subject;
        int _count;
        const std::shared_ptr<ICounter> _counter;
        const CountObserver<T> _countObserver;
    };
};

}
