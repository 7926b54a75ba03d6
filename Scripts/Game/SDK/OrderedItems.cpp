/*
 * Keeps the orders of all accounts of the device in one stored JSON list, which is read anew on
 * each call instead of being held in memory. Lookups see the current account's part through Load,
 * apart from IsForeign, while changes load the whole list, edit it and write it back, so that
 * other accounts' orders survive. New orders go to the end, which keeps the list in order of
 * arrival.
 */
#include "Scripts/Game/SDK/OrderedItems.h"

#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

constexpr size_t keptOrders = 100;  // of an account; the oldest were given up by the player long ago
constexpr const char* key = "OrderedItems";

static int UserId() { return PlayerModel::AccountData().userid(); }

static std::vector<OrderedItem> LoadAll() {
    return JsonHelper::Read<std::vector<OrderedItem>>(PlayerProfile::LoadStringValue(key))
        .value_or(std::vector<OrderedItem>());
}

// Those of the current account.
static std::vector<OrderedItem> Load() {
    std::vector<OrderedItem> items = LoadAll();
    std::erase_if(items, [](const OrderedItem& item) { return item.userId != UserId(); });
    return items;
}

static void SaveAll(const std::vector<OrderedItem>& items) {
    PlayerProfile::SaveStringValue(key, JsonHelper::Write(items));
}

bool OrderedItems::Remember(OrderedItem item) {
    const std::vector<OrderedItem> own = Load();
    // The front is the oldest order. With 100 kept, the 101st pushes out the first.
    if (own.size() >= keptOrders) Forget(own.front().orderId);
    item.userId = UserId();
    // Loaded only after Forget, which writes the list itself: an earlier copy would bring the
    // dropped order back.
    std::vector<OrderedItem> all = LoadAll();
    all.push_back(item);
    SaveAll(all);
    // PayOrder asks for no payment when this is false.
    return Engine::Preferences::Flush();
}

template <class Condition>
static std::optional<OrderedItem> FindIf(Condition condition) {
    const std::vector<OrderedItem> items = Load();
    auto found = std::ranges::find_if(items, condition);
    return found == items.end() ? std::nullopt : std::optional(*found);
}

std::optional<OrderedItem> OrderedItems::Find(int64_t orderId) {
    return FindIf([orderId](const OrderedItem& item) { return item.orderId == orderId; });
}

std::optional<OrderedItem> OrderedItems::FindPaid(int purchaseId) {
    return FindIf([purchaseId](const OrderedItem& item) { return item.isPaid && item.value == purchaseId; });
}

std::vector<int64_t> OrderedItems::FindUnanswered(int purchaseId) {
    std::vector<int64_t> ids;
    for (const OrderedItem& item : Load())
        if (item.value == purchaseId && !item.isPaid && !item.isRefused) ids.push_back(item.orderId);
    return ids;
}

// The member pointer picks the flag to set. Orders of all accounts are searched, and an unknown id
// changes nothing.
static void Mark(int64_t orderId, bool OrderedItem::*answer) {
    std::vector<OrderedItem> items = LoadAll();
    for (OrderedItem& item : items)
        if (item.orderId == orderId) item.*answer = true;
    SaveAll(items);
}

void OrderedItems::MarkPaid(int64_t orderId) { Mark(orderId, &OrderedItem::isPaid); }
void OrderedItems::MarkRefused(int64_t orderId) { Mark(orderId, &OrderedItem::isRefused); }

void OrderedItems::Forget(int64_t orderId) {
    std::vector<OrderedItem> items = LoadAll();
    if (std::erase_if(items, [&](const OrderedItem& item) { return item.orderId == orderId; }) > 0) SaveAll(items);
}

std::vector<int64_t> OrderedItems::Ids() {
    std::vector<int64_t> ids;
    for (const OrderedItem& item : Load()) ids.push_back(item.orderId);
    return ids;
}

// Needs the whole list, since Load would hide just the orders that are asked for.
bool OrderedItems::IsForeign(int64_t orderId) {
    return std::ranges::any_of(
        LoadAll(), [orderId](const OrderedItem& item) { return item.orderId == orderId && item.userId != UserId(); });
}

}
