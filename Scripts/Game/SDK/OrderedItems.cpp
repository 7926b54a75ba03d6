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

std::optional<OrderedItem> OrderedItems::Find(int64_t orderId) {
    for (const OrderedItem& item : Load())
        if (item.orderId == orderId) return item;
    return std::nullopt;
}

void OrderedItems::Forget(int64_t orderId) {
    std::vector<OrderedItem> items = Load();
    if (std::erase_if(items, [&](const OrderedItem& item) { return item.orderId == orderId; }) > 0) Save(items);
}

}
