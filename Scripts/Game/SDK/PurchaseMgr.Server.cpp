/*
 * Turns a game server's replies into steps of the purchase: a created order goes to PayOrder, a
 * verified receipt to DeliverVerified, a looked-up status to TakeOrderStatus. Each of the four
 * callbacks passes its reply through TakeOutcome exactly once, because that call also overwrites
 * the flag it reads, and a second one would report success. Deliveries of verified orders share
 * grantedOrders and unsavedOrders with the web service's path, so both follow the same rule:
 * grant, note the order as unsaved, then save.
 */
#include "Scripts/Game/SDK/PurchaseMgr.h"

#include "Engine/Device/Device.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "Protocol/EnumNames.h"
#include "Protocol/LogText.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <cmd.pb.h>
#include <error.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

// Whether the server agreed. A reply that is marked successful in spite of its code keeps the connection.
static bool TakeOutcome(InteractiveData& reply) { return std::exchange(reply.successful, true); }

// Both events are raised whatever was bought, so a listener has to look into the reply for what
// concerns it.
static void Announce(const recharge::VerificationResponse& reply) {
    PurchaseMgr::Event_PurchaseSpecialGiftComplete.Raise(reply);
    PurchaseMgr::Event_PurchaseMonthlyCardComplete.Raise(reply);
}

// ---- an order ----

void PurchaseMgr::FreePurchase(recharge::RechargeItemType purchaseType, int value, int tableId) {
    recharge::CreateOrderEvent request;
    auto& order = *request.mutable_order();
    order.set_platform(recharge::Android);
    order.set_type(purchaseType);
    order.set_value(static_cast<uint32_t>(value));
    order.set_identifier(static_cast<uint32_t>(tableId));
    order.set_sandbox(!GameConfig::IsRelease());
    request.set_version(MWKestrelCallNative::GetAppVersion());
    request.set_device(Engine::Device::Model());
    request.set_system(Engine::Device::SystemName());
    request.set_level(PlayerModel::Level());
    // Set before the request goes out, so that the answer clears it afterwards. A reconnection in
    // between ends the purchase through OnAutoReconnection.
    isPayBegin = true;
    GameNetMgr::Send(cmd::ClientDebug, &request,
                     OnReply<recharge::VerificationResponse>(
                         [](const auto& reply) {
                             constexpr uint32_t extraWorker = 701;
                             isPayBegin = false;
                             ComUtil::HideLinkServerUI();
                             if (!CanGrant()) return;
                             if (reply.order().identifier() == extraWorker) purchaseDebug.I("充值额外工人成功");
                             Event_Delivered.Raise(reply.order(), false);
                             Event_PurchaseCompleted.Raise(reply.order());
                             Announce(reply);
                             // Saved after all the events, so that the save holds what their
                             // listeners granted.
                             SaveRecords();
                         },
                         [](int) {
                             isPayBegin = false;
                             EndPurchase();
                             GameLink::ShowToast(Texts::paymentRefused);
                         }),
                     Format("{0}：purchaseType:{1} purchaseTypeValue：{2} tableId：{3}",
                            tableId ? "编辑器订单" : "免费订单", Protocol::CodeName(purchaseType), value, tableId));
}

static std::string ReasonOf(int32_t code) {
    switch (code) {
    case error::StatusFailed: return "Failed";
    case error::StatusTimeError: return "TimeError";
    case error::StatusPurchaseCountLimit: return "充值数量已达上限";
    default: return Protocol::CodeName(static_cast<error::ErrorStatus>(code));
    }
}

// The order id comes as text. An agreed reply without a readable number ends the purchase just as
// a refusal does, but the toast is shown only when the count limit is the reason.
void PurchaseMgr::CreateOrderCallBack(InteractiveData& reply) {
    isPayBegin = false;
    if (TakeOutcome(reply)) {
        auto id = ParseNumber<int64_t>(ReadReply<recharge::CreateOrderResponse>(reply).orderid());
        // The user id is left at 0 here, and Remember fills it in for the stored list.
        if (id) return PayOrder({*id, currentItem.type, currentItem.value, currentItem.product});
    }
    if (reply.responseCode == error::StatusPurchaseCountLimit) GameLink::ShowToast(Texts::paymentRefused);
    purchaseDebug.I("创建订单失败：" + ReasonOf(reply.responseCode));
    EndPurchase();
}

