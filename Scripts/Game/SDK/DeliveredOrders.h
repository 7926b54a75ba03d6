#pragma once

#include "Protocol/Encoding.h"

#include <cstdint>

namespace Game {

// The orders that a player's record has already brought something for. They lie in the record itself, so that both
// reach the disk together: a game that ends before it has forgotten the order doesn't deliver it again.
class DeliveredOrders {
public:
    static bool Contains(const Protocol::Record& record, int64_t orderId);
    static void Add(Protocol::Record& record, int64_t orderId);
    static void Remove(Protocol::Record& record, int64_t orderId);
};

}
