#pragma once

#include "Engine/Core/Event.h"

#include <functional>
#include <list>

namespace OrbFramework {
struct PurchaseTableData;
}
namespace recharge {
class OrderItemInfo;
enum RechargeItemType : int;
}

namespace Game {

// What was paid for is granted by the features that sell it: one that fails keeps no other from it.
class PurchaseEvent {
public:
    // In all the ways of an Engine::Event. A listener stays as long as its owner.
    template <class... Listener>
    void Add(Listener&&... listener) {
        listeners.emplace_back().Add(std::forward<Listener>(listener)...);
    }
    // Hears of one kind of goods only, and gets their row: how a feature delivers what it sells.
    void AddFor(recharge::RechargeItemType type, std::function<void(const OrbFramework::PurchaseTableData&)> deliver);
    void Raise(const recharge::OrderItemInfo& item) const;

private:
    std::list<Engine::Event<const recharge::OrderItemInfo&>> listeners;  // each alone in its event
};

}