// When the server declines, the purchase stays as it is and goes on waiting for its outcome.
void PurchaseMgr::CancelOrderCallBack(InteractiveData& reply) {
    bool isCancelled = TakeOutcome(reply);
    purchaseDebug.I(isCancelled ? "取消内购成功" : "取消内购失败");
    if (isCancelled) CancelPurchase();
}

// ---- its receipt ----

void PurchaseMgr::VerifyOrderCallBack(InteractiveData& reply) {
    // Comes before the outcome is known, so that the player can go on after a failed check too.
    EndPurchase();
    if (!TakeOutcome(reply)) {
        purchaseDebug.I("验证失败");
        return GameLink::ShowToast(Texts::orderNotVerified);
    }
    purchaseDebug.I("凭据验证成功");
    DeliverVerified(ReadReply<recharge::VerificationResponse>(reply));
    PurchaseGetData();
}

// Once, however often the server says so. Its ticket goes when the records are saved, and stays for goods that only a
// later version of the game knows.
void PurchaseMgr::DeliverVerified(const recharge::VerificationResponse& verified) {
    if (!CanGrant()) return purchaseDebug.I("nobody plays; it is granted later: " + verified.orderid());
    auto id = ParseNumber<int64_t>(verified.orderid());
    // Checked before the order enters grantedOrders: HasPaid looks there for what is sold once,
    // and would take goods that were never granted for bought.
    if (!id || !TableDataMgr::GetSingle<PurchaseTableData>(static_cast<int>(verified.order().value())))
        return purchaseDebug.E("nobody knows what was ordered: " + verified.orderid());
    // The insertion succeeds only for a new id. If order 12 is reported twice, the first report
    // grants it, and the second skips to the save below.
    if (grantedOrders.emplace(*id, verified.order().value()).second) {
        Event_Delivered.Raise(verified.order(), true);
        PurchaseCompleted(*id, verified.order());
        Announce(verified);
    }
    // A repeated order is entered too, and before the save: FinishSavedOrders goes through this
    // set, and an order missing from it would keep its ticket.
    unsavedOrders.insert(*id);
    SaveRecords();
    purchaseDebug.I([&] { return "充值完成返回的Order信息:" + Protocol::LogText(verified.order()); });
}

// ---- unfinished orders, and what was bought ----

void PurchaseMgr::RestoreOrderCallBack(InteractiveData& reply) {
    // The empty braces mean no status, not status 0. Each way out of this method calls
    // TakeOrderStatus, which takes the order off the queue and moves on to the next. Without that
    // call isRestoring would stay set, and Purchase would keep refusing.
    if (!TakeOutcome(reply)) return TakeOrderStatus({});
    const auto& answer = ReadReply<recharge::RestoreOrderResponse>(reply);
    std::string order = Protocol::LogText(answer.order());
    if (answer.useridnotsame()) {
        purchaseDebug.I("当前订单所属的userId 与 当前的userId 不一致：OrderId:" + order);
        return TakeOrderStatus({});
    }
    purchaseDebug.I(Format("查询订单 OrderId:{0} OrderState:{1}", order, Protocol::CodeName(answer.orderstatus())));
    TakeOrderStatus(answer.orderstatus());
}

void PurchaseMgr::PurchaseGetData() {
    GameNetMgr::Send(cmd::GetData, nullptr, OnReply<recharge::GetPurchaseDataResponse>([](const auto&) {
                         std::vector<recharge::PurchaseItem> counters;
                         // One entry for each row of the table, also for rows that the player
                         // never bought.
                         for (const auto* row : TableDataMgr::GetAll<PurchaseTableData>())
                             counters.emplace_back().set_purchaseid(static_cast<uint32_t>(row->id));
                         // The list lives only until this call ends, so a listener that needs it
                         // later has to copy it.
                         Event_GetNewPurchaseData.Raise(counters);
                     }),
                     {}, "获取充值数据");
}

}
