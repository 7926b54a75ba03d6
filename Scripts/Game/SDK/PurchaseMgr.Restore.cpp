#include "Scripts/Game/SDK/PurchaseMgr.h"

#include "OrbFramework/Module/NetMgr/HTTPSystem.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"

#include <recharge.pb.h>

using namespace OrbFramework;

// Orders that were never finished.
namespace Game {

// The phone took a payment for each of them, also where the game ended before the receipt came.
void PurchaseMgr::CheckTickets(const std::vector<int64_t>& orderList) {
    for (int64_t orderId : orderList) OrderedItems::MarkPaid(orderId);
    waitingCheckOrderIdList.assign(orderList.begin(), orderList.end());
    CheckNextOrder();
}

void PurchaseMgr::CheckNextOrder() {
    isRestoring = !waitingCheckOrderIdList.empty();
    if (!isRestoring) return;
    int64_t orderId = waitingCheckOrderIdList.front();
    Debug::LogI(Format("查询订单：{0}", orderId), "PurchaseMgr");
    HTTPSystem::RequestCheckOrder(orderId, [orderId](bool isAnswered, int status) {
        // A newer list has begun its own round.
        if (waitingCheckOrderIdList.empty() || waitingCheckOrderIdList.front() != orderId) return;
        TakeOrderStatus(isAnswered ? std::optional(status) : std::nullopt);
    });
}

void PurchaseMgr::TakeOrderStatus(std::optional<int> status) {
    if (waitingCheckOrderIdList.empty()) return;
    int64_t orderId = waitingCheckOrderIdList.front();
    waitingCheckOrderIdList.pop_front();
    // Without a network the others would only keep the player waiting: the phone reports them again.
    if (!status && HTTPSystem::TransferFailed()) waitingCheckOrderIdList.clear();
    if (status)
        PurchaseRestoreOrder(orderId, *status);
    else
        purchaseDebug.I("查询订单状态失败");
    CheckNextOrder();
}

// An order that may still be paid gets its receipt sent again; one that is over, its ticket deleted. What a status
// without a name means, a later version of the game may know. A finished order that is still remembered was paid and
// never granted: the game ended in between. What another account waits for is left to its next visit.
void PurchaseMgr::PurchaseRestoreOrder(int64_t orderId, int status) {
    if (!CanGrant() || OrderedItems::IsForeign(orderId)) return;
    if (status == recharge::Finish && OrderedItems::Find(orderId)) return DeliverOrder(std::to_string(orderId));
    if (!recharge::OrderStatus_IsValid(status))
        return purchaseDebug.E(Format("order {0} has the unknown status {1}", orderId, status));
    if (status == recharge::Wait || status == recharge::Cancelled || status == recharge::ReVerification) {
        purchaseDebug.I("尝试重新发送订单凭据");
        return MWKestrelCallNative::ContinueOrder(std::to_string(orderId));
    }
    purchaseDebug.I("删除订单");
    OrderedItems::Forget(orderId);
    MWKestrelCallNative::FinishTicket(std::to_string(orderId));
}

}
