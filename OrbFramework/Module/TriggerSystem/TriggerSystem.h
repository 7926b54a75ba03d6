#pragma once

#include "OrbFramework/Module/TriggerSystem/ICounter.h"
#include "OrbFramework/Module/TriggerSystem/ITrigger.h"

#include <functional>
#include <type_traits>

namespace OrbFramework {

// Joins triggers and counters to what they are about: the observer gets the subject each time one of them stirs, also
// when a count stays the same. Nothing unbinds; an observer that has lost its interest does nothing.
//     TriggerSystem::BindTrigger<int>(giftId, {trigger}, [](int id) { Offer(id); });
class TriggerSystem {
public:
    template <class T>
    using TriggerObserver = std::function<void(const T& subject)>;
    template <class T>
    using CountObserver = std::function<void(const T& subject, ICounter& counter, int count)>;

    template <class T>
    static void BindTrigger(const T& subject, const std::vector<std::shared_ptr<ITrigger>>& triggers,
                            const std::type_identity_t<TriggerObserver<T>>& triggerObserver) {
        for (const auto& trigger : triggers)
            trigger->BindTrigger(std::make_shared<BeTriggeredProxy<T>>(subject, triggerObserver));
    }

    // Counts begin at the recovered values, or at 0.
    template <class T>
    static void BindCounter(const T& subject, const std::vector<std::shared_ptr<ICounter>>& counters,
                            const std::type_identity_t<CountObserver<T>>& countObserver,
                            const std::vector<int>& recoverValues = {}) {
        for (size_t i = 0; i < counters.size(); i++) {
            const int count = i < recoverValues.size() ? recoverValues[i] : 0;
            counters[i]->BindCounter(std::make_shared<BeCountedProxy<T>>(subject, count, counters[i], countObserver));
        }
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
