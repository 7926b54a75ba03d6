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

static void Save(const std::vector<OrderedItem>& items) {
    std::vector<OrderedItem> all = LoadAll();
    std::erase_if(all, [](const OrderedItem& item) { return item.userId == UserId(); });
    all.insert(all.end(), items.begin(), items.end());
    PlayerProfile::SaveStringValue(key, JsonHelper::Write(all));
}

bool OrderedItems::Remember(OrderedItem item) {
    std::vector<OrderedItem> items = Load();
    if (items.size() >= keptOrders) items.erase(items.begin());
    item.userId = UserId();
    items.push_back(item);
    Save(items);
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

void OrderedItems::MarkPaid(int64_t orderId) {
    std::vector<OrderedItem> items = Load();
    for (OrderedItem& item : items)
        if (item.orderId == orderId) item.isPaid = true;
    Save(items);
}

void OrderedItems::Forget(int64_t orderId) {
    std::vector<OrderedItem> items = Load();
    if (std::erase_if(items, [&](const OrderedItem& item) { return item.orderId == orderId; }) > 0) Save(items);
}

std::vector<int64_t> OrderedItems::Ids() {
    std::vector<int64_t> ids;
    for (const OrderedItem& item : Load()) ids.push_back(item.orderId);
    return ids;
}

bool OrderedItems::IsForeign(int64_t orderId) {
    return std::ranges::any_of(
        LoadAll(), [orderId](const OrderedItem& item) { return item.orderId == orderId && item.userId != UserId(); });
}

}
