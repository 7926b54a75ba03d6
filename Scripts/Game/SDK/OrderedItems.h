#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>
#include <vector>

namespace Game {

// What a web order is for.
struct OrderedItem {
    int64_t orderId = 0;
    int type = 0;     // a RechargeItemType
    int value = 0;    // a row of the Purchase table
    int product = 0;  // a row of the ProductId table
    int userId = 0;   // who ordered it
    bool isPaid = false;
    bool isRefused = false;  // the phone took no payment
};
BOOST_DESCRIBE_STRUCT(OrderedItem, (), (orderId, type, value, product, userId, isPaid, isRefused))

// The current account's orders that may still be paid. The device keeps them: a receipt can come long after its order,
// even after a restart.
class OrderedItems {
public:
    // False when the disk doesn't take it: what is paid for it then might never be found again.
    static bool Remember(OrderedItem item);
    static std::optional<OrderedItem> Find(int64_t orderId);
    // The phone says so: it is paid, and waits for its delivery.
    static void MarkPaid(int64_t orderId);
    static void MarkRefused(int64_t orderId);
    static std::optional<OrderedItem> FindPaid(int purchaseId);
    // Those that the phone never said anything of: the game was ended before.
    static std::vector<int64_t> FindUnanswered(int purchaseId);
    static void Forget(int64_t orderId);
    static std::vector<int64_t> Ids();
    // Whether another account of this device waits for it.
    static bool IsForeign(int64_t orderId);
};

}
