#include "Scripts/Game/SDK/OrderedItems.h"

#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

constexpr size_t keptOrders = 100;  // the oldest were given up by the player long ago

static std::string Key() { return Format("OrderedItems_{0}", PlayerModel::AccountData().userid()); }

static std::vector<OrderedItem> Load() {
    return JsonHelper::Read<std::vector<OrderedItem>>(PlayerProfile::LoadStringValue(Key()))
        .value_or(std::vector<OrderedItem>());
}

static void Save(const std::vector<OrderedItem>& items) {
    PlayerProfile::SaveStringValue(Key(), JsonHelper::Write(items));
}

void OrderedItems::Remember(const OrderedItem& item) {
    std::vector<OrderedItem> items = Load();
    if (items.size() >= keptOrders) items.erase(items.begin());
    items.push_back(item);
    Save(items);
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

}
