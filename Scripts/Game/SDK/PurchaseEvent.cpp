/*
 * Passes an order on to its listeners, each in an event of its own, so that Raise can guard them
 * one by one.
 */
#include "Scripts/Game/SDK/PurchaseEvent.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

void PurchaseEvent::AddFor(recharge::RechargeItemType type, std::function<void(const PurchaseTableData&)> deliver) {
    Add([type, deliver = std::move(deliver)](const recharge::OrderItemInfo& item) {
        const auto* row = TableDataMgr::GetSingle<PurchaseTableData>(static_cast<int>(item.value()));
        // An order whose value names no row is skipped, so deliver can rely on its row.
        if (row && item.type() == type) deliver(*row);
    });
}

void PurchaseEvent::Raise(const recharge::OrderItemInfo& item) const {
    for (const auto& listener : listeners) Engine::Guarded("purchase", [&] { listener.Raise(item); });
}

}
